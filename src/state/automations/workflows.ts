import { call, put, select } from "typed-redux-saga";
import * as actionsService from "@/api/actions-service";
import { APIError } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { tellFailure } from "@/state/alerts/tell-failure";
import { dashboardRemoveProducts, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDashboardItemPositionById } from "@/state/dashboard/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure, receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { getAction, isQuickAction } from "./selectors";

export function* getActionsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(actionsService.getActions, homeId);
  const hasNone = error instanceof APIError && error.code === 404;
  if (error && !hasNone) yield* put(receiveNodesFailure(error));
  else yield* put(receiveNodesSuccess({ actions: data ?? [], homeId }));
}

/** For these products the app itself writes what the quick action does, so that it shows at once. */
const WRITTEN_BY_THE_APP = ["heating", "hotwater", "trvcontrol"];

export function* triggerQuickActionSaga({ payload }: ReturnType<typeof actions.attemptTriggerQuickAction>) {
  const outcome = { ...payload, homeId: yield* select(getCurrentHomeId) };
  const actionPayload = yield* select(getAction, payload);
  const [, error] = yield* call(actionsService.triggerQuickAction, payload.actionId);
  if (error) {
    devConsole.error(TAGS.HUB, "triggerQuickAction", error);
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.triggerQuickActionError(outcome));
    return;
  }
  yield* put(actions.triggerQuickAction({ ...outcome, actionPayload }));
  const steps = actionPayload?.events.filter(({ group }) => group === "then");
  if (!steps?.every(({ type }) => WRITTEN_BY_THE_APP.includes(type))) yield* put(refreshNodes());
}

export function* removeActionSaga({ payload: id }: ReturnType<typeof actions.attemptRemoveAction>) {
  const [, error] = yield* call(actionsService.removeAction, id, yield* select(getCurrentHomeId));
  if (error) {
    devConsole.error(TAGS.HUB, "removeAction", error);
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.endAttemptError(error));
    yield* put(actions.removeActionFromDeleteList(id));
    return;
  }
  const isPlaced = yield* select(getDashboardItemPositionById, { id });
  if (isPlaced && (yield* select(isQuickAction, { actionId: id }))) {
    yield* put(dashboardRemoveProducts({ ids: [id] }));
    yield* put(saveDashboardEdit());
  }
  yield* put(actions.endAttempt());
  yield* put(actions.removeActionFromDeleteList(id));
  yield* put(actions.removeActionFromList(id));
}

export const actionsSagas = [
  watchEvery(actions.getActions, getActionsSaga),
  watchEvery(actions.attemptTriggerQuickAction, triggerQuickActionSaga),
  watchEvery(actions.attemptRemoveAction, removeActionSaga),
];
