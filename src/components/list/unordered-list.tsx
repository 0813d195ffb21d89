/*
 * Turns each item into a row of bullet and text, then puts the rows into a scroll view or, with
 * scrolling off, a plain view. Being memoised, it skips a parent's redraw only while its props
 * stay the same by reference, so a caller that builds a new items array each time gains nothing
 * from that.
 */
import { type ComponentType, memo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import type { MessageDescriptor } from "@/texts/messages";
import { isIntlDescriptor, TextMedium3, TextRegular2 } from "@/theme/text";
import { selectors, size, theme } from "@/theme/theme";

const BULLET = "•";

interface UnorderedListProps {
  items: readonly (string | MessageDescriptor)[];
  qaName?: string;
  /** Small texts, in a list only as high as they are. */
  isSmall?: boolean;
  /** False draws all lines at once, inside a parent that scrolls. */
  scrollEnabled?: boolean;
  BulletRenderer?: ComponentType;
  addBottomLinePadding?: boolean;
  addBulletMargin?: boolean;
  /** Of the lines, not of their bullets. */
  color?: (typeof selectors)["evening"];
}

/** Lines with a bullet each. */
export const UnorderedList = memo(function UnorderedList(props: UnorderedListProps) {
  const { items, qaName, isSmall = false, scrollEnabled = true, BulletRenderer } = props;
  const { addBottomLinePadding = false, addBulletMargin = true, color = selectors.evening } = props;
  const Line = isSmall ? TextRegular2 : TextMedium3;
  // A descriptor is keyed by its id and a string by its place, so the same descriptor may not
  // stand twice in one list.
  const lines = items.map((item, place) => (
    <View
      key={isIntlDescriptor(item) ? item.id : String(place)}
      style={[styles.line, addBottomLinePadding && styles.spaced]}
    >
      <View style={addBulletMargin && styles.bullet}>
        {BulletRenderer ? <BulletRenderer /> : <Line>{BULLET}</Line>}
      </View>
      <View style={styles.text}>
        <Line style={styleFor("color", color(theme))}>{item}</Line>
      </View>
    </View>
  ));
  if (!scrollEnabled) return <View>{lines}</View>;
  return (
    <ScrollView {...(qaName ? getA11yQAProps(qaName) : undefined)} style={isSmall && styles.asHighAsContent}>
      {lines}
    </ScrollView>
  );
});

/**
 * A scroll view grows to fill its parent by default; without growth the small list stays as high
 * as its lines. The text's flex of 1 makes long lines wrap beside the bullet.
 */
const styles = StyleSheet.create({
  asHighAsContent: { flexGrow: 0 },
  line: { flexDirection: "row" },
  spaced: { marginBottom: size.ss4 },
  bullet: { marginLeft: size.ss6 },
  text: { flex: 1, marginLeft: size.ss6, marginRight: size.ss4 },
});
