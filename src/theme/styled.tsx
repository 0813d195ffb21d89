import type { ComponentType } from "react";
import { View, type ViewProps } from "react-native";
import type { TextProps } from "./text";

/** A text with a look of its own, which its user can still adjust. */
export const styledText =
  (Base: ComponentType<TextProps>, look: TextProps["style"]) =>
  ({ style, ...props }: TextProps) => <Base {...props} style={[look, style]} />;

/** A box with a look of its own, which its user can still adjust. */
export const styledBox =
  (look: ViewProps["style"]) =>
  ({ style, ...props }: ViewProps) => <View {...props} style={[look, style]} />;
