import { StyleSheet, View, type ViewProps } from "react-native";
import { phoneProfile } from "@/phone/profile";
import { size, theme } from "@/theme/theme";

/** Frames a row of a menu's page with a line under it. */
export const ItemContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.item, !phoneProfile.get().isTablet && styles.stretching, style]} />
);

/** Doesn't stretch: it is higher than others only for a text that needs it. */
export const FixedHeightItemContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.item, style]} />
);

/** What the panel of the side menu holds. */
export const ContentWrapper = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.content, style]} />
);

const styles = StyleSheet.create({
  item: {
    minHeight: 56,
    paddingHorizontal: size.ss8,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  stretching: { flexGrow: 1 },
  content: { flex: 1, overflow: "hidden", backgroundColor: theme.colors.chalk },
});
