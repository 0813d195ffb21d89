import { StyleSheet } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { styledText } from "@/theme/styled";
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

// The texts of rows.

const looks = StyleSheet.create({
  slate: { color: theme.colors.slate, flexShrink: 1 },
  evening: { color: theme.colors.evening, flexShrink: 1 },
  stone: { color: theme.colors.stone, flexShrink: 1 },
  spaced: { marginBottom: size.ss4 },
  underlined: { textDecorationLine: "underline" },
  underlinedEvening: { color: theme.colors.evening, textDecorationLine: "underline" },
});

export const TitleText = styledText(TextMedium3, looks.slate);
export const TitleTextForcedOneLine = (props: TextProps) => <TitleText {...props} numberOfLines={1} />;
export const TitleTextWithBottomMargin = styledText(TextMedium4, looks.spaced);
export const LabelText = styledText(TextRegular3Right, looks.slate);
export const EveningTextRegular3 = styledText(TextRegular3, looks.evening);
export const EveningTextRegular4 = styledText(TextRegular4, looks.evening);
export const StoneTextRegular4 = styledText(TextRegular4, looks.stone);
export const SubText = styledText(TextRegular2, looks.evening);
export const UnderlinedSubText = styledText(TextRegular2, looks.underlinedEvening);
export const LinkText = styledText(TextBold2, looks.underlined);

interface TwoLinesProps {
  title?: string | MessageDescriptor;
  subtitle?: string | MessageDescriptor;
}
export const TwoLines = ({ title, subtitle }: TwoLinesProps) => (
  <>
    <TitleText>{title}</TitleText>
    <SubText>{subtitle}</SubText>
  </>
);
