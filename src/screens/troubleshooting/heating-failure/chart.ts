import type { HeatingEvent } from "@/api/mordell-requests";
import type { JourneyDocument } from "@/api/troubleshooting";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { Chart, ChartState, Effect, JourneyContext } from "@/state/journeys/chart";
import { type AnsweredStep, submitAnswers } from "@/state/troubleshooting/actions";
import type { ChatItem, ChatList, ChatText } from "@/state/troubleshooting/chat-items";
import { decodeState, genericTransitions } from "@/state/troubleshooting/decode-journey";
import { formatMessage } from "@/texts/format-message";
import { actions, states } from "./constants";

export interface HeatingContext extends JourneyContext {
  /** Of the zone's heating. */
  deviceId: string;
  /** The failure that the journey is about. */
  event: HeatingEvent;
}

const builtInStates: Record<string, ChartState<HeatingContext>> = {
  [states.CALL_ENGINEER_QK]: { on: genericTransitions },
  [states.CALL_ENGINEER]: { always: states.FIXWELL_PROS_BOOKING },
  [states.FIXWELL_PROS_BOOKING]: { on: genericTransitions },
};

const textOf = (text: ChatText) => (typeof text === "string" ? text : formatMessage(text));
const joinLines = (text: ChatItem["text"] = "") =>
  ([text].flat() as readonly ChatText[]).map(textOf).join("\n");

/** The answers of a chat. A step that was answered twice counts with its later answer. */
export function transformAnswers(chatList: ChatList): AnsweredStep[] {
  const byId = new Map<ChatItem["id"], AnsweredStep>();
  for (const { id, text, answers, timestamp, answer } of chatList) {
    if (id === undefined) continue;
    const next = answers?.map((option) => ({ ...option, answer: textOf(option.message) }));
    byId.set(id, { id, text: joinLines(text), next, timestamp, answer });
  }
  return [...byId.values()];
}

/** Leaves the journey. A step without answers takes no event for that. */
export const closeJourney = () => void corvelNavigate.dismissAllModals();

export const machineActions: Record<string, Effect<HeatingContext>> = {
  [actions.CLOSE]: closeJourney,
  [actions.SUBMIT]: ({ dispatch, deviceId, event }, { answers = [] }) =>
    dispatch?.(
      submitAnswers({
        answers: transformAnswers(answers),
        deviceId,
        eventId: event.id,
        eventType: event.eventType,
        eventTime: event.time,
        // The journey closes by itself.
        callback: () => undefined,
      }),
    ),
};

/** The journey that the platform has defined, with the ends that are the app's. */
export const buildChart = (
  journey: JourneyDocument,
  context: Omit<HeatingContext, "dispatch">,
): Chart<HeatingContext> => ({
  id: "heating-failure",
  context: { dispatch: null, ...context },
  ...decodeState(journey, builtInStates),
});
