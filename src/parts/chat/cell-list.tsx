import { type ReactNode, useRef, useState } from "react";
import { ScrollView, StyleSheet, type View } from "react-native";
import { useDispatch } from "react-redux";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import type { ChatAnswer, ChatItem } from "@/state/troubleshooting/chat-items";
import { css } from "@/theme/browser-styles";
import { size } from "@/theme/theme";
import { ChatCell } from "./chat-cell";

interface CellListProps {
  /** Oldest first. One without content shows nothing. */
  data: readonly (ChatItem | null)[];
  /** Stands over the first item. */
  renderHeader?: ReactNode;
  /** An answer was pressed. */
  send: (transition: string | undefined, index: number, answer: ChatAnswer) => void;
  /** The answer to that item is to be given anew. */
  back: (index: number) => void;
  isRedoAvailable?: boolean;
  /** The place of the newest item with an answer; -1 without any. */
  lastAnsweredItem: number;
  disableButtons?: boolean;
  /** How much of a wait is over, from 0 to 1. */
  percentage?: number;
  trackingScreenId?: string;
  trackingEventAttributes?: Record<string, unknown>;
}

const hasAnswer = (item: ChatItem | null | undefined) => item?.answer !== undefined;

/** A journey as a chat: what the app asks, and what the user answers. */
export default function CellListComponent(props: CellListProps) {
  const { data, renderHeader, send, back, isRedoAvailable = false, lastAnsweredItem } = props;
  const { disableButtons = false, percentage, trackingEventAttributes } = props;
  const { trackingScreenId = "troubleshooting" } = props;
  const dispatch = useDispatch();
  const list = useRef<ScrollView>(null);
  const newest = useRef<View>(null);
  /** The answer that something has to come of, and for which item it was given. */
  const [answered, setAnswered] = useState<{ transition?: string; index: number }>();

  const isOpen = (item: ChatItem, index: number) =>
    index === data.length - 1 && !hasAnswer(item) && (!disableButtons || item.alwaysEnabled === true);

  const answerItem = (item: ChatItem, place: number) => (answer: ChatAnswer, index: number) => {
    if (!isOpen(item, place)) return;
    const { transition, trackingActionId } = answer;
    if (answer.displaySpinnerUponTap) setAnswered({ transition, index: place });
    send(transition, index, answer);
    if (trackingActionId) dispatch(trackAction(trackingScreenId, trackingActionId, trackingEventAttributes));
  };

  function getRedo({ answers = [], showRedoButton = false }: ChatItem, index: number) {
    const isOffered = showRedoButton || (!disableButtons && isRedoAvailable && answers.length > 1);
    if (index !== lastAnsweredItem || !isOffered) return undefined;
    return () => {
      setAnswered(undefined);
      back(index);
    };
  }

  /** Whoever gets an item at once begins to read at its top. */
  const showNews = () => {
    const { isScreenReaderOn, isMotionReduced } = phoneProfile.get();
    const top = (newest.current as unknown as HTMLElement | null)?.offsetTop ?? 0;
    if (isScreenReaderOn || isMotionReduced) list.current?.scrollTo({ y: top, animated: false });
    else list.current?.scrollToEnd({ animated: true });
  };
  const padding = phoneProfile.get().isTablet ? size.ss9 : size.ss6;
  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator={false}
      onContentSizeChange={showNews}
      contentContainerStyle={[styles.content, { paddingHorizontal: padding }]}
    >
      {renderHeader}
      {data.map(
        (item, index) =>
          item && (
            <ChatCell
              // biome-ignore lint/suspicious/noArrayIndexKey: items keep their places
              key={index}
              ref={index === data.length - 1 ? newest : undefined}
              item={item}
              isDisabled={disableButtons && !item.alwaysEnabled}
              isOpen={isOpen(item, index)}
              isSpinning={
                answered?.index === index &&
                index === data.length - 1 &&
                item.answers?.[item.answer ?? -1]?.transition === answered.transition
              }
              percentage={percentage}
              isNewest={index === data.length - 1}
              onAnswer={answerItem(item, index)}
              onRedo={getRedo(item, index)}
            />
          ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // What slides in from below must not make the list longer.
  content: { flexGrow: 1, gap: size.ss7, paddingVertical: size.ss6, ...css({ overflow: "clip" }) },
});
