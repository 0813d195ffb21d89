import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** Lets what scrolls behind a screen's bottom buttons fade to white. Only the buttons take touches. */
export const ButtonGradientOverlay = ({ children }: { children?: ReactNode }) => (
  <View style={styles.overlay}>{children}</View>
);

const FADE = "linear-gradient(rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.75) 35%, #fff 50%)";

const styles = StyleSheet.create({
  overlay: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    paddingTop: 60,
    pointerEvents: "box-none",
    backgroundImage: FADE,
  },
});
