import { put } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { type AlertText, requestErrorAlert } from "./actions";

/** Tells the user of a request that has failed, unless they know already that there is no network. */
export function* tellFailure(error: Error, text: AlertText) {
  if (error instanceof APIError && error.alertRequested) return;
  yield* put(requestErrorAlert(text));
}
