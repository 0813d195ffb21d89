import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";

interface PulsingCirclesProps {
  containerSize: number;
  /** The diameter of what stands in the middle. */
  childrenSize: number;
  color: string;
  animate: boolean;
  numberOfRipples?: number;
  /** By how much the rings outgrow the middle, in place of the container's size. */
  rippleDiameterExtension?: number;
  /** In milliseconds. */
  delayBetweenRipples?: number;
  hasBorder?: boolean;
  children?: ReactNode;
}

const movements = new Map<string, ViewStyle>();

/** The growth of a ring, which is drawn at its full size. It is made once for each pair of sizes and pace. */
function growFrom(share: number, duration: number): ViewStyle {
  const name = `${share.toFixed(3)} ${duration}`;
  let movement = movements.get(name);
  if (!movement) {
    const growth: ViewStyle = {
      animationKeyframes: [
        {
          from: { transform: `scale(${share.toFixed(3)})`, opacity: 0.5 },
          to: { transform: "none", opacity: 0 },
        },
      ],
      animationDuration: `${duration}ms`,
      animationTimingFunction: "ease-out",
      animationIterationCount: "infinite",
      animationFillMode: "backwards",
    };
    movement = StyleSheet.create({ growth }).growth;
    movements.set(name, movement);
  }
  return movement;
}

/** Rings that swell out of what stands in the middle. */
export function PulsingCircles(props: PulsingCirclesProps) {
  const { containerSize, childrenSize, color, animate, hasBorder = false, children } = props;
  const { numberOfRipples = 3, delayBetweenRipples = 800, rippleDiameterExtension } = props;
  const end = rippleDiameterExtension ? childrenSize + rippleDiameterExtension : containerSize;
  // Each ring starts anew when the last one has had its turn.
  const duration = Math.max(numberOfRipples, 2) * delayBetweenRipples;
  const place = { top: (containerSize - end) / 2, left: (containerSize - end) / 2, width: end, height: end };
  const ring = hasBorder ? { borderWidth: 2, borderColor: color } : { backgroundColor: color };
  return (
    <View style={[styles.box, { width: containerSize, height: containerSize }]}>
      {animate &&
        Array.from({ length: numberOfRipples }, (_, turn) => turn * delayBetweenRipples).map((delay) => (
          <View
            key={delay}
            style={[
              styles.ring,
              growFrom(childrenSize / end, duration),
              place,
              ring,
              { animationDelay: `${delay}ms` },
            ]}
          />
        ))}
      <View style={[styles.box, { width: childrenSize, height: childrenSize }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  ring: { position: "absolute", opacity: 0.2, borderRadius: 9999, pointerEvents: "none" },
});
