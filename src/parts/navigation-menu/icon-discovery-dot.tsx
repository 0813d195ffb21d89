/*
 * Draws a still dot and, unless the phone asks for reduced motion, a ring that swells over it.
 * Both are placed absolutely, so they take no room in the parent and need it only as their point
 * of reference. The ring's animation ends after a few rounds and leaves the dot alone.
 */
import { useSyncExternalStore } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { phoneProfile } from "@/phone/profile";
import { theme } from "@/theme/theme";

/** Marks something new at the upper left of what holds it: a dot out of which a ring swells. */
export function IconDiscoveryDot({ colour = theme.colors.sapphire }: { colour?: string }) {
  const { isMotionReduced } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <>
      <View style={[styles.dot, styleFor("backgroundColor", colour)]} />
      {!isMotionReduced && <View style={[styles.halo, styleFor("backgroundColor", colour)]} />}
    </>
  );
}

/**
 * Six rounds of 800 ms make 4.8 seconds. Each round starts and ends at opacity 0, so the jump from
 * full size back to nothing can't be seen.
 */
const swells: ViewStyle = {
  animationKeyframes: [
    {
      "0%": { opacity: 0, transform: "scale(0)" },
      "25%": { opacity: 0.3, transform: "scale(0.25)" },
      "50%": { opacity: 0.5, transform: "scale(0.5)" },
      "75%": { opacity: 0.3, transform: "scale(0.75)" },
      "100%": { opacity: 0, transform: "scale(1)" },
    },
  ],
  animationDuration: "800ms",
  animationTimingFunction: "linear",
  // Whatever moves keeps the phone's processor busy.
  animationIterationCount: 6,
};

/**
 * Dot and halo share a centre: -3 + 10 / 2 and -8 + 20 / 2 both give 2. Whoever changes one size
 * must move its offsets too. The halo's own opacity of 0 hides it once the animation is over.
 */
const styles = StyleSheet.create({
  dot: { position: "absolute", top: -3, left: -3, width: 10, height: 10, borderRadius: 5 },
  halo: {
    position: "absolute",
    top: -8,
    left: -8,
    width: 20,
    height: 20,
    borderRadius: 10,
    opacity: 0,
    pointerEvents: "none",
    ...swells,
  },
});
