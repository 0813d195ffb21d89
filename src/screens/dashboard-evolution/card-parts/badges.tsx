/*
 * Builds the warnings of a dashboard card from a red icon and a short text, aligned to the right.
 * LowBattery and PoorConnection can be used alone, while Warning takes both conditions and picks
 * at most one of them.
 */
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";
import { TextMedium1, TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  lowBattery: { id: "dashboard.devo.low-battery", defaultMessage: "Low battery" },
  poorConnection: { id: "dashboard.devo.poor-connection", defaultMessage: "Poor connection" },
});

/**
 * Gives both badges the same size and colour of icon, so they differ only in glyph and text.
 */
const WarningIcon = ({ type }: { type: IconType }) => (
  <Icon type={type} size="SMALL" colour={theme.colors.cranberry} />
);

export const LowBattery = () => (
  <View style={styles.badge}>
    <WarningIcon type="BATTERY_LOW" />
    <TextMedium1>{messages.lowBattery}</TextMedium1>
  </View>
);

export const PoorConnection = () => (
  <View style={styles.badge}>
    <WarningIcon type="SIGNAL_1_BARS" />
    <TextMedium2>{messages.poorConnection}</TextMedium2>
  </View>
);

interface WarningProps {
  hasLowBattery: boolean;
  hasPoorConnection: boolean;
}

/** One warning at a time: an empty battery explains a poor connection. */
export function Warning({ hasLowBattery, hasPoorConnection }: WarningProps) {
  // Must come first: with both flags set, it returns before the connection is considered.
  if (hasLowBattery) return <LowBattery />;
  // With neither flag set this is false, which React renders as nothing, so callers needn't check
  // beforehand.
  return hasPoorConnection && <PoorConnection />;
}

const styles = StyleSheet.create({
  badge: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: size.ss3 },
});
