/*
 * Draws a hint of the chat, either in words or as a picture. Both kinds go the same way: the
 * content is built once, then wrapped in a Touchable if there is an onPress and in a plain View if
 * not, and that goes into the animated box. Shared styles give both the same width and left
 * margin, so they line up with each other.
 */
import { type DimensionValue, StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { phoneProfile } from "@/phone/profile";
import type { ChatText, ChatPicture as Source } from "@/state/troubleshooting/chat-items";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ChatPicture } from "./chat-picture";
import { BALLOON_LEFT } from "./chat-styles";
import { AnimatedTooltipBox } from "./entrance";
import { spokenMessages, tipLabels } from "./messages";

/**
 * Gives a plain string in either case, which joining texts and aria-label rely on; only a
 * descriptor needs formatting.
 */
const textOf = (text: ChatText): string => (typeof text === "string" ? text : formatMessage(text));

interface TooltipProps {
  /** Without it a press does nothing. */
  onPress?: () => void;
  animationDelay?: number;
  isDisabled?: boolean;
}

/**
 * A function and not a constant, so that the phone profile is asked when a hint is drawn and not
 * when the module loads.
 */
const widthOfTip = (): DimensionValue => (phoneProfile.get().isTablet ? "71.2%" : "73%");

interface TooltipComponentProps extends TooltipProps {
  text: ChatText;
  isTipLabelVisible?: boolean;
  tipLabel?: ChatText;
}

/** A hint in words. */
export function TooltipComponent(props: TooltipComponentProps) {
  const { text, isTipLabelVisible = true, tipLabel = tipLabels.tip, onPress, isDisabled } = props;
  // The space after the label is part of it, so "Tip:" and "Restart it" are both shown and spoken
  // as "Tip: Restart it". When hidden, it is an empty string, which adds nothing to the spoken
  // text below.
  const label = isTipLabelVisible ? `${textOf(tipLabel)} ` : "";
  const content = (
    <>
      <TextRegular3 {...getA11yQAProps("troubleshooting-url-text")} style={styles.text}>
        {label && <TextMedium3>{label}</TextMedium3>}
        {textOf(text)}
      </TextRegular3>
      {onPress && (
        <View {...getA11yQAProps("troubleshooting-url-arrow-tooltip")} style={styles.arrow}>
          <Icon type="FORWARD" />
        </View>
      )}
    </>
  );
  // Used by both branches, so a hint looks the same whether or not it can be pressed.
  const look = [styles.box, styles.tip, { width: widthOfTip() }];
  return (
    <AnimatedTooltipBox animationDelay={props.animationDelay} isDisabled={isDisabled}>
      {onPress ? (
        <Touchable a11y={{ label: label + textOf(text), role: "button" }} onPress={onPress} style={look}>
          {content}
        </Touchable>
      ) : (
        <View style={look}>{content}</View>
      )}
    </AnimatedTooltipBox>
  );
}

interface TooltipImageComponentProps extends TooltipProps {
  source: Source;
  /** What it shows, for those who can't see it. */
  label?: ChatText;
  /**
   * Spoken only with onPress; a picture that can't be pressed has just its label.
   */
  hint?: MessageDescriptor;
  /** Drawn as high as it is. */
  isLargeImage?: boolean;
  /**
   * Counts only without isLargeImage, as a large picture gets its height from its width.
   */
  height?: number;
}

const PHONE_HEIGHT = 140;
const TABLET_HEIGHT = 240;

/** A hint as a picture. */
export function TooltipImageComponent(props: TooltipImageComponentProps) {
  const { source, label = spokenMessages.picture, hint = spokenMessages.pictureHint, onPress } = props;
  // A height passed in goes before the device's own: without one a tablet draws 240 and a phone
  // 140, with 200 both draw 200.
  const { isLargeImage = false, height = phoneProfile.get().isTablet ? TABLET_HEIGHT : PHONE_HEIGHT } = props;
  const picture = (
    <ChatPicture source={source} style={isLargeImage ? styles.large : { ...styles.picture, height }} />
  );
  const look = [styles.box, { width: widthOfTip() }];
  return (
    <AnimatedTooltipBox animationDelay={props.animationDelay} isDisabled={props.isDisabled}>
      {onPress ? (
        <Touchable
          a11y={{ label, hint, role: "button" }}
          qa={["troubleshooting-image-arrow-tooltip"]}
          onPress={onPress}
          style={look}
        >
          {picture}
        </Touchable>
      ) : (
        <View role="img" aria-label={textOf(label)} style={look}>
          {picture}
        </View>
      )}
    </AnimatedTooltipBox>
  );
}

const ROUND = 12;

/**
 * Text and arrow share the row three to one; without an arrow the text has all of it.
 */
const styles = StyleSheet.create({
  // Below the balloons, beside who speaks.
  box: { marginLeft: BALLOON_LEFT },
  tip: {
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss4,
    padding: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: ROUND,
    backgroundColor: theme.colors.white,
  },
  text: { flex: 3 },
  arrow: { flex: 1, alignItems: "flex-end" },
  picture: { width: "100%", borderRadius: ROUND },
  large: { width: "100%", aspectRatio: 1, borderRadius: ROUND },
});
