/*
 * Draws a schedule row: a round bubble on the left, then the text and an optional subtext.
 * `CellBubble` passes all its props on to `BubbleContent`, which picks an icon or a short text for
 * the bubble. The row is pressable only through `onPress`, which also decides whether it is marked
 * as accessible.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import { Cell } from "@/components/cell/cell";
import type { Content } from "@/components/cell/cell-parts";
import { Icon } from "@/icons/icon";
import { isIos } from "@/phone/profile";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface BubbleContentProps {
  isFrosty?: boolean;
  isHotWater?: boolean;
  bubbleText?: string;
}

/**
 * The order decides when several props are set: frost wins over hot water, and both win over the
 * text. A missing or empty text leaves the bubble blank, with only its border showing.
 */
function BubbleContent({ isFrosty, isHotWater, bubbleText }: BubbleContentProps) {
  if (isFrosty) return <Icon type="FROST_PROTECTION" colour={theme.colors.frost} />;
  if (isHotWater) return <Icon type="HOT_WATER" />;
  return bubbleText ? <TextMedium3 style={isIos() && styles.lowered}>{bubbleText}</TextMedium3> : null;
}

interface CellBubbleProps extends BubbleContentProps {
  text: Content;
  subtext?: Content;
  bubbleBorderColor?: string;
  onPress?: () => void;
  hasKeyline?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
}

/** A row with a round bubble that shows at a glance what holds: a temperature, a colour, on or off. */
export function CellBubble(props: CellBubbleProps) {
  const { text, subtext, bubbleText, bubbleBorderColor = theme.colors.stone, onPress } = props;
  // Unless told otherwise, a screen reader gets the bubble's text first and then the row's, such
  // as "20°" before the time.
  const { hasKeyline = false, a11yMessage = [bubbleText, text], qaName = "bubble" } = props;
  return (
    <Cell
      height={80}
      onPress={onPress}
      hasKeyline={hasKeyline}
      accessible={onPress !== undefined}
      a11yMessage={a11yMessage}
      a11yHint={props.a11yHint ?? a11yMessages.a11yDoubleTapEdit}
      qaName={`${qaName}-cell`}
    >
      <View style={[styles.bubble, styleFor("borderColor", bubbleBorderColor)]}>
        <BubbleContent {...props} />
      </View>
      <Cell.Text text={text} subtext={subtext} />
    </Cell>
  );
}

/**
 * The radius of 28 is half of the 56 wide and high box, which makes it a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  bubble: {
    width: 56,
    height: 56,
    marginRight: size.ss6,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: 28,
  },
  lowered: { paddingTop: 3 },
});
