/*
 * Draws a one-pixel border, and a fill when asked, around its children, in the shape that
 * buttonShape gives.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "@/theme/theme";
import { buttonShape } from "./base-button";

interface ButtonHighlightProps {
  isXSmall?: boolean;
  isDanger?: boolean;
  isFilled?: boolean;
  children?: ReactNode;
}

/** The frame of a button without an action. */
export function ButtonHighlight({ isXSmall, isDanger, isFilled, children }: ButtonHighlightProps) {
  const frame = isDanger ? styles.danger : styles.frame;
  // Undefined or false when nothing is to be filled, which React Native skips in a style list. The
  // fill has the border's own colour.
  const fill = isFilled && (isDanger ? styles.filledDanger : styles.filled);
  return <View style={[buttonShape({ isXSmall }), frame, fill]}>{children}</View>;
}

const { slate, cranberry } = theme.colors;

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderColor: slate },
  danger: { borderWidth: 1, borderColor: cranberry },
  filled: { backgroundColor: slate },
  filledDanger: { backgroundColor: cranberry },
});
