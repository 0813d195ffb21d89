import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "@/theme/theme";
import { Header, type HeaderProps } from "./screen-header";

/** A full-height page with the standard header on top. */
export function Screen({ children, ...header }: HeaderProps & { children: ReactNode }) {
  return (
    <View style={styles.page}>
      <Header {...header} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  content: { flex: 1 },
});
