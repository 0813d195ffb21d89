import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

interface MenuPageProps {
  title: MessageDescriptor;
  qaName: string;
  children: ReactNode;
}

/** A page with rows that lead further. */
export const MenuPage = ({ children, ...screen }: MenuPageProps) => (
  <Screen hideSettings a11yFocusOnTitle contentAlignment="stretch" {...screen}>
    <Alert />
    <ScrollView contentContainerStyle={styles.content}>
      <WidthContainer>{children}</WidthContainer>
    </ScrollView>
  </Screen>
);

const styles = StyleSheet.create({ content: { paddingBottom: size.ss8 } });
