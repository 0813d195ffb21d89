import { StyleSheet, View, type ViewProps } from "react-native";
import { size } from "@/theme/theme";

/** Its first item stands at the start, its last at the end. */
export const Row = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.row, style]} />;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: size.ss5 },
});
