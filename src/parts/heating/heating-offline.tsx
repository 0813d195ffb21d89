import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { DualLine } from "@/components/cell/line-rows";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { canOpenLink, openLink } from "@/phone/open-link";
import { getConfigJS } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  offline: { id: "dashboard.offline", defaultMessage: "Offline" },
  linkDescription: {
    id: "device-offline.link-description",
    defaultMessage: "Here are some links to help get you back online quickly.",
  },
  noThermostatSignalLabel: { id: "device-offline.no-thermostat-signal-label", defaultMessage: "No Signal" },
  noThermostatSignalText: {
    id: "device-offline.no-thermostat-signal-text",
    defaultMessage: 'Thermostat is showing "No Signal"',
  },
  noRadioFrequencyLabel: { id: "device-offline.no-radio-frequency-label", defaultMessage: "No RF" },
  noRadioFrequencyText: {
    id: "device-offline.no-radio-frequency-text",
    defaultMessage: 'Thermostat is showing "No RF"',
  },
  receiverStatusLabel: {
    id: "device-offline.receiver-status-label",
    defaultMessage: "Red light on receiver",
  },
  receiverStatusText: {
    id: "device-offline.receiver-status-text",
    defaultMessage: "Receiver has a red status light",
  },
  hubOfflineLabel: { id: "device-offline.hub-offline-label", defaultMessage: "Hub offline" },
  hubOfflineText: {
    id: "device-offline.hub-offline-text",
    defaultMessage: "Your hub has lost connection",
  },
  thermostatOfflineLabel: {
    id: "device-offline.thermostat-offline-label",
    defaultMessage: "Thermostat offline",
  },
  thermostatOfflineText: {
    id: "device-offline.thermostat-offline-text",
    defaultMessage: "Thermostat showing offline but other devices online",
  },
});

/** What may be wrong, with the page that helps: its place in the configuration. */
const entries = [
  {
    label: messages.noThermostatSignalLabel,
    text: messages.noThermostatSignalText,
    link: "help:thermostatOfflineFAQLink",
  },
  {
    label: messages.noRadioFrequencyLabel,
    text: messages.noRadioFrequencyText,
    link: "help:thermostatOfflineFAQLink",
  },
  {
    label: messages.receiverStatusLabel,
    text: messages.receiverStatusText,
    link: "help:thermostatOfflineFAQLink",
  },
  { label: messages.hubOfflineLabel, text: messages.hubOfflineText, link: "help:hubPlacementGuide" },
  {
    label: messages.thermostatOfflineLabel,
    text: messages.thermostatOfflineText,
    link: "help:thermostatOfflineFAQLink",
  },
] satisfies { label: MessageDescriptor; text: MessageDescriptor; link: string }[];

function HelpEntry({ label, text, link }: (typeof entries)[number]) {
  const address = String(useStored(getConfigJS, link) ?? "");
  if (!canOpenLink(address)) return null;
  return <DualLine text={label} subtext={text} hasArrow onPress={() => openLink(address)} />;
}

interface HeatingOfflineProps {
  title?: string | MessageDescriptor;
  /** What can still be done with it. */
  children?: ReactNode;
}

/** Stands for the page of a heating or hot-water product that can't be reached, and helps to get it back. */
export function HeatingOffline({ title, children }: HeatingOfflineProps) {
  return (
    <Container>
      <Header title={title} showLastUpdated a11yFocusOnTitle />
      <Alert includedAlerts={[]} />
      <PullToRefresh>
        <View style={styles.head}>
          <Icon type="LINK_BROKEN" size="XLARGE" colour={theme.colors.evening} />
          <TextMedium4>{messages.offline}</TextMedium4>
          <TextRegular3Center>{messages.linkDescription}</TextRegular3Center>
        </View>
        <WidthContainer>
          {entries.map((entry) => (
            <HelpEntry key={entry.label.id} {...entry} />
          ))}
        </WidthContainer>
        {children}
      </PullToRefresh>
    </Container>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: "center", gap: size.ss5, padding: size.ss9 },
});
