import type { ChartState, Transitions } from "@/state/journeys/chart";
import type { ChatAnswer, ChatItem } from "@/state/troubleshooting/chat-items";

// A chat within a journey, for a device that shows no light.

type Ways<Context> = Record<string, Transitions<Context>>;

export const answer = (message: ChatAnswer["message"], transition: string) => ({ message, transition });

/** An answer is named after the turn to which it leads, unless its way is given. */
export function turn<Context>(item: ChatItem, ways: Ways<Context> = {}): ChartState<Context> {
  const named = (item.answers ?? []).map(({ transition = "" }) => [transition, transition]);
  return { meta: item, on: { ...Object.fromEntries(named), ...ways } };
}

/** What can't be mended ends with a call. */
export const chat = <Context>(
  turns: Record<string, ChartState<Context>>,
  on: Ways<Context>,
): ChartState<Context> => ({
  initial: "HELLO",
  states: { ...turns, CALL_US: { type: "final" } },
  on,
});
