/*
 * Gives content screens their common texts and boxes by pairing theme components with fixed
 * styles. Plain pairs come from `styledText` and `styledBox`; components with switches of their
 * own build a style list instead. In those lists later entries win, so the caller's style stands
 * last and can override the defaults.
 */
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from "react-native";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { styledBox, styledText } from "@/theme/styled";
import {
  TextMedium2,
  TextMedium3,
  TextMedium5,
  type TextProps,
  TextRegular2,
  TextRegular3,
  TextRegular4,
} from "@/theme/text";
import { size, theme } from "@/theme/theme";

// The shared look of content screens: texts, and the boxes that hold them.

const texts = StyleSheet.create({
  title: { marginBottom: size.ss4 },
  subTitle: { marginBottom: size.ss2, color: theme.colors.evening },
  body: { marginBottom: size.ss6 },
  underlined: { textDecorationLine: "underline" },
});

export const Title = styledText(TextMedium5, texts.title);
export const SubTitle = styledText(TextMedium2, texts.subTitle);
export const LargeBodyText = styledText(TextRegular4, texts.body);
/**
 * Has no style of its own, so unlike `LargeBodyText` it adds no bottom margin here.
 */
export const BoldBodyText = styledText(TextMedium3, undefined);
export const UnderlinedBodyText = styledText(TextRegular3, texts.underlined);
export const UnderlinedTextRegular2 = styledText(TextRegular2, texts.underlined);

/** A paragraph. */
export const BodyText = ({ centered, style, ...props }: TextProps & { centered?: boolean }) => (
  <TextRegular3 {...props} style={[texts.body, centered && { textAlign: "center" }, style]} />
);

/**
 * `fullWidth` and `collapse` only undo paddings of `content`, so they must follow it in a style
 * list. In `cta` the narrower `paddingTop` wins over the general `padding`.
 */
const boxes = StyleSheet.create({
  content: { paddingHorizontal: size.ss8, paddingTop: size.ss8 },
  grow: { flexGrow: 1 },
  fullWidth: { paddingHorizontal: 0 },
  collapse: { paddingTop: 0 },
  help: { backgroundColor: theme.colors.chalk },
  scroll: { flex: 1 },
  scrolled: { flexGrow: 1, paddingBottom: size.ss8 },
  cta: {
    width: "100%",
    maxWidth: MAX_WIDTH,
    alignSelf: "center",
    gap: size.ss5,
    padding: size.ss8,
    paddingTop: size.ss6,
  },
  group: { flexDirection: "row", justifyContent: "center", gap: size.ss6 },
  spacer: { height: size.ss6 },
  list: { width: "100%", marginBottom: size.ss8 },
});

interface ContentBoxProps extends ViewProps {
  grow?: boolean;
  fullWidth?: boolean;
  collapse?: boolean;
  isHelp?: boolean;
}

/**
 * Switches that are off leave falsy entries, which React Native skips. `style` is taken out of the
 * props so that the spread can't replace the whole list.
 */
export const ContentBox = ({ grow, fullWidth, collapse, isHelp, style, ...props }: ContentBoxProps) => (
  <View
    {...props}
    style={[
      boxes.content,
      grow && boxes.grow,
      fullWidth && boxes.fullWidth,
      collapse && boxes.collapse,
      isHelp && boxes.help,
      style,
    ]}
  />
);

/**
 * The outer style makes the scroll area fill its parent. The inner `flexGrow` lets short content
 * stretch to the full height, while long content still scrolls.
 */
export const ContentScrollView = ({ contentContainerStyle, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    style={[boxes.scroll, props.style]}
    contentContainerStyle={[boxes.scrolled, contentContainerStyle]}
  />
);

/** Holds a screen's buttons at its bottom, without their own margins. The main one comes first. */
export const CtaBox = styledBox(boxes.cta);
/** Holds two small buttons side by side. */
export const CtaGroup = styledBox(boxes.group);
export const CtaSpacer = styledBox(boxes.spacer);
export const ListWrapper = styledBox(boxes.list);
