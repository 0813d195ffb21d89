/*
 * Asks in a dialog whether to repeat a failed request, then runs the step that was chosen. The
 * channel turns the dialog's promise into a single true or false, which the saga takes before it
 * closes the channel.
 */
import { eventChannel } from "redux-saga";
import { call, take } from "typed-redux-saga";
import { showDialog } from "@/phone/dialogs";
import { messages } from "@/state/alerts/messages";
import { formatMessage } from "@/texts/format-message";

/** Asks whether to try again. The question goes with the channel. */
export const connectionErrorAlertChannel = () =>
  eventChannel<boolean>((emit) => {
    const asking = new AbortController();
    // "Try again" has to stay last, because only the last index, here 1, counts as yes.
    const buttons = [messages.cancel, messages.tryAgain].map((message) => formatMessage(message));
    const question = {
      title: formatMessage(messages.error),
      message: formatMessage(messages.please),
      buttons,
      signal: asking.signal,
    };
    showDialog(question).then((pressed) => {
      // Drops an answer that comes after the channel was closed.
      if (!asking.signal.aborted) emit(pressed === buttons.length - 1);
    });
    return () => asking.abort();
  });

type Step = () => unknown;

/** Tells of a failed request, and does what the user chooses. */
export function* handleConnectionError(retry: Step, cancel?: Step) {
  const choices = yield* call(connectionErrorAlertChannel);
  let isToRepeat = false;
  try {
    isToRepeat = yield* take(choices);
  } finally {
    // Also runs when the saga is cancelled while it waits; closing aborts the question's signal.
    choices.close();
  }
  // Without a `cancel` step, declining simply ends the saga.
  const next = isToRepeat ? retry : cancel;
  if (next) yield* call(next);
}
