/*
 * Draws a coloured dot and one line of text side by side. The caller picks the colour and the
 * words separately; nothing here ties one to the other.
 */
import { StyleSheet, View } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

export const StatusDot = ({ color }: { color: string }) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
);

interface CompactStatusProps {
  message: MessageDescriptor | string;
  color: string;
}

/** How a device is, in one line. */
export const CompactStatus = ({ message, color }: CompactStatusProps) => (
  <View style={styles.row}>
    <StatusDot color={color} />
    <TextRegular3 numberOfLines={1} style={styles.message}>
      {message}
    </TextRegular3>
  </View>
);

/**
 * The dot is round because its radius, 5, is half its side. A long message shrinks and is cut to
 * one line, so it doesn't push the dot out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: size.ss4 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  message: { flexShrink: 1 },
});
