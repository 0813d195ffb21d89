import { useRef, useState } from "react";
import type { Chart, Implementations, JourneyContext, Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import { useJourney } from "@/state/journeys/use-journey";
import {
  type ChatList,
  findLastAnswered,
  getMetadataFromMachineState,
  withAnswer,
  withItem,
} from "@/state/troubleshooting/chat-items";

interface Input<Context> {
  context?: Partial<Context>;
  implementations?: Implementations<Context>;
  /** Whether a step is shown on a page of its own, and so not in the chat. */
  hasOwnPage?: (state: JourneyState<Context>) => boolean;
}

/** What the chat of a journey shows, and how it hands an answer on. */
export interface Chat {
  data: ChatList;
  lastAnsweredItem: number;
  send: (transition: string | undefined, index: number) => void;
}

export interface ChatJourney<Context> {
  state: JourneyState<Context>;
  previous: JourneyState<Context> | undefined;
  send: Send;
  chat: Chat;
}

/** A journey within one component that shows its steps as a chat. It lasts as long as the component. */
export function useChatJourney<Context extends JourneyContext>(
  chart: Chart<Context>,
  input: Input<Context>,
): ChatJourney<Context> {
  const [data, setData] = useState<ChatList>([]);
  /** The same, right also between two drawings. */
  const said = useRef(data);
  const shown = useRef<string>(undefined);
  const say = (list: ChatList) => {
    said.current = list;
    setData(list);
  };

  const onStep = (next: JourneyState<Context>) => {
    const answers: ChatList | undefined = next.event?.answers;
    // An answer may stay on its step, which then asks again. Whatever else stays there says nothing new.
    const isNews = answers !== undefined || next.value !== shown.current;
    shown.current = next.value;
    const item = isNews && !input.hasOwnPage?.(next) && getMetadataFromMachineState(next);
    if (item) say(withItem(answers ?? said.current, item));
  };
  const { state, previous, send } = useJourney(chart, { ...input, onStep });

  const answer: Chat["send"] = (transition, index) => {
    say(withAnswer(said.current, index));
    if (transition) send(transition, { answers: said.current });
  };
  return { state, previous, send, chat: { data, lastAnsweredItem: findLastAnswered(data), send: answer } };
}
