/*
 * Draws two kinds of row that show a label with its chosen value, the value in a text that loses
 * its middle when it is too long. One divides the width between label and value, by given shares
 * if there are any, and lets the value wrap below the label. The other has a fixed height, keeps
 * both on one line and adds a support text under them. In both, the test ids of the parts are made
 * from qaName with a suffix, so a change of a suffix changes what tests look for.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { styleFor } from "@/components/base-cell/style-for";
import type { IconType } from "@/icons/glyphs";
import { defineMessages } from "@/texts/messages";
import { TextSizeOffset } from "@/theme/text";
import { Cell } from "./cell";
import { type Content, verticalIconPosition } from "./cell-parts";
import { MiddleShortenedText } from "./middle-shortened-text";

// Rows that show what is chosen and open the choice.

export const selectionMessages = defineMessages({
  indoor: { id: "product-control-cell.select-picker.indoor", defaultMessage: "Indoor" },
  outdoor: { id: "product-control-cell.select-picker.outdoor", defaultMessage: "Outdoor" },
});

interface SelectionRowProps {
  label?: Content;
  value?: Content;
  /**
   * Selection draws its forward icon only when this is given. SelectionSupport has no such icon
   * either way.
   */
  onPress?: () => void;
  qaName?: string;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

interface SelectionProps extends SelectionRowProps {
  /** What shows where there is no room for the whole value. */
  shortValue?: string;
  hasKeyline?: boolean;
  noHorizontalPadding?: boolean;
  accessible?: boolean;
  /** The shares of label and value in the width, as in "2/1". */
  truncated?: string;
  a11yFocusOnMount?: boolean;
  isDisabled?: boolean;
}

/**
 * The same qaName goes to the cell and to the label, so that two elements carry one id, and the
 * value has it with "-selection" at its end.
 */
export function Selection(props: SelectionProps) {
  const { label, value, onPress, qaName = "selection-cell", truncated = "" } = props;
  // Large texts need the whole width, be it one below the other.
  const isLarge = useContext(TextSizeOffset) > 0;
  // Shares count only if there is a digit from 1 to 9 on both sides of the slash, so "2/0" is
  // ignored. With large texts they are ignored as well.
  const hasShares = !isLarge && /[1-9]\/[1-9]/.test(truncated);
  // "2/1" gives the label 2 and the value 1, which becomes the flexGrow of the value's box.
  // Without shares both are undefined: the label gets no share, and the value takes the style that
  // pushes it to the right end with at most 64% of the width.
  const [labelShare, valueShare] = hasShares ? truncated.split("/").map(Number) : [];
  return (
    <Cell
      onPress={onPress}
      qaName={qaName}
      hasKeyline={props.hasKeyline}
      noHorizontalPadding={props.noHorizontalPadding}
      accessible={props.accessible}
      isDisabled={props.isDisabled}
      a11yMessage={props.a11yMessage}
      a11yHint={props.a11yHint}
      a11yFocusOnMount={props.a11yFocusOnMount}
    >
      <View style={styles.both}>
        <Cell.Text
          text={label}
          textLinesNumber={0}
          keepsWords
          truncated={labelShare}
          qaProps={getQAProps(qaName)}
        />
        <View
          style={[
            styles.value,
            valueShare ? [styles.shared, styleFor("flexGrow", valueShare)] : styles.last,
            isLarge && styles.whole,
          ]}
        >
          <MiddleShortenedText short={props.shortValue} qaProps={getQAProps(`${qaName}-selection`)}>
            {value}
          </MiddleShortenedText>
        </View>
      </View>
      {onPress && <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />}
    </Cell>
  );
}

interface SelectionSupportProps extends SelectionRowProps {
  supportText?: Content;
  /** Whether the support text takes one line, in place of two. */
  singleLine?: boolean;
  icon?: IconType;
}

/**
 * The height follows the number of support lines: 104 for one, 124 for two. The cell itself isn't
 * given qaName here, so it keeps the id that it has by default, and the name goes to the label.
 * The standard hint about a double tap stands in only where the caller gives no hint.
 */
export function SelectionSupport(props: SelectionSupportProps) {
  const { label, value, onPress, supportText, singleLine = false, qaName = "", icon } = props;
  return (
    <Cell
      height={singleLine ? 104 : 124}
      onPress={onPress}
      a11yMessage={props.a11yMessage}
      a11yHint={props.a11yHint ?? a11yMessages.a11yDoubleTapSelect}
    >
      <Cell.Column>
        <View style={styles.line}>
          {icon && (
            <Cell.Icon
              type={icon}
              height="auto"
              paddingRight
              isSmallPadding
              verticalIconPosition={verticalIconPosition.MIDDLE}
            />
          )}
          <Cell.Text text={label} qaProps={getQAProps(qaName)} />
          <View style={styles.value}>
            <MiddleShortenedText qaProps={getQAProps(`${qaName}-selection`)}>{value}</MiddleShortenedText>
          </View>
        </View>
        <Cell.Subtext
          text={supportText}
          numberOfLines={singleLine ? 1 : 2}
          qaProps={getQAProps(`${qaName}-support-text`)}
        />
      </Cell.Column>
    </Cell>
  );
}

/**
 * The order in the style arrays matters, since a later maxWidth replaces an earlier one. The value
 * starts at 55%, which SelectionSupport keeps; in Selection it becomes 64% or, with shares,
 * "auto", and large texts raise it to 100% at the end.
 */
const styles = StyleSheet.create({
  /** The value goes below the label where the label's words would be divided beside it. */
  both: {
    flexBasis: "100%",
    flexShrink: 1,
    minWidth: 0,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
  },
  last: { maxWidth: "64%", marginLeft: "auto" },
  whole: { maxWidth: "100%" },
  // However long the value is, the label stays.
  value: { flexShrink: 1, minWidth: 0, maxWidth: "55%", alignItems: "flex-end" },
  shared: { flexBasis: 0, maxWidth: "auto" },
  line: { flexDirection: "row", alignItems: "center", paddingBottom: 8 },
});
