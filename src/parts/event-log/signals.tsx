import { useState } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { theme } from "@/theme/theme";

const RISE_MS = 1000;
const PAUSE_MS = 100;
const DOT_CYCLE = 2 * RISE_MS + PAUSE_MS;
const share = (ms: number) => `${(100 * ms) / DOT_CYCLE}%` as const;

/** Marks what is being recorded, or has just been. */
export const RecordingDot = ({ color }: { color: string }) => (
  <View style={styles.box}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <View style={[styles.ring, { borderColor: color }]} />
  </View>
);

const borders = new Map<number, ViewStyle>();

/** The style that makes a border grow to a scale and back. */
function pulseTo(maxScale: number): ViewStyle {
  const known = borders.get(maxScale);
  if (known) return known;
  const { pulse } = StyleSheet.create({
    pulse: {
      animationKeyframes: [
        {
          "0%": { opacity: 1, transform: "scale(1)" },
          "50%": { opacity: 0.1, transform: `scale(${maxScale})` },
          "100%": { opacity: 1, transform: "scale(1)" },
        },
      ],
      animationDuration: `${2 * RISE_MS}ms`,
      animationTimingFunction: "linear",
      animationIterationCount: "infinite",
    },
  });
  borders.set(maxScale, pulse);
  return pulse;
}

interface PulsingBorderProps extends ViewProps {
  color?: string;
  radius?: number;
  /** How far it grows. */
  maxScale?: number;
}

/** Draws the eye to its parent, behind whose content it lies. All of them on a screen pulse in step. */
export function PulsingBorder(props: PulsingBorderProps) {
  const { color = theme.colors.sapphire, radius = 16, maxScale = 1.04, style, ...others } = props;
  // The first pulse begins with an even second. Real time: nobody moves the clock that animations follow.
  const [delay] = useState(() => 2 * RISE_MS - (Date.now() % (2 * RISE_MS)));
  return (
    <View
      aria-hidden
      {...others}
      style={[
        styles.border,
        pulseTo(maxScale),
        { borderColor: color, borderRadius: radius, animationDelay: `${delay}ms` },
        style,
      ]}
    />
  );
}

const pulse: ViewStyle = {
  animationKeyframes: [
    {
      from: { opacity: 0.4, transform: "scale(1)" },
      [share(RISE_MS)]: { opacity: 0, transform: "scale(1.5)" },
      [share(RISE_MS + PAUSE_MS)]: { opacity: 0, transform: "scale(1.5)" },
      to: { opacity: 0.4, transform: "scale(1)" },
    },
  ],
  animationDuration: `${DOT_CYCLE}ms`,
  animationTimingFunction: "linear",
  animationIterationCount: "infinite",
};

const styles = StyleSheet.create({
  box: { width: 18, height: 18, alignItems: "center", justifyContent: "center" },
  dot: { position: "absolute", width: 8, height: 8, borderRadius: 4, ...pulse },
  ring: { position: "absolute", width: 12, height: 12, borderWidth: 1, borderRadius: 6, ...pulse },
  border: {
    position: "absolute",
    inset: -1.5,
    zIndex: -1,
    borderWidth: 1.5,
    pointerEvents: "none",
  },
});
