/*
 * Turns the answered steps of a journey into the record that is saved for its event.
 * `transformResponses` builds the record and sends each step through `toQuestion`; both write
 * times with `toIso`. `toAnswersType` stands apart and gives the word for the journey's name. An
 * unknown event type throws nowhere: the name falls back to `HIGH_NODE`, the record's type to an
 * empty string.
 */
import type { AnsweredQuestion, AnswersRecord, Identity } from "@/api/troubleshooting";
import { FLOW_DETECTED, LEAK_DETECTED } from "@/state/event-logs/event-types";
import type { AnsweredStep } from "./actions";
import { heatingEventTypes, troubleshootingAnswersTypes, troubleshootingStepSubmitTypes } from "./constants";

// How a journey went, as the platform keeps it.

const kinds: Partial<Record<string, string>> = {
  [FLOW_DETECTED]: troubleshootingAnswersTypes.HIGH_NODE,
  [LEAK_DETECTED]: troubleshootingAnswersTypes.LOW_NODE,
  [heatingEventTypes.HEATING_FAILURE]: troubleshootingAnswersTypes.HEATING_FAILURE,
};
/** The word with which the name of a journey about such an event begins. */
export const toAnswersType = (eventType: string) => kinds[eventType] ?? troubleshootingAnswersTypes.HIGH_NODE;

/**
 * Heating failures have no entry here, so their records carry an empty `type`.
 */
const submitTypes: Partial<Record<string, string>> = {
  [FLOW_DETECTED]: troubleshootingStepSubmitTypes.LEAK_HIGH_USAGE,
  [LEAK_DETECTED]: troubleshootingStepSubmitTypes.LEAK_LOW_FLOW,
};

function toIso(time?: string | number): string | undefined {
  // Null must become NaN, since `new Date(null)` would be the start of 1970. The check below is
  // needed because `toISOString` throws on an invalid date.
  const date = new Date(time ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? undefined : date.toISOString();
}

/**
 * Typed text wins over a chosen answer, unless it is empty. With the answers "Yes" and "No" in
 * `next`, an `answer` of 1 gives "No"; the default of -1 finds nothing and leaves the text
 * undefined.
 */
const toQuestion = ({
  id,
  text,
  next,
  timestamp,
  answer = -1,
  userInput,
}: AnsweredStep): AnsweredQuestion => ({
  question_id: id,
  presented_at: toIso(timestamp),
  question_text: text,
  answer_text: userInput || next?.[answer]?.answer,
});

interface Responses {
  answers: readonly AnsweredStep[];
  eventType: string;
  eventId: string;
  eventTime: string | number;
  deviceId: string;
  version?: Identity;
  language?: string;
}

export const transformResponses = (responses: Responses): AnswersRecord => ({
  language: responses.language ?? "en_GB",
  version: responses.version,
  type: submitTypes[responses.eventType] ?? "",
  uuid: responses.deviceId,
  event_id: responses.eventId,
  event_time: toIso(responses.eventTime),
  questions: responses.answers.map(toQuestion),
});
