import { call, put, select } from "typed-redux-saga";
import type { ActionEvent } from "@/api/actions-service";
import * as actionsService from "@/api/actions-service";
import { answerOf, dataOf, removeHeld } from "@/api/held";
import { APIError, UnansweredError } from "@/api/request";
import { sendUntilKnown } from "@/api/until-known";
import { devConsole, TAGS } from "@/log/dev-console";
import { encodeStep } from "@/nodes/automations/steps";
import { tellFailure } from "@/state/alerts/tell-failure";
import { untilLeft } from "@/state/at-page-end";
import { dashboardRemoveProducts, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDashboardItemPositionById } from "@/state/dashboard/selectors";
import { getStateOfHome } from "@/state/homes/feature-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure, receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import type { Operation } from "@/state/nodes/commit";
import { isInForce } from "@/state/nodes/delivery";
import { selectAllNodes } from "@/state/nodes/selectors";
import { start } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { watchEvery, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { editSagas } from "./edit-workflows";
import { getTemplates, receiveTemplates, receiveTemplatesError } from "./editor-actions";
import { getTemplatesETag, getTemplatesVersion } from "./editor-selectors";
import { getAction, isQuickAction } from "./selectors";

const NOT_MODIFIED = 304;
const NOT_FOUND = 404;
const isMissing = (error: Error) => error instanceof APIError && error.code === NOT_FOUND;

const getItems = (state: RootState, homeId: string) => getStateOfHome(state, homeId).actions.items;

function* getActionsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const items = yield* select(getItems, homeId);
  const [data, error] = yield* call(actionsService.getActions, homeId);
  // What has been changed meanwhile may be newer than the answer.
  if (items !== (yield* select(getItems, homeId))) yield* put(actions.getActions());
  else if (error && !isMissing(error)) yield* put(receiveNodesFailure(error));
  else yield* put(receiveNodesSuccess({ actions: data ?? [], homeId }));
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

/** Whether the home is as the quick action wants it. Nobody can tell whether a message was sent. */
const findDone =
  (steps: readonly ActionEvent[]): Operation<true | undefined> =>
  async (dispatch, getState) => {
    const others = steps.filter(({ type }) => !WRITTEN_BY_THE_APP.includes(type));
    const nodes = selectAllNodes(getState());
    const updates = others.flatMap((step) => encodeStep(step, nodes));
    // What the app writes is still to come, and mustn't be left out for a message.
    const isSeen = updates.length > 0 || others.length < steps.length;
    if (!isSeen) throw new UnansweredError("Nothing of it can be seen");
    const areDone = await Promise.all(updates.map((update) => dispatch(isInForce(update))));
    return areDone.every(Boolean) || undefined;
  };

function* triggerQuickActionSaga({ payload }: ReturnType<typeof actions.attemptTriggerQuickAction>) {
  const outcome = { ...payload, homeId: yield* select(getCurrentHomeId) };
  const actionPayload = yield* select(getAction, payload);
  const steps = actionPayload?.events.filter(({ group }) => group === "then");
  const find = yield* start((dispatch) => () => dispatch(findDone(steps ?? [])));
  const send = () => dataOf(actionsService.triggerQuickAction(payload.actionId));
  const done = actions.triggerQuickAction({ ...outcome, actionPayload });
  const answer = answerOf(() => sendUntilKnown<unknown>(send, find, { isRepeatable: false }));
  // What the app itself writes mustn't be left out because the user leaves before the answer. Whoever has asked for it outside
  // of the app isn't in it, and hears how it has ended.
  const isLeft = !payload.isWidgetRequest && (yield* call(() => untilLeft(answer, "left"))) === "left";
  if (isLeft) yield* put(done);
  const [, error] = yield* call(() => answer);
  if (error) {
    devConsole.error(TAGS.HUB, "triggerQuickAction", error);
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.triggerQuickActionError(outcome));
    return;
  }
  // A second boost would end the first.
  if (!isLeft) yield* put(done);
  if (!steps?.every(({ type }) => WRITTEN_BY_THE_APP.includes(type))) yield* put(refreshNodes());
}

function* removeActionSaga({ payload: id }: ReturnType<typeof actions.attemptRemoveAction>) {
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* call(() => removeHeld(() => actionsService.removeAction(id, homeId)));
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
  yield* put(actions.removeActionFromList(id, homeId));
}

export const actionsSagas = [
  watchEvery(actions.getActions, getActionsSaga),
  watchLeading(getTemplates, getTemplatesSaga),
  watchEvery(actions.attemptTriggerQuickAction, triggerQuickActionSaga),
  watchEvery(actions.attemptRemoveAction, removeActionSaga),
  ...editSagas,
];
