import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ChargerUsage, getHasHistoryFailed } from "@/parts/charging-history/charger-usage";
import { useChargerPoll } from "@/parts/ev-charger/use-charger-poll";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { WhileInHome } from "@/parts/support/while-in-home";
import { getChargingHistory } from "@/state/charging-history/actions";
import { getTariffs } from "@/state/energy-tariffs/actions";
import * as actions from "@/state/ev-charger/actions";
import { chargerStatuses } from "@/state/ev-charger/constants";
import { getIsSecureCharging, getStatus } from "@/state/ev-charger/selectors";
import { isFailing } from "@/state/ev-charger/statuses";
import { getNameForProduct, getPropsForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { ChargingHours } from "./charging-hours";
import { EVChargerCircle, EVChargerCircleContent } from "./circle";
import { ChargeCommands, ReadyByRow } from "./commands";
import { EvChargerHelp } from "./help";
import { EVChargingHistoryIcon } from "./history-icon";
import { controlMessages, detailMessages } from "./messages";

export const SCREEN_ID = "ev-charger.control";

interface ById {
  /** Of the charger. */
  id: string;
}

const { CHARGING, COMPLETED, AVAILABLE, READY } = chargerStatuses;
const details: Partial<Record<string, MessageDescriptor>> = detailMessages;

/** What the charge has added: miles, where it is known how far the car goes. */
function getAdded(state: RootState, props: ById): MessageDescriptor | undefined {
  if (![CHARGING, COMPLETED].some((status) => status === getStatus(state, props))) return undefined;
  const { hasEfficiencySettings, milesAdded, totalEnergy } = getPropsForProduct(state, props) ?? {};
  const value = Number((hasEfficiencySettings ? milesAdded : totalEnergy) ?? 0);
  const message = hasEfficiencySettings ? controlMessages.miles : controlMessages.kilowattHours;
  return { ...message, values: { value: Math.round(value * 10) / 10 } };
}

/** What there is to say and to do under the circle. */
const Content = memo(function Content({ id }: ById) {
  const status = useStored(getStatus, { id });
  const detail = details[status];
  return (
    <>
      {detail &&
        (status === AVAILABLE ? (
          <TextRegular3Center>{detail}</TextRegular3Center>
        ) : (
          <WarningBox text={detail} isCranberry={isFailing(status)} noTitle showIcon isSmall />
        ))}
      {isFailing(status) && <EvChargerHelp id={id} />}
      <ChargeCommands id={id} />
      <ReadyByRow id={id} />
      <ChargingHours id={id} />
      <ChargerUsage id={id} />
    </>
  );
});

function ChargerPage({ id }: ById) {
  const dispatch = useDispatch();
  const name = useStored(getNameForProduct, { id });
  const status = useStored(getStatus, { id });
  const isSecure = useStored(getIsSecureCharging, { id });
  useTrackView(SCREEN_ID);
  useChargerPoll(id);
  const read = () => {
    dispatch(actions.getChargerScreenData({ id }));
    dispatch(actions.getSmartCharging({ id }));
    dispatch(actions.getCustomerSupportNo({ id }));
    dispatch(getTariffs());
    dispatch(getChargingHistory({ id }));
  };
  // Also when it matters whether a charge has to be approved, and when one is over.
  const subject = `${id} ${status === READY} ${status === COMPLETED}`;
  useFresh(read, { subject, failure: useSelector(getHasHistoryFailed) });
  const refresh = () => {
    read();
    dispatch(actions.pollEVChargerRestart());
  };
  return (
    <Container>
      <Header
        id={id}
        title={name}
        a11yFocusOnTitle
        onOpenSettingsOverride={() => void corvelNavigate.push(screenIds.evChargerSettings, { deviceId: id })}
        renderRightAlignedIcon={() => <EVChargingHistoryIcon id={id} />}
      />
      <View style={styles.page}>
        <Alert />
        <Toaster />
        <PullToRefresh onRefresh={refresh}>
          <WidthContainer style={styles.content}>
            <View>
              <EVChargerCircle status={status || undefined} isSecureChargingEnabled={isSecure} />
              <EVChargerCircleContent
                status={status}
                isToApprove={isSecure && status === READY}
                added={useStored(getAdded, { id })}
              />
            </View>
            <Content id={id} />
          </WidthContainer>
        </PullToRefresh>
      </View>
    </Container>
  );
}

/** Follows the charge, and lets the user change it. */
export const EVCharger = ({ id }: ById) => (
  <WhileInHome id={id}>
    <ChargerPage id={id} />
  </WhileInHome>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: "center", gap: size.ss7, paddingVertical: size.ss9, paddingHorizontal: size.ss8 },
});
