import { StyleSheet, View, type ViewProps } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { TextMedium1, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface BadgeProps extends ViewProps {
  /** A colour of the theme by its name, or any other colour. */
  color?: keyof typeof theme.colors | (string & {});
}

/** A coloured pill around a short text. */
export function Badge({ color = "cranberry", style, ...props }: BadgeProps) {
  const paint = color in theme.colors ? theme.colors[color as keyof typeof theme.colors] : color;
  return (
    <View
      {...props}
      style={[styles.badge, styleFor("backgroundColor", paint), styleFor("borderColor", paint), style]}
    />
  );
}

export const BadgeText = (props: TextProps) => <TextMedium1 {...props} style={[styles.text, props.style]} />;

const styles = StyleSheet.create({
  badge: { flexShrink: 0, padding: size.ss2, borderWidth: size.ss1, borderRadius: size.br2 },
  text: { paddingVertical: size.ss2, paddingHorizontal: size.ss4, color: theme.colors.white },
});
