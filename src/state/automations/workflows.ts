import { call, put, select } from "typed-redux-saga";
import * as actionsService from "@/api/actions-service";
import { APIError, isTold, isUnanswered } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { tellFailure } from "@/state/alerts/tell-failure";
import { dashboardRemoveProducts, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDashboardItemPositionById } from "@/state/dashboard/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure, receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { watchEvery, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { getTemplates, receiveTemplates, receiveTemplatesError } from "./editor-actions";
import { getTemplatesETag, getTemplatesVersion } from "./editor-selectors";
import { getAction, isQuickAction } from "./selectors";

const NOT_MODIFIED = 304;
const NOT_FOUND = 404;
const isMissing = (error: Error) => error instanceof APIError && error.code === NOT_FOUND;

function* getActionsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(actionsService.getActions, homeId);
  if (error && !isMissing(error)) yield* put(receiveNodesFailure(error));
  else yield* put(receiveNodesSuccess({ actions: data ?? [], homeId }));
}

/** After a write of which nobody knows what has become, or one for what is gone, the home tells what it holds. */
export function* readAgainIfUnclear(error: Error) {
  if (isMissing(error) || (isUnanswered(error) && !isTold(error))) yield* put(actions.getActions());
}

function* getTemplatesSaga() {
  const version = yield* select(getTemplatesVersion);
  const [data, error, response] = yield* call(
    actionsService.getTemplates,
    version,
    yield* select(getTemplatesETag),
  );
  if (error instanceof APIError && error.code === NOT_MODIFIED) return;
  if (error && !isMissing(error)) {
    yield* put(receiveTemplatesError(error));
    return;
  }
  const etag = response?.headers.get("ETag") ?? undefined;
  yield* put(receiveTemplates({ templates: data ?? [], etag }));
}

/** For these products the app itself writes what the quick action does, so that it shows at once. */
const WRITTEN_BY_THE_APP = ["heating", "hotwater", "trvcontrol"];

function* triggerQuickActionSaga({ payload }: ReturnType<typeof actions.attemptTriggerQuickAction>) {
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

function* removeActionSaga({ payload: id }: ReturnType<typeof actions.attemptRemoveAction>) {
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* call(actionsService.removeAction, id, homeId);
  // One that somebody else has removed is as good.
  if (error && !isMissing(error)) {
    devConsole.error(TAGS.HUB, "removeAction", error);
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.endAttemptError(error));
    yield* put(actions.removeActionFromDeleteList(id));
    yield* readAgainIfUnclear(error);
    return;
  }
  const isPlaced = yield* select(getDashboardItemPositionById, { id });
  if (isPlaced && (yield* select(isQuickAction, { actionId: id }))) {
    yield* put(dashboardRemoveProducts({ ids: [id] }));
    yield* put(saveDashboardEdit());
  }
  yield* put(actions.endAttempt());
  yield* put(actions.removeActionFromDeleteList(id));
  yield* put(actions.removeActionFromList(id, homeId));
}

export const actionsSagas = [
  watchEvery(actions.getActions, getActionsSaga),
  watchLeading(getTemplates, getTemplatesSaga),
  watchEvery(actions.attemptTriggerQuickAction, triggerQuickActionSaga),
  watchEvery(actions.attemptRemoveAction, removeActionSaga),
];
