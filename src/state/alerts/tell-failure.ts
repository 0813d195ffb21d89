import { put } from "typed-redux-saga";
import { isTold } from "@/api/request";
import { type AlertText, requestErrorAlert } from "./actions";

/** Tells the user of a request that has failed, unless they know already. */
export function* tellFailure(error: Error, text: AlertText) {
  if (!isTold(error)) yield* put(requestErrorAlert(text));
}
