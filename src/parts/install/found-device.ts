import { StyleSheet } from "react-native";
import { size, theme } from "@/theme/theme";

/** The row of a device that a search has found, with its name. */
export const foundDevice = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    paddingVertical: size.ss5,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  name: { flex: 1 },
});
