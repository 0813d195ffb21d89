import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";
import { IndeterminateCircularIndicator } from "./indeterminate-circular-indicator";

/** Marks a long-running step: its icon in a ring, with a spinner around it. */
export const ProgressIcon = ({ iconType }: { iconType: IconType }) => (
  <View style={styles.ring}>
    <View style={styles.spinner}>
      <IndeterminateCircularIndicator thickness={2} size={51} color={theme.colors.sapphire} />
    </View>
    <Icon type={iconType} />
  </View>
);

const styles = StyleSheet.create({
  ring: {
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: 9999,
    borderColor: theme.colors.chalk,
  },
  spinner: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: "center",
    justifyContent: "center",
  },
});
