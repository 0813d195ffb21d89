/*
 * Draws a row of a settings list: the title, the value beside or below it, a dot for news and an
 * arrow. `SettingRow` puts them into one touchable, whose label for screen readers joins the
 * title, the value and the badge's text. It keeps no state; what a press does is up to the caller.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { categories } from "@/nodes/vocabulary";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { styledBox } from "@/theme/styled";
import { TextRegular4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * The title starts from a basis of 0 and grows, while the value never shrinks and takes at most
 * 64% of the line, which is 192 of 300. `min-content` makes the title's longest word count when
 * the line is measured: if word, gap and value don't fit together, the value wraps, and its
 * automatic left margin keeps it at the end.
 */
const styles = StyleSheet.create({
  row: {
    width: "100%",
    minHeight: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss8,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  /** The value goes below the title where the title's words would be divided beside it. */
  both: { flex: 1, minWidth: 0, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss2 },
  title: { flexGrow: 4, flexShrink: 1, flexBasis: 0, ...css({ minWidth: "min-content" }) },
  value: { flexShrink: 0, maxWidth: "64%", marginLeft: "auto", alignItems: "flex-end" },
  badgeHolder: { flexShrink: 0 },
  badge: { width: 12, height: 12, borderRadius: 6, backgroundColor: theme.colors.cranberry },
  disabled: { opacity: 0.5 },
  destructive: { color: theme.colors.cranberry },
  evening: { color: theme.colors.evening },
});

// The pieces of a settings list's row.
export const SettingsWrapper = styledBox(styles.row);
export const SettingsItemWrapper = styledBox(styles.title);
/**
 * Doesn't shrink, so a long title can't squeeze the 12 wide dot, whose radius of 6 makes it a
 * circle.
 */
export const BadgeWrapper = styledBox(styles.badgeHolder);
const ValueWrapper = styledBox(styles.value);
/** Tells of new firmware. */
export const Badge = styledBox(styles.badge);

interface SettingRowProps {
  /** Names the row in tests. */
  item: string;
  /**
   * Goes into the title's name for tests only, and changes nothing that is seen.
   */
  category?: string;
  /**
   * `findSettingTitleMessage` may find none; the row is then drawn with an empty title.
   */
  title?: MessageDescriptor;
  /** What is set now. */
  value?: MessageDescriptor;
  /**
   * Shows the dot and lets `badgeText` into the label. Without it that text isn't read out, even
   * if given.
   */
  hasBadge?: boolean;
  /** What the badge tells a screen reader. */
  badgeText?: MessageDescriptor;
  /**
   * Dims the row to half, blocks the press and tells screen readers so.
   */
  isDisabled?: boolean;
  /** Removes something, once that is confirmed. */
  isDestructive?: boolean;
  onPress: () => void;
}

/** One setting: its title, its value, and the way to its page. */
export function SettingRow(props: SettingRowProps) {
  const { item, category = categories.DEVICE, title, value, hasBadge } = props;
  // A destructive row has a cranberry title and no arrow, as its press leads to a question and not
  // to a page.
  const { isDisabled = false, isDestructive = false } = props;
  return (
    <Touchable
      a11y={{
        label: [title, value, hasBadge && props.badgeText],
        hint: a11yMessages.a11yDoubleTapOpen,
        role: "button",
        accessibilityState: { disabled: isDisabled },
      }}
      qa={["primary-settings", "button", `item-${item}`]}
      disabled={isDisabled}
      onPress={props.onPress}
    >
      <SettingsWrapper style={isDisabled && styles.disabled}>
        <View style={styles.both}>
          <SettingsItemWrapper>
            <TextRegular4
              {...getQAProps(`primary-settings.text.item-${category}`)}
              style={isDestructive && styles.destructive}
            >
              {title}
            </TextRegular4>
          </SettingsItemWrapper>
          {value && (
            <ValueWrapper>
              <TextRegular4 style={styles.evening}>{value}</TextRegular4>
            </ValueWrapper>
          )}
        </View>
        {hasBadge && (
          <BadgeWrapper>
            <Badge />
          </BadgeWrapper>
        )}
        {!isDestructive && <Icon type="FORWARD" />}
      </SettingsWrapper>
    </Touchable>
  );
}
