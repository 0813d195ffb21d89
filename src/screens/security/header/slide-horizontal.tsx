import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { Easing } from "@/theme/browser-styles";

interface SlideHorizontalProps {
  /** Whether its child stands in its place. */
  hasSlid: boolean;
  /** By how much the child stands off its place before. */
  fromX: number;
  /** In milliseconds. */
  duration: number;
  /** As CSS names it. */
  easing?: Easing;
  children?: ReactNode;
}

export function SlideHorizontal(props: SlideHorizontalProps) {
  const { hasSlid, fromX, duration, easing = "ease-in-out", children } = props;
  const movement: ViewStyle = { transitionDuration: `${duration}ms`, transitionTimingFunction: easing };
  return (
    <View style={[styles.slide, movement, { transform: [{ translateX: hasSlid ? 0 : fromX }] }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ slide: { transitionProperty: "transform" } });
