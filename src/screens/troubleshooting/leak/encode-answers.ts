/*
 * Turns the finished chat and the facts of the leak event into the record of answers for the
 * troubleshooting API. Each chat item becomes one question, numbered from 0 by its place.
 */
import type { AnsweredQuestion, AnswersRecord } from "@/api/troubleshooting";
import type { ChatItem, ChatList, ChatText } from "@/state/troubleshooting/chat-items";

/** In English, whatever the phone speaks. */
const englishOf = (text?: ChatItem["text"]) => {
  const [first] = [text].flat() as readonly (ChatText | undefined)[];
  // A message descriptor gives its default text, a plain string stands as it is, and a missing
  // text stays undefined. An unanswered item has the place -1, finds no option and so ends here
  // with undefined.
  return typeof first === "object" ? first.defaultMessage : first;
};

/** What was asked and answered, by its place in the chat. */
export const encodeQuestions = (answers: ChatList): AnsweredQuestion[] =>
  answers.map(({ text, timestamp, userDefined, answers: options, answer = -1 }, place) => ({
    question_id: place,
    question_text: englishOf(text),
    presented_at: timestamp,
    answer_text: userDefined || englishOf(options?.[answer]?.message),
  }));

interface LeakAnswers {
  answers: ChatList;
  deviceId: string;
  eventId: string;
  eventType: string;
  eventTime: string;
}

export const encodeAnswers = (journey: LeakAnswers): AnswersRecord => ({
  questions: encodeQuestions(journey.answers),
  language: "en_GB",
  version: "",
  type: journey.eventType,
  event_id: journey.eventId,
  event_time: journey.eventTime,
  uuid: journey.deviceId,
});
