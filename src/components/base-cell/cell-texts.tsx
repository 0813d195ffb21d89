import type { ComponentType } from "react";
import { StyleSheet, type TextStyle } from "react-native";
import {
  TextBold2,
  TextMedium3,
  TextMedium4,
  type TextProps,
  TextRegular2,
  TextRegular3,
  TextRegular3Right,
  TextRegular4,
} from "@/theme/text";
import { size, theme } from "@/theme/theme";

const looks = StyleSheet.create({
  slate: { color: theme.colors.slate, flexShrink: 1 },
  evening: { color: theme.colors.evening, flexShrink: 1 },
  stone: { color: theme.colors.stone, flexShrink: 1 },
  spaced: { marginBottom: size.ss4 },
  underlined: { textDecorationLine: "underline" },
  underlinedEvening: { color: theme.colors.evening, textDecorationLine: "underline" },
});

const styled =
  (Base: ComponentType<TextProps>, look: TextStyle) =>
  ({ style, ...props }: TextProps) => <Base {...props} style={[look, style]} />;

/** The texts of rows. */
export const TitleText = styled(TextMedium3, looks.slate);
export const TitleTextForcedOneLine = (props: TextProps) => <TitleText {...props} numberOfLines={1} />;
export const TitleTextWithBottomMargin = styled(TextMedium4, looks.spaced);
export const LabelText = styled(TextRegular3Right, looks.slate);
export const EveningTextRegular3 = styled(TextRegular3, looks.evening);
export const EveningTextRegular4 = styled(TextRegular4, looks.evening);
export const StoneTextRegular4 = styled(TextRegular4, looks.stone);
export const SubText = styled(TextRegular2, looks.evening);
export const UnderlinedSubText = styled(TextRegular2, looks.underlinedEvening);
export const LinkText = styled(TextBold2, looks.underlined);
