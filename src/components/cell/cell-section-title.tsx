/*
 * Renders the title above a group of rows, as a header for screen readers, inside the app's width
 * container. The text sits at the bottom of its minimum height, close to the rows that follow.
 */
import { StyleSheet } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { WidthContainer } from "@/components/screen/width-container";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { Content } from "./cell-parts";

interface CellSectionTitleProps {
  children?: Content;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  hasPadding?: boolean;
}

/** Heads a group of rows. */
export function CellSectionTitle(props: CellSectionTitleProps) {
  const { children, a11yMessage, a11yHint, hasPadding = true } = props;
  // React wants a key to be given by itself and not within spread props, so it is taken out here
  // and passed separately.
  const { key, ...a11y } = getA11yQAProps({ label: a11yMessage, hint: a11yHint, role: "header" });
  return (
    <WidthContainer key={key} {...a11y} style={[styles.title, hasPadding && styles.padding]}>
      <TextMedium4>{children}</TextMedium4>
    </WidthContainer>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: 40,
    justifyContent: "flex-end",
    paddingTop: size.ss5,
    backgroundColor: theme.colors.white,
  },
  padding: { paddingHorizontal: size.ss8 },
});
