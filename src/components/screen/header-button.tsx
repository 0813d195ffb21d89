/*
 * Gives header buttons their fixed square frame and their icon; the frame's style follows the
 * spread props, so it replaces a `style` from the caller.
 */
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";

/** The frame of a header's button. */
export const IconWrapperTouchable = (props: ComponentProps<typeof Touchable>) => (
  <Touchable {...props} style={styles.button} />
);

interface StyledIconProps extends ComponentProps<typeof Icon> {
  /** For dark backgrounds. */
  light?: boolean;
}

/**
 * `light` wins over a given `colour`; without it the caller's colour is passed on.
 */
export const StyledIcon = ({ light = false, ...icon }: StyledIconProps) => (
  <Icon {...icon} colour={light ? theme.colors.white : icon.colour} />
);

const styles = StyleSheet.create({
  button: { width: size.ss10, height: size.ss10, alignItems: "center", justifyContent: "center" },
});
