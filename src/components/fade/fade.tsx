import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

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
  easing?: string;
  children?: ReactNode;
}

/** Fades its children in and out. What has faded out can't be pressed, focused or read. */
export function Fade(props: FadeProps) {
  const { isVisible, width, height, absolute, delay = 0, duration = 200, easing = "ease-in-out" } = props;
  const movement = { transitionDelay: `${delay}ms`, transitionDuration: `${duration}ms` };
  return (
    <View
      style={[
        styles.fade,
        absolute && styles.absolute,
        !isVisible && styles.hidden,
        { width, height },
        { ...movement, transitionTimingFunction: easing } as object,
      ]}
    >
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The visibility changes at the end of a way out and at the start of a way in.
  fade: { transitionProperty: "opacity, visibility" } as object,
  absolute: { position: "absolute" },
  hidden: { opacity: 0, visibility: "hidden", pointerEvents: "none" } as object,
});
