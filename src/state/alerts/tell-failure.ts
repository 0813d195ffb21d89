import { put } from "typed-redux-saga";
import { FORBIDDEN } from "@/api/platform-errors";
import { APIError, isTold, UnansweredError } from "@/api/request";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import { type AlertText, requestErrorAlert } from "./actions";

const generalTexts: readonly AlertText[] = Object.values(generic);

/** Whether the service or the hub refuses this account. */
export const isForbidden = (error: unknown) => error instanceof APIError && error.code === FORBIDDEN.status;

/**
 * What the user is told of a failure, unless nobody knows yet whether it is one. Whoever lacks the right to a change isn't asked
 * to try again.
 */
export function failureText<Text extends AlertText>(error: unknown, text: Text): Text | MessageDescriptor {
  if (error instanceof UnansweredError) return generic.NO_ANSWER_FROM_SERVICE;
  return isForbidden(error) && generalTexts.includes(text) ? generic.NOT_ALLOWED : text;
}

/** Tells the user that a request has failed, unless the request itself has already shown an alert. */
export function* tellFailure(error: Error, text: AlertText) {
  if (!isTold(error)) yield* put(requestErrorAlert(failureText(error, text)));
}
