import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface SlideHorizontalProps {
  /** Whether its child stands in its place. */
  hasSlid: boolean;
  /** By how much the child stands off its place before. */
  fromX: number;
  /** In milliseconds. */
  duration: number;
  /** As CSS names it. */
  easing?: string;
  children?: ReactNode;
}

export function SlideHorizontal(props: SlideHorizontalProps) {
  const { hasSlid, fromX, duration, easing = "ease-in-out", children } = props;
  const movement = { transitionDuration: `${duration}ms`, transitionTimingFunction: easing } as object;
  return (
    <View style={[styles.slide, movement, { transform: [{ translateX: hasSlid ? 0 : fromX }] }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ slide: { transitionProperty: "transform" } as object });
