import { StyleSheet, View, type ViewProps } from "react-native";
import { theme } from "@/theme/theme";

interface LinearProgressProps extends ViewProps {
  /** From 0 to 1. */
  progress: number;
  /** Without one the bar is as wide as its container. */
  width?: number | null;
  height?: number;
  color?: string;
  unfilledColor?: string;
  borderWidth?: number;
  /** False shows each change at once. */
  animated?: boolean;
}

/** A bar that is filled as far as the work is done. */
export function LinearProgress(props: LinearProgressProps) {
  const { progress, width, height = 8, borderWidth = 0, animated = true } = props;
  const { color = theme.colors.sapphire, unfilledColor = theme.colors.stone, style, ...others } = props;
  const percent = Math.round(Math.min(Math.max(progress, 0), 1) * 100);
  const size = { width: width ?? "100%", height, borderWidth } as const;
  return (
    <View
      role="progressbar"
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
      {...others}
      style={[styles.bar, size, { borderColor: color, backgroundColor: unfilledColor }, style]}
    >
      <View
        style={[styles.filled, animated && styles.animated, { width: `${percent}%`, backgroundColor: color }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderRadius: 9999, overflow: "hidden" },
  filled: { height: "100%" },
  animated: { transitionProperty: "width", transitionDuration: "200ms" },
});
