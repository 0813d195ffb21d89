import { StyleSheet, View } from "react-native";
import { TextMedium1 } from "@/theme/text";
import { theme } from "@/theme/theme";

interface AlertExclamationProps {
  isSmall?: boolean;
  /** Shown unless it is 0. */
  count?: number;
}

/** The red badge of a product that needs attention. */
export const AlertExclamation = ({ isSmall = false, count }: AlertExclamationProps) => (
  <View aria-hidden style={[styles.dot, isSmall ? styles.small : styles.normal]}>
    {Boolean(count) && (
      <TextMedium1 allowResize={false} style={styles.count}>
        {count}
      </TextMedium1>
    )}
  </View>
);

const styles = StyleSheet.create({
  dot: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    backgroundColor: theme.colors.cranberry,
  },
  small: { width: 12, height: 12 },
  normal: { width: 16, height: 16 },
  count: { color: theme.colors.white, textAlign: "center" },
});
