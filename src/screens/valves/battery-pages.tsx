import { useEffect, useEffectEvent } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { ProgressSpinnerWithIcon } from "@/components/status/progress-spinner";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { DeviceItem } from "@/nodes/types";
import { ValveDrawing } from "@/parts/valves/drawings";
import { loadDevices, requestDevice } from "@/state/devices/actions";
import { transformNumber } from "@/state/devices/field-selectors";
import { beginCalibration } from "@/state/valves/actions";
import { TextMedium3Center, TextMedium5, TextRegular3, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { ValveOnBatteries } from "./battery-help";
import { PageText, ValveStatusPage } from "./layout";
import { checkingMessages, notFoundMessages, replacedMessages, replacingMessages } from "./messages";

// New batteries for a valve: how to change them, the check whether the valve runs on them, and its two outcomes.

const steps = [
  replacingMessages.text1,
  replacingMessages.text2,
  replacingMessages.text3,
  replacingMessages.text4,
];

/** Shows how batteries are changed. It stays below the pages that follow, so that they can lead back here. */
export function BatteriesReplacingHelpPage({ showTip, ...valve }: ValveOnBatteries & { showTip?: boolean }) {
  const check = () => void corvelNavigate.push(screenIds.trvCheckingBatteries, { ...valve });
  return (
    <Container>
      <Header hideSettings />
      <ScrollView contentContainerStyle={styles.scrolled}>
        <WidthContainer style={styles.page}>
          <TextMedium5 role="heading" aria-level={1}>
            {replacingMessages.title}
          </TextMedium5>
          <View style={styles.picture}>
            <ValveDrawing name="batteries" label={replacingMessages.picture} size={200} />
          </View>
          <View role="list" style={styles.steps}>
            {steps.map((text, place) => (
              <View key={text.id} role="listitem" style={styles.step}>
                <View style={styles.number}>
                  <TextMedium3Center allowResize={false}>{String(place + 1)}</TextMedium3Center>
                </View>
                <TextRegular3 style={styles.text}>{text}</TextRegular3>
              </View>
            ))}
          </View>
          {showTip && <WarningBox text={replacingMessages.tip} noTitle isSmall isSapphire />}
          <View style={styles.bottom}>
            <Button.Secondary message={replacingMessages.refresh} onPress={check} hasNoMargin />
          </View>
        </WidthContainer>
      </ScrollView>
    </Container>
  );
}

/** A valve needs so long until it knows its new batteries. */
const WAIT_MS = 60_000;

/** Asks the valve once, after a while, whether its level has risen. */
export function CheckingBatteriesPage(valve: ValveOnBatteries) {
  const { name, deviceId, battery } = valve;
  const dispatch = useDispatch();
  const conclude = useEffectEvent((device?: DeviceItem) => {
    const level = transformNumber(device?.props.battery);
    if (level <= battery) {
      void corvelNavigate.push(screenIds.trvNotFoundBatteries, { ...valve });
      return;
    }
    dispatch(loadDevices());
    dispatch(beginCalibration({ deviceId }));
    void corvelNavigate.push(screenIds.trvReplacedBatteries, { name });
  });
  useEffect(() => {
    let isOpen = true;
    const completed = (_error?: unknown, device?: DeviceItem) => {
      if (isOpen) conclude(device);
    };
    dispatch(requestDevice({ deviceId, completed, delay: WAIT_MS }));
    return () => {
      isOpen = false;
    };
  }, [dispatch, deviceId]);
  return (
    <ValveStatusPage
      header={{ title: name }}
      icon={<ProgressSpinnerWithIcon icon="BATTERY_FULL" />}
      title={checkingMessages.title}
    >
      <PageText>{checkingMessages.content}</PageText>
    </ValveStatusPage>
  );
}

/** Back to the valve, which may have been left for another page since. */
function returnToValve(): void {
  if (corvelNavigate.isScreenInStack(screenIds.dashboardTRV))
    void corvelNavigate.popTo(screenIds.dashboardTRV);
  else void corvelNavigate.popToRoot();
}

export const ReplacedBatteriesPage = ({ name }: Pick<ValveOnBatteries, "name">) => (
  <CorvelBackHandler backAction={returnToValve}>
    <ValveStatusPage
      icon={<StatusCircle />}
      title={replacedMessages.title}
      buttons={<Button.Secondary message={replacedMessages.ok} onPress={returnToValve} hasNoMargin />}
    >
      <PageText>{{ ...replacedMessages.content, values: { name } }}</PageText>
    </ValveStatusPage>
  </CorvelBackHandler>
);

const checks = [notFoundMessages.check1, notFoundMessages.check2, notFoundMessages.check3];
const tryAgain = () => void corvelNavigate.popTo(screenIds.trvReplacingBatteries);

export const NotFoundBatteriesPage = ({ name }: Pick<ValveOnBatteries, "name">) => (
  <CorvelBackHandler backAction={tryAgain}>
    <ValveStatusPage
      header={{ title: name, onPressBack: tryAgain }}
      icon={<StatusCircle type="ERROR" />}
      title={notFoundMessages.title}
      buttons={
        <>
          <Button message={notFoundMessages.tryAgain} onPress={tryAgain} hasNoMargin />
          <Button.Secondary message={notFoundMessages.cancel} onPress={returnToValve} hasNoMargin />
        </>
      }
    >
      <PageText bottomPadding>{notFoundMessages.description}</PageText>
      <PageText>{notFoundMessages.ensure}</PageText>
      <View>
        {checks.map((text) => (
          <TextRegular3Center key={text.id}>{text}</TextRegular3Center>
        ))}
      </View>
    </ValveStatusPage>
  </CorvelBackHandler>
);

const styles = StyleSheet.create({
  scrolled: { flexGrow: 1 },
  page: { flexGrow: 1, minWidth: 0, gap: size.ss6, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  picture: {
    maxHeight: 200,
    alignItems: "center",
    borderRadius: 12,
    overflow: "hidden",
    backgroundColor: theme.colors.chalk,
  },
  steps: { gap: size.ss5 },
  step: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  number: {
    width: size.ss9,
    height: size.ss9,
    justifyContent: "center",
    borderRadius: size.ss6,
    backgroundColor: theme.colors.chalk,
  },
  text: { flex: 1, minWidth: 0 },
  bottom: { flexGrow: 1, justifyContent: "flex-end", paddingTop: size.ss5 },
});
