import { StyleSheet } from "react-native";
import { size, theme } from "@/theme/theme";

/** What the pages and cards of the cost tracker have in common. */
export const trackerStyles = StyleSheet.create({
  wheel: { marginTop: 30, marginHorizontal: size.ss8, marginBottom: size.ss5 },
  futureMonthButton: { alignSelf: "center", marginTop: 32 },
  divider: {
    height: 1,
    marginTop: size.ss8,
    marginHorizontal: size.ss8,
    marginBottom: size.ss5,
    backgroundColor: theme.colors.stone,
  },
  summary: { flexGrow: 1 },
  feedback: { flexGrow: 1, justifyContent: "flex-end" },
  heatingHistory: { paddingTop: size.ss5 },
  timedOut: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: size.ss10 },
});
