/*
 * Builds thin wrappers around a view or scroll view from one shared style sheet. Two of them go
 * through offsetBox, which adds a top margin that the page chooses. The scroll view merges its
 * styles itself, with the caller's last.
 */
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from "react-native";
import { styledBox } from "@/theme/styled";
import { size } from "@/theme/theme";

// The boxes of pages with a picture on top.

interface OffsetProps extends ViewProps {
  marginTop?: number;
}
/**
 * Later styles win: a marginTop of 10 beside a style with marginTop 4 gives 4. It is taken out of
 * the props so that it reaches the view only as a style.
 */
const offsetBox =
  (own: ViewProps["style"]) =>
  ({ marginTop, style, ...props }: OffsetProps) => <View {...props} style={[own, { marginTop }, style]} />;

/**
 * With a basis of 0, the list's height comes from its share of the free room and not from its
 * items.
 */
const styles = StyleSheet.create({
  scroll: { flex: 1, alignSelf: "stretch" },
  gutter: { marginHorizontal: size.ss8 },
  cta: { justifyContent: "flex-end", alignItems: "flex-end", marginTop: size.ss6 },
  list: { flexGrow: 2, flexShrink: 1, flexBasis: 0, paddingTop: size.ss7, paddingBottom: 180 },
  button: { width: 250, marginTop: size.ss4, paddingLeft: size.ss10 },
  flex: { flex: 1 },
  header: { zIndex: 1 },
});

export const ContentScrollView = ({ style, ...props }: ScrollViewProps) => (
  <ScrollView {...props} style={[styles.scroll, style]} />
);
export const Gutter = styledBox(styles.gutter);
/** Holds a page's button at its bottom right. */
export const CtaBox = styledBox(styles.cta);
export const ListContainer = styledBox(styles.list);
/** Holds the small button of a list's item. */
export const ButtonWrapper = styledBox(styles.button);
export const FlexWrapper = offsetBox(styles.flex);
export const HeaderContent = offsetBox(styles.header);
