/*
 * Shows that something is under way by turning a ring with one quarter covered. Ring and cover
 * turn together, while the children lie outside the turning layer and keep still.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "@/theme/theme";

interface CircleQuarterSpinnerProps {
  /** The diameter. */
  size: number;
  /** Of what lies behind it. */
  maskColour?: string;
  /** Stands still in the middle. */
  children?: ReactNode;
}

/** Three quarters of a ring that turn, for some minutes at most. */
export function CircleQuarterSpinner(props: CircleQuarterSpinnerProps) {
  // The cover is a square over the top right quarter: at a size of 40 it measures 20 by 20. It
  // shows as a patch unless its colour matches the background.
  const { size, maskColour = theme.colors.white, children } = props;
  const mask = { width: size / 2, height: size / 2, backgroundColor: maskColour };
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <View style={styles.turning}>
        <View style={[styles.ring, { borderRadius: size / 2 }]} />
        <View style={[styles.mask, mask]} />
      </View>
      <View>{children}</View>
    </View>
  );
}

/**
 * 200 turns of 1000 ms make 200 seconds, after which the ring stands still.
 */
const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  turning: {
    position: "absolute",
    inset: 0,
    animationKeyframes: [{ to: { transform: "rotate(1turn)" } }],
    animationDuration: "1000ms",
    animationTimingFunction: "linear",
    animationIterationCount: 200,
  },
  ring: { position: "absolute", inset: 0, borderWidth: 2, borderColor: theme.colors.sapphire },
  mask: { position: "absolute", top: 0, right: 0 },
});
