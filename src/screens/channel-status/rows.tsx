/*
 * Provides the two kinds of row that the channel status screen is built from: a header to press
 * and a line with a name and its value. The header holds no state of its own; its parent passes
 * active and changes it in onPress.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Cell } from "@/components/cell/cell";
import type { IconType } from "@/icons/glyphs";
import { TextMedium3, TextRegular2, TextRegular3 } from "@/theme/text";
import { theme } from "@/theme/theme";

interface TitleRowExpanderProps {
  label: string;
  active?: boolean;
  /**
   * False gives a medium label on a chalk background, unless the row is active: the open style
   * comes later in the list and wins.
   */
  isPrimary?: boolean;
  /**
   * A finished element, drawn before the icon that iconType names; a row may have both.
   */
  icon?: ReactNode;
  iconType?: IconType;
  onPress?: () => void;
}

/** Heads a part of the screen that a press opens or closes. */
export function TitleRowExpander(props: TitleRowExpanderProps) {
  const { label, active = false, isPrimary = true, icon, iconType, onPress = () => {} } = props;
  const Label = isPrimary ? TextRegular3 : TextMedium3;
  return (
    <Cell
      onPress={onPress}
      a11yMessage={label}
      a11yIgnoreHint
      style={[!isPrimary && styles.secondary, active && styles.open]}
    >
      <Label numberOfLines={1} style={styles.label}>
        {label}
      </Label>
      {icon}
      {iconType && <Cell.Icon type={iconType} />}
    </Cell>
  );
}

interface DetailRowProps {
  label: string;
  children: ReactNode;
  /**
   * The value is cut off after this many lines.
   */
  lines?: number;
}

/**
 * The height follows the content, and both texts start at the top, so the name stays beside the
 * first line of a long value.
 */
export const DetailRow = ({ label, children, lines = 1 }: DetailRowProps) => (
  <Cell accessible={false} height="auto" alignItems="flex-start">
    <TextRegular2 numberOfLines={1} style={styles.name}>
      {label}
    </TextRegular2>
    <TextRegular2 numberOfLines={lines} style={styles.value}>
      {children}
    </TextRegular2>
  </Cell>
);

/**
 * "pre-wrap" keeps the line breaks and the indentation of JSON values, which would otherwise
 * collapse into single spaces.
 */
const styles = StyleSheet.create({
  secondary: { backgroundColor: theme.colors.chalk },
  open: { backgroundColor: theme.colors.lightGrey },
  label: { flex: 1 },
  name: { flex: 1, color: theme.colors.evening },
  value: { flex: 2, whiteSpace: "pre-wrap" },
});
