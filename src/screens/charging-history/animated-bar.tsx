import type { ComponentType, ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";

const DELAY = 200;
const DURATION = 500;

const movements = new Map<number, ViewStyle>();

/** The growth from a first width to the one that the bar has by itself. */
function growFrom(width: number): ViewStyle {
  const known = movements.get(width);
  if (known) return known;
  const { growth } = StyleSheet.create({
    growth: {
      animationKeyframes: [{ from: { width } }],
      animationDuration: `${DURATION}ms`,
      animationTimingFunction: "linear",
      animationFillMode: "backwards",
    },
  });
  movements.set(width, growth);
  return growth;
}

interface AnimatedBarProps {
  component: ComponentType<{ style?: StyleProp<ViewStyle>; children?: ReactNode }>;
  /** The bars of a page grow one after the other. */
  index: number;
  /** The widths with which the bar begins and ends. */
  outputRange: readonly number[];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lets a bar grow. */
export function AnimatedBar({
  component: Component,
  index,
  outputRange,
  style,
  ...others
}: AnimatedBarProps) {
  const animationDelay = `${DELAY * (index + 1)}ms` as const;
  return (
    <Component
      // Another place begins anew.
      key={index}
      {...others}
      style={[style, { width: outputRange.at(-1), animationDelay }, growFrom(outputRange[0] ?? 0)]}
    />
  );
}
