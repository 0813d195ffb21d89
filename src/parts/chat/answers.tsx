/*
 * Draws the user's side of the chat: AnswerOptions offers the answers of an item, and ChosenAnswer
 * shows the one that was given. Both read the same ChatItem, in which `answers` holds the options
 * and `answer` the index of the chosen one. Nothing is stored here: a press hands the answer and
 * its index to the parent, and the choice comes back through the item. Both take their spoken
 * names from labelOf and draw pictures with ImageAnswerComponent, as a button among the options
 * and as a plain view once chosen.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { type A11yArgs, getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { setFocus } from "@/components/screen/focus-on-open";
import { Icon } from "@/icons/icon";
import { isIos } from "@/phone/profile";
import type { ChatAnswer, ChatItem, ChatPicture as Source } from "@/state/troubleshooting/chat-items";
import { troubleshootingMessages } from "@/state/troubleshooting/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium1Center, TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ChatPicture } from "./chat-picture";
import { INACTIVE_OPACITY } from "./chat-styles";
import { ColorLabel } from "./colour-label";
import { AnimatedAnswers } from "./entrance";
import { spokenMessages } from "./messages";

const iconLabels = { THUMB_UP: spokenMessages.thumbUp, THUMB_DOWN: spokenMessages.thumbDown };
/**
 * Finds the spoken name: the text meant for screen readers, else the visible one, else that of the
 * icon. An answer that has only THUMB_UP thus gets spokenMessages.thumbUp, so its button isn't
 * nameless.
 */
const labelOf = ({ a11yMessage, message, icon }: ChatAnswer) =>
  a11yMessage || message || (icon && iconLabels[icon]);

interface ImageAnswerProps {
  source: Source;
  onPress?: () => void;
  isDisabled?: boolean;
  selected?: boolean;
  a11yProps: A11yArgs;
  isNotAButton?: boolean;
}

/** An answer as a picture. */
export function ImageAnswerComponent(props: ImageAnswerProps) {
  const { source, onPress, isDisabled = false, selected = false, a11yProps, isNotAButton } = props;
  const picture = (
    <ChatPicture
      source={source}
      style={selected ? { ...styles.picture, ...styles.selected } : styles.picture}
    />
  );
  // When the answer isn't disabled this is false, which React Native ignores as a style.
  const look = isDisabled && styles.dimmed;
  if (isNotAButton) return <View style={look}>{picture}</View>;
  // Role and disabled state come after the spread, so a11yProps can't override them.
  return (
    <Touchable
      a11y={{ ...a11yProps, role: "button", accessibilityState: { disabled: isDisabled } }}
      qa={["troubleshooting-answer-image"]}
      disabled={isDisabled}
      onPress={onPress}
      style={look}
    >
      {picture}
    </Touchable>
  );
}

interface AnswerOptionsProps {
  item: ChatItem;
  animationDelay?: number;
  isDisabled: boolean;
  onPress: (answer: ChatAnswer, index: number) => void;
}

/** What can be answered to an item. */
export function AnswerOptions({ item, animationDelay, isDisabled, onPress }: AnswerOptionsProps) {
  const { answers, listAnswers = false, imageContainerWidth } = item;
  // This covers items that ask nothing. An empty list goes on and gives an empty AnimatedAnswers.
  if (!answers) return null;
  const hint = isIos() ? troubleshootingMessages.hoA11ySelectOptionHint : undefined;
  const options = answers.map((answer, index) => {
    const { message, image, imageWidth, icon } = answer;
    const press = () => onPress(answer, index);
    const common = { isDisabled, onPress: press };
    // The index keeps keys apart when two answers share a transition. The transition makes React
    // mount a new option when a different answer takes the same place.
    const key = `${index} ${answer.transition}`;
    // An image takes precedence over an icon. Its button already carries the spoken name, so the
    // text below is hidden from screen readers, which would otherwise read it twice.
    if (image) {
      return (
        <View key={key} style={{ width: imageWidth }}>
          <ImageAnswerComponent {...common} source={image} a11yProps={{ label: labelOf(answer), hint }} />
          <TextMedium1Center aria-hidden style={isDisabled && styles.dimmed}>
            {message}
          </TextMedium1Center>
        </View>
      );
    }
    // The name counts from 0: the third answer is troubleshooting-button-answer-2.
    const spoken = { a11yMessage: labelOf(answer), qaName: `troubleshooting-button-answer-${index}` };
    return (
      <View key={key} style={styles.option}>
        <View style={styles.label}>
          {icon ? (
            <Button.Secondary {...common} {...spoken} icon={icon} isIconOnly isXtraSmall hasNoMargin />
          ) : (
            <Button.Secondary
              {...common}
              {...spoken}
              message={message}
              a11yHint={hint}
              isXtraSmall
              hasNoMargin
            />
          )}
        </View>
        <ColorLabel answer={answer} isDisabled={isDisabled} />
      </View>
    );
  });
  // One answer with a picture is enough to put all options into the wrapping row, including those
  // without one.
  const hasPictures = answers.some(({ image }) => image);
  return (
    <AnimatedAnswers animationDelay={animationDelay} isList={listAnswers}>
      {hasPictures ? (
        <View style={[styles.pictures, { width: imageContainerWidth }]}>{options}</View>
      ) : (
        options
      )}
    </AnimatedAnswers>
  );
}

interface ChosenAnswerProps {
  item: ChatItem;
  isDisabled: boolean;
  isSpinning: boolean;
  /** The user has just given it. The next answers follow from there. */
  takesFocus: boolean;
  /** Without it the answer stays as it is. */
  onRedo?: () => void;
}

/** What the user has answered. */
export function ChosenAnswer(props: ChosenAnswerProps) {
  const { item, isDisabled, isSpinning, takesFocus, onRedo } = props;
  const view = useRef<View>(null);
  // Runs after the answer has been drawn, when the ref is set, and again only if takesFocus
  // changes, so later renders don't pull the focus back. The view's tabIndex of -1 lets code focus
  // it without making it a stop for the Tab key.
  useEffect(() => {
    if (takesFocus) setFocus(view);
  }, [takesFocus]);
  // Index -1 matches no element, so an item not yet answered gives undefined and nothing is drawn.
  // `??` replaces only null and undefined, so answer 0, the first option, is kept.
  const chosen = item.answers?.[item.answer ?? -1];
  if (!chosen) return null;
  const { hoA11yRedoLabel, hoA11yRedoHint } = troubleshootingMessages;
  const { message, image, imageWidth, icon } = chosen;
  // A disabled answer is dimmed here as a whole. The opacity of nested views multiplies, so the
  // picture and the ColorLabel inside are not told that it is disabled. The redo button exists
  // only with onRedo, and beside a picture it moves up to the top edge.
  return (
    <View ref={view} tabIndex={-1} style={[styles.chosen, isDisabled && styles.dimmed]}>
      {onRedo && (
        <Touchable
          a11y={{ label: hoA11yRedoLabel, hint: hoA11yRedoHint, role: "button" }}
          hitSlop={8}
          onPress={onRedo}
          style={[styles.redo, image ? styles.redoOfPicture : undefined]}
        >
          <Icon type="RESET_RELOAD" />
        </Touchable>
      )}
      {image ? (
        <View style={{ width: imageWidth }}>
          <ImageAnswerComponent source={image} a11yProps={{ label: labelOf(chosen) }} selected isNotAButton />
          <TextMedium1Center>{message}</TextMedium1Center>
        </View>
      ) : (
        <View style={styles.balloon}>
          {icon ? (
            <Icon type={icon} colour={theme.colors.white} accessibilityLabel={labelOf(chosen)} />
          ) : (
            <TextMedium3 {...getA11yQAProps("troubleshooting-button-redo")} style={styles.words}>
              {message}
            </TextMedium3>
          )}
          {isSpinning && (
            <IndeterminateCircularIndicator thickness={2} size={20} color={theme.colors.white} />
          )}
          <ColorLabel answer={chosen} isDisabled={false} />
        </View>
      )}
    </View>
  );
}

/**
 * Shared by pictures and the balloon, so both have the same corners, except that the balloon sets
 * its bottom right one to 0.
 */
const ROUND = 12;

const styles = StyleSheet.create({
  dimmed: { opacity: INACTIVE_OPACITY },
  picture: { width: "100%", height: 100, borderRadius: ROUND },
  selected: { borderWidth: 1.5, borderColor: theme.colors.midnight },
  pictures: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: size.ss5 },
  option: { maxWidth: "100%", flexDirection: "row", alignItems: "center", gap: size.ss4 },
  // A long one breaks within the chat.
  label: { flexShrink: 1 },
  chosen: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: size.ss5,
    ...css({ outlineStyle: "none" }),
  },
  redo: { padding: size.ss3 },
  redoOfPicture: { alignSelf: "flex-start" },
  balloon: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss4,
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss5,
    borderRadius: ROUND,
    borderBottomRightRadius: 0,
    backgroundColor: theme.colors.midnight,
  },
  words: { flexShrink: 1, color: theme.colors.white },
});
