/*
 * Draws one chat item and decides when its pieces come. The way it enters is chosen once and
 * turned into delays in steps: header first, then the texts, then hint, progress and answers
 * together. Without steps the delays are undefined and the pieces stand there at once. The
 * children do the waiting, while the cell adds announcements for screen readers. A press goes up
 * through onAnswer, and once the item holds an answer, the options give way to the chosen one.
 */
import { type Ref, useContext, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { AccessibilityContext } from "@/components/accessibility/announcements";
import { phoneProfile } from "@/phone/profile";
import type { ChatAnswer, ChatItem, ChatText } from "@/state/troubleshooting/chat-items";
import { size } from "@/theme/theme";
import { AnswerOptions, ChosenAnswer } from "./answers";
import { QuestionLoader, TextHeaderQuestion, TextQuestion } from "./bubbles";
import { ChatHint } from "./chat-hint";
import { useHasCome } from "./entrance";
import { ProgressBar } from "./progress-bubble";

/** How an item comes: at once and without a word, at once and announced, or piece by piece. */
type Entrance = "KNOWN" | "AT_ONCE" | "IN_STEPS";

function chooseEntrance({ isKnown = false, answer }: ChatItem): Entrance {
  if (isKnown || answer !== undefined) return "KNOWN";
  const { isScreenReaderOn, isMotionReduced } = phoneProfile.get();
  return isScreenReaderOn || isMotionReduced ? "AT_ONCE" : "IN_STEPS";
}

/** Has a screen reader say something once its turn has come. Without a text it is silent. */
function useAnnouncement(text: SpokenText, animationDelay = 0): void {
  const { announceForAccessibility } = useContext(AccessibilityContext);
  const hasCome = useHasCome(animationDelay);
  // Reads the text of the latest render without being a reason for the effect to run. The cell
  // builds its list of texts anew on each render, and as a dependency that list would be announced
  // again and again.
  const announce = useEffectEvent(() => {
    if (text) announceForAccessibility(text);
  });
  useEffect(() => {
    if (hasCome) announce();
  }, [hasCome]);
}

interface NextTextProps {
  text: ChatText;
  animationDelay?: number;
  isDisabled: boolean;
  hasTitle: boolean;
}

/** A text, before which the app seems to type. */
function NextText(props: NextTextProps) {
  const { text, animationDelay } = props;
  const hasCome = useHasCome(animationDelay ?? 0);
  // Without a delay the item was known or came at once. In the second case the cell announces it
  // as a whole, so a text that spoke here would be heard twice.
  useAnnouncement(animationDelay === undefined ? "" : text, animationDelay);
  // The dots take the step before the text. With a delay of 2 they come at 2000 ms and the text
  // replaces them at 4000; with 0 there is no step before, and so no dots.
  if (!hasCome && animationDelay) return <QuestionLoader animationDelay={animationDelay - 1} />;
  // The wait is already over, so the text gets 0 and slides in right away.
  return <TextQuestion {...props} animationDelay={animationDelay === undefined ? undefined : 0} />;
}

/**
 * No text gives an empty list, so the hint and the answers then come one step after the header, or
 * at once without one.
 */
const listOf = (text: ChatItem["text"]): readonly ChatText[] =>
  text === undefined ? [] : ([text].flat() as readonly ChatText[]);

interface ChatCellProps {
  item: ChatItem;
  /** What is said and offered is dimmed. */
  isDisabled: boolean;
  /** Whether an answer counts. */
  isOpen: boolean;
  isSpinning: boolean;
  percentage?: number;
  /** Nothing has followed yet. A wait is over by then. */
  isNewest: boolean;
  onAnswer: (answer: ChatAnswer, index: number) => void;
  onRedo?: () => void;
  ref?: Ref<View>;
}

/** One item: its header, its texts, and then together its hint and what can be answered. */
export function ChatCell(props: ChatCellProps) {
  const { item, isDisabled, isOpen, isSpinning, percentage, isNewest, onAnswer, onRedo, ref } = props;
  const { headerText, tooltip, showProgress = false } = item;
  const texts = listOf(item.text);
  // Kept from the first render. Once answered, the item would count as known, and pieces that
  // still wait would lose their delays.
  const [entrance] = useState(() => chooseEntrance(item));
  const inStep = (step: number) => (entrance === "IN_STEPS" ? step : undefined);
  const first = headerText ? 1 : 0;
  // A header and two texts take the steps 0, 1 and 2, so the rest comes at step 3, after 6000 ms.
  const last = inStep(first + texts.length);
  const [hasAnswered, setHasAnswered] = useState(false);

  const hint = tooltip?.description;
  const all: SpokenText = [headerText, ...texts, hint];
  useAnnouncement(entrance === "AT_ONCE" ? all : "");
  useAnnouncement(entrance === "IN_STEPS" ? headerText : "");
  useAnnouncement(entrance === "IN_STEPS" ? hint : "", last);
  return (
    <View ref={ref} style={styles.cell}>
      {headerText && (
        <TextHeaderQuestion
          text={headerText}
          isDisabled={isDisabled}
          isStacked={entrance === "IN_STEPS"}
          animationDelay={inStep(0)}
        />
      )}
      {texts.map((text, place) => (
        <NextText
          // biome-ignore lint/suspicious/noArrayIndexKey: an item keeps its texts
          key={place}
          text={text}
          isDisabled={isDisabled}
          hasTitle={first > 0}
          animationDelay={inStep(first + place)}
        />
      ))}
      {tooltip && <ChatHint tooltip={tooltip} isDisabled={isDisabled} animationDelay={last} />}
      {showProgress && isNewest && <ProgressBar percentage={percentage} animationDelay={last} />}
      {item.answer === undefined ? (
        <AnswerOptions
          item={item}
          isDisabled={!isOpen}
          animationDelay={last}
          onPress={(answer, index) => {
            // Set only by a press in this cell, so an answer that was there from the start doesn't
            // ask for the focus.
            setHasAnswered(true);
            onAnswer(answer, index);
          }}
        />
      ) : (
        <ChosenAnswer
          item={item}
          isDisabled={isDisabled}
          isSpinning={isSpinning}
          takesFocus={hasAnswered}
          onRedo={onRedo}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cell: { gap: size.ss5 } });
