import { call, put, select } from "typed-redux-saga";
import * as siri from "@/phone/siri-shortcuts";
import { requestAlert } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import * as automations from "@/state/automations/actions";
import { getAction } from "@/state/automations/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import * as actions from "./actions";
import { QUICKACTION_SCREEN_ID } from "./constants";

/** Runs the quick action whose phrase was said. */
function* onCILaunched({ payload: { id } }: ReturnType<typeof actions.siriShortcutCILaunched>) {
  const missingRight = yield* select(getMissingRight);
  if (missingRight) {
    yield* put(requestAlert({ text: missingRight }));
    yield* call(siri.endInteraction, id, false);
    return;
  }
  yield* put(automations.attemptTriggerQuickAction({ actionId: id, isWidgetRequest: true }));
}

type Outcome = ReturnType<typeof automations.triggerQuickAction | typeof automations.triggerQuickActionError>;

/** The voice assistant says how it went. A part of it can fail after the rest was done. */
export function* tellOutcome({ type, payload }: Outcome) {
  if (!payload.isWidgetRequest) return;
  yield* call(siri.endInteraction, payload.actionId, type === automations.triggerQuickAction.type);
}

/** Has the phone learn which quick actions its user runs in the app, so that it can propose them. */
export function* donateInteractionSaga({ payload }: ReturnType<typeof automations.triggerQuickAction>) {
  const action = yield* select(getAction, payload);
  if (!action || payload.isWidgetRequest) return;
  yield* call(siri.donateInteraction, { id: action.id, name: action.name });
  yield* put(actions.siriShortcutCIdonate());
}

function* editQuickActionShortcutCallback({
  payload: { status },
}: ReturnType<typeof actions.onEditQuickActionShortcutCallback>) {
  if (status === "cancelled") return;
  yield* put(trackAction(QUICKACTION_SCREEN_ID, status));
  yield* put(actions.quickActionWithVoiceShortcutUpdated());
}

/** A removed quick action takes its phrase along. */
export function* deletePhrase({ payload: id }: ReturnType<typeof automations.removeActionFromList>) {
  yield* call(siri.del, id);
  yield* put(actions.quickActionWithVoiceShortcutUpdated());
}

export const quickActionPhraseSagas = [
  watchEvery(actions.siriShortcutCILaunched, onCILaunched),
  watchInTurn<Outcome>([automations.triggerQuickAction, automations.triggerQuickActionError], tellOutcome),
  watchEvery(actions.onEditQuickActionShortcutCallback, editQuickActionShortcutCallback),
  watchEvery(automations.removeActionFromList, deletePhrase),
];
