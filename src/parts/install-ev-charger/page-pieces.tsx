import { StyleSheet, View } from "react-native";
import { styledBox, styledText } from "@/theme/styled";
import { TextMedium4Center, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// What the pages of the set-up of a charger are made from.

export const getQAName = (suffix: string) => `install-ev-charger.${suffix}`;

const styles = StyleSheet.create({
  list: { width: "100%", gap: size.ss6 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.lightGrey,
  },
  itemText: { flex: 1 },
});

export const NumberedList = styledBox(styles.list);
export const Item = styledBox(styles.item);
export const ItemText = styledText(TextRegular3, styles.itemText);
export const ItemNumber = ({ children }: { children: number }) => (
  <View style={styles.badge}>
    <TextMedium4Center allowResize={false}>{children}</TextMedium4Center>
  </View>
);
