/*
 * Lays its children out in a row that reacts to presses as a whole and fades while it is held
 * down.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";

interface TouchableCellWrapperProps {
  onPress: () => void;
  disabled?: boolean;
  /** The place of the row in its list. */
  listIndex?: number;
  a11yProps?: A11yArgs;
  children?: ReactNode;
}

/**
 * The opacity during a press, where 1 would be no change.
 */
const PRESSED = 0.2;

/** A row that can be pressed. */
export function TouchableCellWrapper(props: TouchableCellWrapperProps) {
  // Without a listIndex the row is marked press0, so rows of one list need their own index to be
  // told apart.
  const { onPress, disabled = false, listIndex = 0, a11yProps, children } = props;
  return (
    <Touchable
      a11y={a11yProps}
      qa={[`press${listIndex}`]}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { opacity: PRESSED }]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
