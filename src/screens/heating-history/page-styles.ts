import { StyleSheet } from "react-native";
import { size } from "@/theme/theme";

/** At each side of a page. */
export const HORIZONTAL_MARGIN = size.ss8;

/** What all pages of the history have in common. */
export const pageStyles = StyleSheet.create({
  content: { gap: size.ss6, paddingHorizontal: HORIZONTAL_MARGIN, paddingBottom: size.ss8 },
  /** Of figures in a summary. */
  figure: { textAlign: "center" },
  noData: { flexGrow: 1, minHeight: 200, alignItems: "center", justifyContent: "center" },
  noDataText: { opacity: 0.4 },
});
