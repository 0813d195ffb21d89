/*
 * Draws a conversation with the user: a question slides in as a balloon beside an avatar, and the
 * answers slide in as a row of buttons at the right. The text of a question passes through
 * spreadLines first, so its source may be broken and indented freely. Nothing here keeps state;
 * the caller says which answer is selected or disabled.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Avatar, BalloonTail, MessageBalloon } from "@/parts/chat/chat-styles";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// Questions as in a chat: balloons from the app, and answers to press.

const { midnight, chalk, white, slate } = theme.colors;

/** One empty line between two lines, however the text was broken and indented. */
export const spreadLines = (text: string): string =>
  text
    .split("\n")
    .map((line) => `${line.trim()}\n\n`)
    .join("")
    .trim();

/** A balloon from the app. */
export const TextQuestion = ({ text }: { text: string }) => (
  <View style={[styles.question, styles.entering, styles.fadingIn]}>
    <Avatar />
    <BalloonTail />
    <MessageBalloon>
      <TextRegular3>{spreadLines(text)}</TextRegular3>
    </MessageBalloon>
  </View>
);

export const Answers = ({ children }: { children: ReactNode }) => (
  <View style={[styles.answers, styles.entering]}>{children}</View>
);

interface AnswerProps {
  text: string;
  disabled?: boolean;
  selected?: boolean;
  onPress?: () => void;
}

/**
 * Colours show the selection, and accessibilityState tells screen readers the same. The selected
 * style stands last in the list, so that its background replaces the one from the answer style.
 */
export const Answer = ({ text, disabled = false, selected = false, onPress }: AnswerProps) => (
  <Touchable
    a11y={{ label: text, role: "button", accessibilityState: { disabled, selected } }}
    disabled={disabled}
    onPress={onPress}
    style={[styles.answer, selected && styles.selected]}
  >
    <TextMedium3 style={{ color: selected ? white : slate }}>{text}</TextMedium3>
  </Touchable>
);

const ROUND = 12;
/**
 * Shared by questions and answers, so that both move at the same pace. It holds no keyframes; the
 * styles that use it add them.
 */
const entry: ViewStyle = {
  animationDuration: "800ms",
  animationTimingFunction: "cubic-bezier(0.455, 0.03, 0.515, 0.955)",
};

/**
 * A question lists fadingIn after entering, so the later keyframes replace the earlier ones while
 * duration and timing stay. It thus moves in from 200px and fades in, whereas the answers only
 * move.
 */
const styles = StyleSheet.create({
  question: { flexDirection: "row", alignItems: "flex-end", marginTop: size.ss5, marginRight: size.ss9 },
  entering: { ...entry, animationKeyframes: [{ from: { transform: "translateX(200px)" } }] },
  fadingIn: { animationKeyframes: [{ from: { transform: "translateX(200px)", opacity: 0 } }] },
  answers: { flexDirection: "row", justifyContent: "flex-end", gap: size.ss4, marginTop: size.ss5 },
  answer: {
    minWidth: 60,
    minHeight: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: ROUND,
    backgroundColor: chalk,
  },
  selected: { backgroundColor: midnight },
});
