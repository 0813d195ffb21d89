import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { Easing } from "@/theme/browser-styles";

interface FadeProps {
  isVisible: boolean;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** Lays it over its siblings. */
  absolute?: boolean;
  /** In milliseconds, as is the duration. */
  delay?: number;
  duration?: number;
  /** As CSS names it. */
  easing?: Easing;
  children?: ReactNode;
}

/** Fades its children in and out. What has faded out can't be pressed, focused or read. */
export function Fade(props: FadeProps) {
  const { isVisible, width, height, absolute, delay = 0, duration = 200, easing = "ease-in-out" } = props;
  const movement: ViewStyle = {
    transitionDelay: `${delay}ms`,
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: easing,
  };
  return (
    <View
      style={[
        styles.fade,
        absolute && styles.absolute,
        !isVisible && styles.hidden,
        { width, height },
        movement,
      ]}
    >
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The visibility changes at the end of a way out and at the start of a way in.
  fade: { transitionProperty: "opacity, visibility" },
  absolute: { position: "absolute" },
  hidden: { opacity: 0, visibility: "hidden", pointerEvents: "none" },
});
