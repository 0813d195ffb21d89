import { StyleSheet, View } from "react-native";
import { size, theme } from "@/theme/theme";
import { MenuButton } from "./menu-button";
import type { MenuItemDefinition } from "./menu-item";

/** A row as it stands at the moment. */
export type SectionItem = Omit<MenuItemDefinition, "isDisabled"> & { isDisabled: boolean };

interface ContentSectionProps {
  menuItems: readonly SectionItem[];
  selectItem: (id: string) => void;
  countryCode: string;
  hubCapabilities: readonly string[];
}

/** Rows of the side menu that belong together, as far as the country and the hub have them. */
export function ContentSection(props: ContentSectionProps) {
  const { menuItems, selectItem, countryCode, hubCapabilities } = props;
  const shown = menuItems.filter(
    ({ limitedToCountries = [], capabilities = [] }) =>
      (limitedToCountries.length === 0 || limitedToCountries.includes(countryCode)) &&
      capabilities.every((capability) => hubCapabilities.includes(capability)),
  );
  if (shown.length === 0) return null;
  return (
    <View style={styles.section}>
      {shown.map(({ id, onPress: _, ...item }) => (
        <MenuButton key={id} {...item} messageId={id} onPress={() => selectItem(id)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: size.ss4, backgroundColor: theme.colors.white },
});
