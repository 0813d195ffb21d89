import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { LoadingActivity } from "@/components/status/loading-activity";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ProductOffline } from "@/parts/support/device-offline";
import { trackAction } from "@/state/analytics/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { setTargetCharge } from "@/state/mixergy/actions";
import { eventActions, eventScreens } from "@/state/mixergy/constants";
import * as tank from "@/state/mixergy/selectors";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import { getClosedReason } from "@/state/permissions/closed-reason";
import {
  doesProductExist,
  getIsProductOnline,
  getNameForProduct,
  getProductsIsLoaded,
} from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { minimumTwoDigits } from "@/texts/numbers";
import { TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";
import { MixergyOffline } from "./mixergy-offline";
import { Tank } from "./tank";
import { WaterLevelBoost } from "./water-level-boost";

interface ById {
  /** Of the tank. */
  id: string;
}

interface TemperatureProps {
  message: MessageDescriptor;
  value?: number;
  colour: string;
}

const Temperature = ({ message, value, colour }: TemperatureProps) =>
  value !== undefined && (
    <View style={styles.entry}>
      <View style={[styles.dot, { backgroundColor: colour }]} />
      <TextRegular1>{{ ...message, values: { value: minimumTwoDigits(value) } }}</TextRegular1>
    </View>
  );

interface LegendProps {
  /** In °C. One that is missing is left out. */
  minTemp?: number;
  hotTemp?: number;
}

/** How warm the water is at the bottom of the tank and at its top. */
export const Legend = ({ minTemp, hotTemp }: LegendProps) => (
  <View style={styles.legend}>
    <Temperature message={messages.minTemp} value={minTemp} colour={theme.colors.sapphire} />
    <Temperature message={messages.hotTemp} value={hotTemp} colour={theme.colors.cranberry} />
  </View>
);

function Controls({ id }: ById) {
  const dispatch = useDispatch();
  const homeId = useSelector(getCurrentHomeId);
  const charge = useStored(tank.getCharge, { id });
  const targetCharge = useStored(tank.getTargetCharge, { id });
  const isBoosting = useStored(tank.getIsBoostHeating, { id });
  const isUpdating = useSelector(tank.getIsUpdating);
  const closedReason = useStored(getClosedReason, id);
  useTrackView(eventScreens.CONTROL_SCREEN);
  useNodePoll(id);

  /** Resolves once the tank has taken the target or refused it. */
  const heat = (level: number, event: string) => {
    dispatch(trackAction(eventScreens.CONTROL_SCREEN, event));
    return new Promise<void>((resolve) => {
      dispatch(setTargetCharge({ id, targetCharge: level }, { homeId, resolve: () => resolve() }));
    });
  };
  return (
    <Container>
      <Header
        title={useStored(getNameForProduct, { id }) || messages.header}
        showLastUpdated
        a11yFocusOnTitle
        onOpenSettingsOverride={() => void corvelNavigate.push(screenIds.mixergySettings, { deviceId: id })}
      />
      <View style={styles.page}>
        <Alert />
        <Toaster />
        <ScrollView contentContainerStyle={styles.body}>
          <WaterLevelBoost
            waterLevel={charge}
            boostLevel={targetCharge}
            isBoosting={isBoosting}
            isScheduledHeating={useStored(tank.getIsScheduledHeating, { id })}
          />
          <Tank
            warmWaterLevel={charge}
            boostWaterLevel={targetCharge}
            closedReason={closedReason}
            onChangeBoost={(level) => heat(level, eventActions.BOOST_SLIDER)}
          />
          <Legend
            minTemp={useStored(tank.getBottomTemperature, { id })}
            hotTemp={useStored(tank.getTopTemperature, { id })}
          />
          <View style={styles.cancel}>
            {isBoosting && (
              <Closable reason={closedReason} name={messages.cancelBoost}>
                <Button.Secondary
                  message={messages.cancelBoost}
                  onPress={() => void heat(0, eventActions.BOOST_CANCELLED)}
                  isLoading={isUpdating}
                  isXtraSmall
                  hasNoMargin
                />
              </Closable>
            )}
          </View>
        </ScrollView>
      </View>
    </Container>
  );
}

/** How much hot water a tank holds, and a way to have more. */
export function MixergyControl({ id }: ById) {
  const isLoaded = useSelector(getProductsIsLoaded);
  const isThere = useStored(doesProductExist, { id });
  const isOnline = useStored(getIsProductOnline, { id });
  if (!isThere) return isLoaded ? <ProductOffline id={id} /> : <LoadingActivity />;
  return isOnline ? <Controls id={id} /> : <MixergyOffline id={id} />;
}

const DOT = 8;

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  body: {
    flexGrow: 1,
    justifyContent: "center",
    gap: size.ss8,
    paddingTop: size.ss8,
    paddingBottom: size.ss8,
  },
  legend: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    columnGap: size.ss8,
    rowGap: size.ss4,
    paddingHorizontal: size.ss8,
  },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  cancel: { minHeight: 60, alignItems: "center" },
});
