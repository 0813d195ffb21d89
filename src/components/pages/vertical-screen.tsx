import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { size } from "@/theme/theme";

interface VerticalScreenProps {
  top?: ReactNode;
  bottom?: ReactNode;
  /** Without room at the sides. */
  leftJustified?: boolean;
}

/** Content at the top of a page, and what can be done at its bottom. */
export const VerticalScreen = ({ top, bottom, leftJustified = false }: VerticalScreenProps) => (
  <View style={[styles.page, leftJustified && styles.leftJustified]}>
    <View>{top}</View>
    <View>{bottom}</View>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 2,
    width: "100%",
    maxWidth: MAX_WIDTH,
    alignSelf: "center",
    justifyContent: "space-between",
    paddingHorizontal: size.ss8,
  },
  leftJustified: { paddingHorizontal: size.ss0 },
});
