import type { Identity, JourneyAnswer, JourneyDocument, JourneyStep } from "@/api/troubleshooting";
import { type ChartState, escapeName } from "@/state/journeys/chart";
import type { ChatAnswer, ChatItem } from "./chat-items";

const FIRST_STEP = "step-1";
const keyOf = (id: Identity = "") => `step-${id}`;

/** What every step takes that can be answered. */
export const genericTransitions = {
  close: { actions: "close" },
  submit: { actions: ["submit", "close"] },
} as const;

const icons: Partial<Record<string, ChatAnswer["icon"]>> = {
  FEEDBACK_POSITIVE: "THUMB_UP",
  FEEDBACK_NEGATIVE: "THUMB_DOWN",
};
/** What the actions of answers stand for. Others have the name of what they do. */
const actions: Partial<Record<string, readonly string[]>> = {
  finish: ["submit", "close"],
  ignore: ["close"],
};

const eventOf = ({ step, action }: JourneyAnswer) => keyOf(step ?? action);

function decodeText({ text, question }: JourneyStep): ChatItem["text"] {
  if (!question) return text;
  return text ? [text, ...question] : question;
}

const decodeAnswer = (answer: JourneyAnswer): ChatAnswer => ({
  message: answer.answer,
  transition: eventOf(answer),
  trackingActionId: answer.trackingId,
  icon: icons[answer.action ?? ""],
});

function decodeStep<Context>(step: JourneyStep, isKnown: (key: string) => boolean): ChartState<Context> {
  const { id, tooltip, next } = step;
  const meta: ChatItem = {
    id,
    text: decodeText(step),
    tooltip: tooltip ? { description: tooltip } : undefined,
    answers: next?.map(decodeAnswer),
  };
  if (!next) return { meta };
  const transitions = next.map((answer) => {
    const target = keyOf(answer.step);
    const leadsOn = answer.step !== undefined && isKnown(target);
    const { action } = answer;
    return [
      eventOf(answer),
      {
        // An answer that leads nowhere must not cost the whole journey.
        target: leadsOn ? escapeName(target) : undefined,
        actions: action === undefined ? undefined : (actions[action] ?? action),
      },
    ];
  });
  return { meta, on: { ...genericTransitions, ...Object.fromEntries(transitions) } };
}

/** Makes states of a journey's steps. Those of the screen that shows it stand in for what the journey lacks. */
export function decodeState<Context>(
  { steps }: JourneyDocument,
  extraStates: Readonly<Record<string, ChartState<Context>>> = {},
): { initial: string; states: Record<string, ChartState<Context>> } {
  const keys = new Set([...Object.keys(extraStates), ...steps.map(({ id }) => keyOf(id))]);
  const decoded = steps.map((step) => [keyOf(step.id), decodeStep<Context>(step, (key) => keys.has(key))]);
  return { initial: FIRST_STEP, states: { ...extraStates, ...Object.fromEntries(decoded) } };
}
