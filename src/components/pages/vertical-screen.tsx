import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { size } from "@/theme/theme";

interface VerticalScreenProps {
  top?: ReactNode;
  bottom?: ReactNode;
  /** Without room around the content. */
  leftJustified?: boolean;
}

/** Content at the top of a page, and what can be done at its bottom, or after a content that leaves no room there. */
export const VerticalScreen = ({ top, bottom, leftJustified = false }: VerticalScreenProps) => (
  <ScrollView
    style={styles.page}
    contentContainerStyle={[styles.content, leftJustified && styles.leftJustified]}
  >
    <View>{top}</View>
    <View>{bottom}</View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 2, alignSelf: "stretch" },
  content: {
    flexGrow: 1,
    width: "100%",
    maxWidth: MAX_WIDTH,
    alignSelf: "center",
    justifyContent: "space-between",
    padding: size.ss8,
  },
  leftJustified: { padding: size.ss0 },
});
