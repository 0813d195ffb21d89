import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  offline: { id: "dashboard.offline", defaultMessage: "Offline" },
  troubleshoot: { id: "dashboard.troubleshoot", defaultMessage: "Can't reach this device right now" },
});

/** Stands for a zone's controls while the zone can't be reached. */
export function HeatingOffline() {
  return (
    <View style={styles.page}>
      <Icon type="LINK_BROKEN" size="XLARGE" colour={theme.colors.evening} />
      <TextMedium4>{messages.offline}</TextMedium4>
      <TextRegular3Center>{messages.troubleshoot}</TextRegular3Center>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss5, padding: size.ss8 },
});
