import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";

/** A full page under its title. */
export const PageWrapper = ({ children, ...header }: ComponentProps<typeof Screen>) => (
  <Screen backIcon="BACK" hideSettings a11yFocusOnTitle contentAlignment="stretch" {...header}>
    <Alert />
    <ResponsiveContainer tabletHeight="85%">
      <WidthContainer style={styles.page}>{children}</WidthContainer>
    </ResponsiveContainer>
  </Screen>
);

const styles = StyleSheet.create({ page: { flex: 1, minHeight: 0 } });
