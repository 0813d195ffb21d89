import { put } from "typed-redux-saga";
import { isTold } from "@/api/request";
import { type AlertText, requestErrorAlert } from "./actions";

/** Tells the user that a request has failed, unless the request itself has already shown an alert. */
export function* tellFailure(error: Error, text: AlertText) {
  if (!isTold(error)) yield* put(requestErrorAlert(text));
}
