import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { OrderedList } from "@/components/list/ordered-list";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { getIsHubOnline } from "@/state/devices/selectors";
import { defineMessages } from "@/texts/messages";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  offline: { id: "device-offline.title", defaultMessage: "Offline" },
  introduction: {
    id: "device-offline.introduction",
    defaultMessage: "We can't reach this device. These steps help most of the time:",
  },
  checkPower: {
    id: "device-offline.check-power",
    defaultMessage: "Check that the device has power, or a battery that isn't flat.",
  },
  checkDistance: {
    id: "device-offline.check-distance",
    defaultMessage: "Bring it closer to your hub. Thick walls and metal weaken the signal.",
  },
  restart: { id: "device-offline.restart", defaultMessage: "Switch it off, wait a moment, and on again." },
  refresh: { id: "device-offline.refresh", defaultMessage: "Pull this page down to look for it again." },
  hubIntroduction: {
    id: "device-offline.hub-introduction",
    defaultMessage: "Your hub is offline, and so is all that it controls. These steps help most of the time:",
  },
  checkHubPower: {
    id: "device-offline.check-hub-power",
    defaultMessage: "Check that the hub is plugged in and its light is on.",
  },
  checkRouter: {
    id: "device-offline.check-router",
    defaultMessage:
      "Check that your internet connection works, and that the hub is connected to your router.",
  },
});

const { checkPower, checkDistance, restart, refresh, checkHubPower, checkRouter } = messages;
const deviceSteps = [checkPower, checkDistance, restart, refresh];
const hubSteps = [checkHubPower, checkRouter, restart, refresh];

interface DeviceOfflineProps {
  /** Of the device. */
  name: string;
  /** What can still be done with it. */
  children?: ReactNode;
}

/** Stands for the page of a sensor or plug that can't be reached, and helps to get it back. */
export function DeviceOffline({ name, children }: DeviceOfflineProps) {
  const isHubOnline = useSelector(getIsHubOnline);
  const steps = isHubOnline ? deviceSteps : hubSteps;
  return (
    <Container>
      <Header title={name} showLastUpdated hideSettings a11yFocusOnTitle />
      <Alert />
      <PullToRefresh>
        <WidthContainer>
          <View style={styles.head}>
            <Icon type="LINK_BROKEN" size="XLARGE" colour={theme.colors.evening} />
            <TextMedium4>{messages.offline}</TextMedium4>
            <TextRegular3Center>
              {isHubOnline ? messages.introduction : messages.hubIntroduction}
            </TextRegular3Center>
          </View>
          <View style={styles.steps}>
            <OrderedList items={steps.map((subtitle) => ({ subtitle }))} qaName="device-offline" />
          </View>
          {children}
        </WidthContainer>
      </PullToRefresh>
    </Container>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: "center", gap: size.ss5, padding: size.ss9 },
  steps: { paddingHorizontal: size.ss8, paddingBottom: size.ss9 },
});
