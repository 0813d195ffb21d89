import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { TextMedium4, type TextProps } from "@/theme/text";
import { size } from "@/theme/theme";

/** A part of the settings, with a title and texts over its rows. */
export const Section = ({ children }: { children: ReactNode }) => (
  <View style={styles.section}>{children}</View>
);

export const SectionTitle = (props: TextProps) => <TextMedium4 role="heading" {...props} />;

/** The title and texts, in line with the rows. */
export const SectionTexts = ({ children }: { children: ReactNode }) => (
  <View style={styles.texts}>{children}</View>
);

const styles = StyleSheet.create({
  section: { width: "100%", paddingTop: size.ss8 },
  texts: { gap: size.ss4, paddingHorizontal: size.ss8, paddingBottom: size.ss4 },
});
