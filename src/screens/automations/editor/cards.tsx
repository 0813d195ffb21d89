/*
 * Draws the events of an automation as cards, and the empty places where another event can be
 * added. A card gets its texts and its handler from the parent and keeps no state; it only holds a
 * ref so that it can take the focus. Both kinds of card share their outline and their least
 * height, so they line up in one list.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { Cell } from "@/components/cell/cell";
import type { Content } from "@/components/cell/cell-parts";
import { setFocus } from "@/components/screen/focus-on-open";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { editorMessages } from "./messages";

interface ActionsCardProps {
  title: Content;
  subTitle?: Content;
  iconType: IconType;
  /** Stands on a strip of its own under the card. */
  message?: Content;
  /**
   * Has no effect while the card is disabled or inactive.
   */
  onPress?: () => void;
  /**
   * Works here just as inactive does: either one closes the card.
   */
  disabled?: boolean;
  /** There is nothing that could be changed. */
  inactive?: boolean;
  /** Leaves no room at its sides. */
  isFullWidth?: boolean;
  a11yFocusOnMount?: boolean;
}

/** One event of an automation, as it is worded. */
export function ActionsCard(props: ActionsCardProps) {
  const { title, subTitle = "", iconType, message, onPress, isFullWidth, a11yFocusOnMount } = props;
  // The ref points at the touchable area and not at the outer view, since that area carries the
  // label that is read out.
  const card = useRef<View>(null);
  useEffect(() => {
    if (a11yFocusOnMount) setFocus(card);
  }, [a11yFocusOnMount]);
  // A closed card still shows its texts, but it loses the press, the button role, the hint and the
  // border together, so it neither looks nor sounds like something to press.
  const isOpen = !props.disabled && !props.inactive;
  return (
    <View style={!isFullWidth && styles.aside}>
      <TouchableArea
        ref={card}
        a11y={{
          label: [title, subTitle, message],
          hint: isOpen ? a11yMessages.a11yDoubleTapEdit : undefined,
          role: isOpen ? "button" : undefined,
        }}
        qaName="actions-card"
        onPress={isOpen ? onPress : undefined}
        style={[styles.card, isOpen && styles.border]}
      >
        <Cell accessible={false} height={TWO_LINES} hasKeyline={false} isTransparent>
          <Cell.Icon type={iconType} paddingRight />
          <Cell.Text text={title} subtext={subTitle} isMediumText isSmallText={!subTitle} />
        </Cell>
        {message && (
          <View style={styles.message}>
            <TextRegular2>{message}</TextRegular2>
          </View>
        )}
      </TouchableArea>
    </View>
  );
}

interface ActionsCardTemplateProps {
  /**
   * Changes only the spoken label and the qa name; both groups look the same.
   */
  type: "while" | "then";
  onPress: () => void;
}

/** An empty place for one more event. */
export const ActionsCardTemplate = ({ type, onPress }: ActionsCardTemplateProps) => (
  <View style={styles.aside}>
    <Touchable
      a11y={{
        label: type === "while" ? editorMessages.addWhile : editorMessages.addThen,
        hint: a11yMessages.a11yDoubleTapSelect,
        role: "button",
      }}
      qa={["add-action", type]}
      onPress={onPress}
      style={[styles.card, styles.border, styles.empty]}
    >
      <Icon type="PLUS" />
    </Touchable>
  </View>
);

/**
 * The height of a card's cell and the least height of an empty place. It has to stand above the
 * styles, which read it as soon as the module loads.
 */
const TWO_LINES = 80;

const styles = StyleSheet.create({
  aside: { paddingHorizontal: size.ss8 },
  /** Wherever the focus goes, the card stands clear of the button under the list. */
  card: { marginTop: size.ss5, borderRadius: size.br2, overflow: "hidden", scrollMarginBlock: 96 },
  border: { borderWidth: 1, borderColor: theme.colors.stone },
  empty: {
    minHeight: TWO_LINES,
    alignItems: "center",
    justifyContent: "center",
    borderStyle: "dashed",
    borderColor: theme.colors.evening,
  },
  message: { paddingVertical: size.ss4, paddingHorizontal: size.ss8, backgroundColor: theme.colors.chalk },
});
