/*
 * Draws the app's side of the chat: balloons beside an avatar, a header line, and dots while a
 * text is pending. AnimatedQuestion wraps them, holds a row back until its step has come and
 * slides it in, so Balloon itself knows nothing of delays. A header can begin as a balloon and
 * turn into a line, on a timer of its own. The dots move by keyframes alone.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import type { ChatText } from "@/state/troubleshooting/chat-items";
import { TextMedium3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import {
  Avatar,
  BalloonTail,
  BalloonText,
  MessageBalloon,
  MessageContainer,
  TitleMessageContainer,
} from "./chat-styles";
import { AnimatedQuestion, STEP_MS } from "./entrance";

interface BubbleProps {
  text: ChatText;
  isDisabled?: boolean;
  /** After how many steps it comes. One that is there at once has none, and doesn't move. */
  animationDelay?: number;
}

interface BalloonProps extends Omit<BubbleProps, "animationDelay"> {
  hasTitle?: boolean;
  qaName: string;
}

/**
 * Avatar and MessageContainer stand side by side and each dims itself. One inside the other would
 * multiply the opacity, 0.3 by 0.3, to 0.09.
 */
const Balloon = ({ text, isDisabled, hasTitle, qaName }: BalloonProps) => (
  <>
    <Avatar isDisabled={isDisabled} />
    <MessageContainer isDisabled={isDisabled}>
      <BalloonTail />
      <MessageBalloon hasTitle={hasTitle}>
        <BalloonText {...getA11yQAProps(qaName)}>{text}</BalloonText>
      </MessageBalloon>
    </MessageContainer>
  </>
);

/** Something that the app says or asks. */
export const TextQuestion = ({ animationDelay, ...balloon }: BubbleProps & { hasTitle?: boolean }) => (
  <AnimatedQuestion animationDelay={animationDelay}>
    <Balloon {...balloon} qaName="troubleshooting-question-text" />
  </AnimatedQuestion>
);

interface HeaderProps extends BubbleProps {
  hasNoBorders?: boolean;
  /** Is said first, and heads what follows after that. */
  isStacked?: boolean;
}

/** What heads an item. */
export function TextHeaderQuestion({ animationDelay, isStacked = false, ...header }: HeaderProps) {
  const { text, isDisabled, hasNoBorders } = header;
  // Only a stacked header begins as a balloon. It never turns back into one, as the timer only
  // sets this to false.
  const [showAvatar, setShowAvatar] = useState(isStacked);
  useEffect(() => {
    // No delay and a delay of 0 both count as one step here, which is 2000 ms; a delay of 2 gives
    // 4000. ChatCell passes 0 for a stacked header, so the change falls together with step 1, the
    // turn of the item's first text.
    const timer = setTimeout(() => setShowAvatar(false), (animationDelay || 1) * STEP_MS);
    return () => clearTimeout(timer);
  }, [animationDelay]);
  return (
    <AnimatedQuestion animationDelay={animationDelay}>
      {showAvatar ? (
        <Balloon text={text} isDisabled={isDisabled} qaName="troubleshooting-header-text-avatar" />
      ) : (
        <TitleMessageContainer isDisabled={isDisabled} hasNoBorders={hasNoBorders}>
          <TextMedium3Center {...getA11yQAProps("troubleshooting-header-text")}>{text}</TextMedium3Center>
        </TitleMessageContainer>
      )}
    </AnimatedQuestion>
  );
}

/** Stands where the next text will come. */
export const QuestionLoader = ({ animationDelay }: { animationDelay?: number }) => (
  <AnimatedQuestion animationDelay={animationDelay}>
    <View aria-hidden style={styles.typing}>
      <Avatar />
      <BalloonTail />
      <View style={styles.dots}>
        {swellings.map((swelling) => (
          <View key={swelling} style={[styles.dot, styles[swelling]]} />
        ))}
      </View>
    </View>
  </AnimatedQuestion>
);

/**
 * Each name is both the React key of a dot and the name of its style below, so the two change
 * together.
 */
const swellings = ["first", "second", "third"] as const;
const GROWN = "scale(1.5)";
/** A dot grows for a third of the time, and is small again at once. */
const swell = (start: number, end: number): ViewStyle => ({
  animationKeyframes: [
    {
      from: { transform: "none" },
      [`${start}%`]: { transform: "none" },
      [`${end}%`]: { transform: GROWN },
      ...(end < 100 && { [`${end + 0.3}%`]: { transform: "none" } }),
      to: { transform: end < 100 ? "none" : GROWN },
    },
  ],
});

/**
 * The 750 ms are split in three, about 250 ms for each dot. The first grows from 0% to 33.3% and
 * is small again at 33.6%. The third ends at 100%, which leaves no room for a later stop, so it
 * stays grown until the animation starts over.
 */
const styles = StyleSheet.create({
  typing: { flexDirection: "row", alignItems: "flex-end" },
  dots: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss2,
    paddingHorizontal: size.ss6,
    borderRadius: 12,
    borderBottomLeftRadius: 0,
    backgroundColor: theme.colors.chalk,
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: theme.colors.evening,
    animationDuration: "750ms",
    animationTimingFunction: "linear",
    animationIterationCount: "infinite",
  },
  first: swell(0, 33.3),
  second: swell(33.3, 66.7),
  third: swell(66.7, 100),
});
