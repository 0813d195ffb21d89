import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from "react-native";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { css } from "@/theme/browser-styles";
import { styledBox, styledText } from "@/theme/styled";
import { TextBold3, TextMedium3, TextMedium5, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// The boxes and texts from which the pages of a set-up are made.

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  scrolled: { flexGrow: 1, paddingBottom: size.ss8 },
  // It scrolls all the same where a large text leaves no other way.
  fixed: { paddingHorizontal: size.ss8, ...css({ overflow: "auto" }) },
  image: { width: "100%" },
  content: { alignSelf: "center", width: "100%", maxWidth: MAX_WIDTH, padding: size.ss8 },
  noMarginTop: { paddingTop: 0 },
  noMarginBottom: { paddingBottom: 0 },
  noMargin: { padding: 0 },
  title: { marginBottom: size.ss5 },
  paragraph: { marginBottom: size.ss5, color: theme.colors.evening },
  texts: { marginBottom: size.ss5 },
  button: { alignItems: "flex-end", marginTop: size.ss4 },
  status: { alignItems: "flex-start", marginBottom: size.ss6 },
  below: { marginTop: size.ss10 },
  marginBottom: { marginBottom: size.ss6 },
  marginLeft: { marginLeft: size.ss6 },
  tip: { flexDirection: "row", gap: size.ss5, padding: size.ss6, borderRadius: size.br1 },
  grey: { backgroundColor: theme.colors.chalk },
  toggle: { minHeight: size.ss10, justifyContent: "center" },
  list: { flexGrow: 1, paddingHorizontal: size.ss8 },
  centred: { alignItems: "center", justifyContent: "center" },
  hero: { backgroundColor: theme.colors.chalk, minHeight: 200 },
  onHero: { padding: size.ss8, gap: size.ss4 },
});

/** The frame of a page that scrolls. */
export const Container = ({ style, contentContainerStyle, ...props }: ScrollViewProps) => (
  <ScrollView
    {...props}
    style={[styles.page, style]}
    contentContainerStyle={[styles.scrolled, contentContainerStyle]}
  />
);
export const NoScrollContainer = styledBox([styles.page, styles.fixed]);
export const ImageWrapper = styledBox(styles.image);

interface ContentProps extends ViewProps {
  noMarginTop?: boolean;
  noMarginBottom?: boolean;
  noMargin?: boolean;
}
export const Content = ({ noMarginTop, noMarginBottom, noMargin, style, ...props }: ContentProps) => (
  <View
    {...props}
    style={[
      styles.content,
      noMarginTop && styles.noMarginTop,
      noMarginBottom && styles.noMarginBottom,
      noMargin && styles.noMargin,
      style,
    ]}
  />
);

export const Title = styledText(TextMedium5, styles.title);
export const TextContainer = styledBox(styles.texts);
export const Description = styledText(TextRegular3, styles.paragraph);
export const BoldDescription = styledText(TextBold3, styles.paragraph);
/** Holds one button. */
export const ButtonBox = styledBox(styles.button);

/** Holds what shows how a step stands. */
export const StatusWrapper = ({ hasMarginTop, style, ...props }: ViewProps & { hasMarginTop?: boolean }) => (
  <View {...props} style={[styles.status, hasMarginTop && styles.below, style]} />
);

export const MarginBottom = styledBox(styles.marginBottom);
export const MarginLeft = styledBox(styles.marginLeft);
export const Tip = styledText(TextRegular2, undefined);
export const TipContainer = styledBox([styles.tip, styles.grey]);
export const TipToggle = styledBox(styles.toggle);
export const SelectionListContent = styledBox(styles.list);
export const ImageContainer = styledBox([styles.image, styles.centred]);
export const ImageDescription = styledText(TextRegular2, styles.paragraph);
export const DescriptionContainer = styledBox(styles.texts);
export const FittingGuideImage = styledBox([styles.image, styles.centred, styles.marginBottom]);

export const HeroContainer = styledBox(styles.image);
export const Hero = styledBox(styles.hero);
export const HeroImage = styledBox([styles.image, styles.centred]);
export const HeroContent = styledBox(styles.onHero);
export const HeroTitle = styledText(TextMedium5, undefined);
export const HeroSubtitle = styledText(TextRegular3, undefined);
export const HeroPriceText = styledText(TextMedium3, undefined);
