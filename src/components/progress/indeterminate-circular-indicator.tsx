import { StyleSheet, View, type ViewStyle } from "react-native";
import { theme } from "@/theme/theme";

interface IndicatorProps {
  color?: string;
  size?: number;
  thickness?: number;
}

/** A spinner for work of open-ended length. */
export function IndeterminateCircularIndicator({
  color = theme.colors.sapphire,
  size = 24,
  thickness = 3,
}: IndicatorProps) {
  const ring = { width: size, height: size, borderWidth: thickness, borderTopColor: color };
  return <View style={[styles.ring, ring]} />;
}

const turn: ViewStyle = {
  animationKeyframes: [{ to: { transform: "rotate(1turn)" } }],
  animationDuration: "1s",
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
};

const styles = StyleSheet.create({
  ring: { borderRadius: 9999, borderColor: "transparent", ...turn },
});
