import { put } from "typed-redux-saga";
import { isTold, UnansweredError } from "@/api/request";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import { type AlertText, requestErrorAlert } from "./actions";

/** What the user is told of a failure, unless nobody knows yet whether it is one. */
export const failureText = <Text extends AlertText>(error: Error, text: Text): Text | MessageDescriptor =>
  error instanceof UnansweredError ? generic.NO_ANSWER_FROM_SERVICE : text;

/** Tells the user that a request has failed, unless the request itself has already shown an alert. */
export function* tellFailure(error: Error, text: AlertText) {
  if (!isTold(error)) yield* put(requestErrorAlert(failureText(error, text)));
}
