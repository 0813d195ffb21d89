import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";

/** How long the controls over a picture take to come and go. In milliseconds. */
export const autoHideDuration = 200;

interface MovementProps {
  /** Lays it over its siblings. */
  absolute?: boolean;
  children: ReactNode;
}

interface RotateProps extends MovementProps {
  hasRotated: boolean;
  fromDeg?: number;
  toDeg?: number;
}

/** Turns what it holds. */
export const Rotate = ({ hasRotated, absolute, fromDeg = 0, toDeg = 90, children }: RotateProps) => (
  <View
    style={[
      styles.moving,
      absolute && styles.absolute,
      { transform: [{ rotate: `${hasRotated ? toDeg : fromDeg}deg` }] },
    ]}
  >
    {children}
  </View>
);

/** Has what it holds grow to its full size. */
export const Scale = ({ hasScaled, absolute, children }: MovementProps & { hasScaled: boolean }) => (
  <View style={[styles.moving, absolute && styles.absolute, { transform: [{ scale: hasScaled ? 1 : 0.5 }] }]}>
    {children}
  </View>
);

const moving: ViewStyle = { transitionProperty: "transform", transitionDuration: `${autoHideDuration}ms` };

const styles = StyleSheet.create({ moving, absolute: { position: "absolute" } });
