import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { CellText, type Content } from "@/components/cell/cell-parts";
import { useClosable } from "@/components/permissions/closable";
import { Icon } from "@/icons/icon";
import { isIos } from "@/phone/profile";
import { TextMedium1, TextMedium2, TextMedium3, TextRegular4, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { IsInForce, WeekClosedReason } from "./event-in-force";
import { messages } from "./messages";

interface BubbleContentProps {
  isFrosty?: boolean;
  isHotWater?: boolean;
  bubbleText?: string;
  bubbleBorderColor?: string;
}

const [BORDER, SIDE] = [3, 56];
/** How many letters the bubble has room for in the usual size. */
const LONGEST_TEXT = 5;
/** By how much it widens with each point that its text is larger. */
const WIDENING = 3;
/** On iPhones the letters stand a little lower. */
const DROP = isIos() ? 3 : 0;

/** The bubble grows with its text. */
function useBubbleStyles() {
  const side = SIDE + WIDENING * Math.max(0, useContext(TextSizeOffset));
  // One line fills the bubble.
  const line = side - 2 * BORDER - DROP;
  return { round: [styles.bubble, styleFor("width", side), styleFor("height", side)], line };
}

/** The bubble with the one thing that it shows. */
function BubbleContent({
  isFrosty,
  isHotWater,
  bubbleText = "",
  bubbleBorderColor = theme.colors.stone,
}: BubbleContentProps) {
  const { round, line } = useBubbleStyles();
  const bubble = [round, styleFor("borderColor", bubbleBorderColor)];
  if (isFrosty || isHotWater) {
    return (
      <View style={bubble}>
        {isFrosty ? <Icon type="FROST_PROTECTION" colour={theme.colors.frost} /> : <Icon type="HOT_WATER" />}
      </View>
    );
  }
  const Text = bubbleText.length > LONGEST_TEXT ? TextMedium1 : TextMedium3;
  return <Text style={[bubble, styles.bubbleText, styleFor("lineHeight", line)]}>{bubbleText}</Text>;
}

interface CellBubbleProps extends BubbleContentProps {
  text: Content;
  subtext?: Content;
  onPress?: () => void;
  hasKeyline?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
}

/** A row with a round bubble that shows at a glance what holds: a temperature, a colour, on or off. */
export function CellBubble(props: CellBubbleProps) {
  const { text, subtext, bubbleText, hasKeyline = false, qaName = "bubble" } = props;
  const isInForce = useContext(IsInForce);
  const { a11yMessage = [bubbleText, text, subtext], a11yHint = a11yMessages.a11yDoubleTapEdit } = props;
  const { onPress, hint, style } = useClosable(useContext(WeekClosedReason), {
    onPress: props.onPress,
    hint: a11yHint,
  });
  return (
    <TouchableArea
      a11y={onPress && { label: [a11yMessage, isInForce && messages.now].flat(), hint, role: "button" }}
      qaName={`${qaName}-cell`}
      onPress={onPress}
      style={[styles.row, hasKeyline && styles.keyline, style]}
    >
      <BubbleContent {...props} />
      {subtext ? (
        <CellText text={text} subtext={subtext} />
      ) : (
        <TextRegular4 style={styles.text}>{text}</TextRegular4>
      )}
      {isInForce && <TextMedium2 style={styles.now}>{messages.now}</TextMedium2>}
    </TouchableArea>
  );
}

const styles = StyleSheet.create({
  row: {
    width: "100%",
    minHeight: 80,
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.white,
  },
  keyline: { borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
  text: { flexShrink: 1, minWidth: 0 },
  now: {
    marginLeft: "auto",
    paddingVertical: size.ss2,
    paddingHorizontal: size.ss5,
    borderRadius: size.br2,
    backgroundColor: theme.colors.lightGrey,
  },
  bubble: {
    marginRight: size.ss6,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: BORDER,
    borderRadius: SIDE,
  },
  bubbleText: { textAlign: "center", paddingTop: DROP },
});
