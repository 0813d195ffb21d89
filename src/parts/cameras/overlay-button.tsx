import type { ReactNode, Ref } from "react";
import { StyleSheet, type View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { styledBox } from "@/theme/styled";
import { size, theme } from "@/theme/theme";

/** The diameter of a round button over a picture. */
export const BUTTON_SIZE = 40;
/** By how much the area that takes its touches is larger on each side. */
const REACH = 4;

interface OverlayButtonProps {
  label: SpokenText;
  hint?: SpokenText;
  qaName: string;
  isDisabled?: boolean;
  onPress: () => void;
  /** The icon. */
  children: ReactNode;
  ref?: Ref<View>;
}

/** A round button over a picture. It stays the same while its text changes, and so keeps the focus. */
export const OverlayButton = (props: OverlayButtonProps) => (
  <Touchable
    ref={props.ref}
    a11y={{
      label: props.label,
      hint: props.hint,
      role: "button",
      forceUpdate: false,
      accessibilityState: { disabled: props.isDisabled },
    }}
    qa={[props.qaName]}
    disabled={props.isDisabled}
    hitSlop={REACH}
    onPress={props.onPress}
    style={({ pressed }) => [
      styles.button,
      pressed && styles.pressed,
      props.isDisabled === true && styles.disabled,
    ]}
  >
    {props.children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: BUTTON_SIZE / 2,
    backgroundColor: theme.colors.semiTransparentWhite,
    pointerEvents: "auto",
  },
  pressed: { backgroundColor: theme.colors.white },
  disabled: { opacity: 0.4 },
  wrapper: { margin: size.ss4, pointerEvents: "box-none" },
});

/** Keeps a button away from the edges of the picture. */
export const ButtonWrapper = styledBox(styles.wrapper);
