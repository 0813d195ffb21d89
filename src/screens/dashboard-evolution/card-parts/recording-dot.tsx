import { StyleSheet, View, type ViewStyle } from "react-native";
import { theme } from "@/theme/theme";
import type { Colour } from "../colours";

/** Pulses while something is recorded. */
export const RecordingDot = ({ color }: { color: Colour }) => (
  <View style={styles.box}>
    <View style={[styles.dot, { backgroundColor: theme.colors[color] }]} />
    <View style={[styles.ring, { borderColor: theme.colors[color] }]} />
  </View>
);

const faint = { opacity: 0, transform: "scale(1.5)" };
const strong = { opacity: 0.4, transform: "scale(1)" };
const pulsing: ViewStyle = {
  animationKeyframes: [{ "0%": strong, "48%": faint, "52%": faint, "100%": strong }],
  animationDuration: "2100ms",
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
};

const styles = StyleSheet.create({
  box: { width: 18, height: 18, alignItems: "center", justifyContent: "center" },
  dot: { width: 8, height: 8, borderRadius: 4, ...pulsing },
  ring: { position: "absolute", width: 12, height: 12, borderWidth: 1, borderRadius: 6, ...pulsing },
});
