import { eventChannel } from "redux-saga";
import { call, put, select, take } from "typed-redux-saga";
import type { EditedAction } from "@/api/actions-service";
import * as service from "@/api/actions-service";
import { dataOf, sendOnce } from "@/api/held";
import { devConsole, TAGS } from "@/log/dev-console";
import { actionTypes } from "@/nodes/automations/kinds";
import { now } from "@/phone/clock";
import { onPageEnd } from "@/phone/page-end";
import { requestErrorAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getConfigJS, getIconLocaleSuffix } from "@/state/config/selectors";
import { updateHubOfflineBanner } from "@/state/devices/actions";
import { getHub } from "@/state/devices/selectors";
import { hasQPX1Thermostat } from "@/state/devices/zone-selectors";
import { watchHomeWrites } from "@/state/home-writes";
import { getStateOfHome } from "@/state/homes/feature-selectors";
import { getAPIHomeId, getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { getHubNode } from "@/state/hub/node-selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import { readNodeAgain } from "@/state/nodes/delivery";
import { run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { formatSchedule } from "@/state/schedules/events";
import { answering, watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { endAttempt, endAttemptError, getActions } from "./actions";
import * as actions from "./editor-actions";
import { getActionForm, getActionFormEdited, getActionFormSchedule } from "./editor-selectors";
import { formToEditAction, formToNewAction, initialiseFormFromAction, updateEventSchedule } from "./forms";
import { readAgainIfUnclear } from "./workflows";

export function* attemptCreateCorvelAction({
  payload: newAction,
  meta: { save },
}: ReturnType<typeof actions.attemptCreateAction>) {
  const homeId = yield* select(getAPIHomeId);
  const before = yield* select((state: RootState) => getStateOfHome(state, homeId).actions.items ?? []);
  const findNew = async () => {
    const held = await dataOf(service.getActions(homeId));
    return held.find(({ id, name }) => name === newAction.name && !before.some((other) => other.id === id));
  };
  const [data, error] = yield* call(() =>
    sendOnce<{ poll: string } | service.Action>(() => service.createCorvelAction(newAction, homeId), findNew),
  );
  if (error) {
    devConsole.error(TAGS.HUB, "createCorvelAction", error);
    yield* put(endAttemptError(error, { save }));
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  const created = (yield* select(getCurrentTime)) ?? now();
  const nextAction = actions.makeEndAttemptCreateAction({ newAction, created, homeId, save });
  yield* put(
    "poll" in data ? pollNodeExists({ id: data.poll, homeId, nextAction }) : nextAction({ nodeId: data.id }),
  );
}

/** The platform had accepted it, and may not have made it all the same, or have made two where the browser has asked twice. */
function* checkCreation({ payload }: ReturnType<typeof actions.endAttemptCreateAction>) {
  if (!(payload.outcome instanceof Error)) {
    yield* put(getActions());
    return;
  }
  devConsole.error(TAGS.HUB, "createCorvelAction", payload.outcome);
  yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
}

type Edit = ReturnType<typeof actions.attemptEditAction>;

const getWish = (state: RootState, id: string, homeId: string) =>
  getStateOfHome(state, homeId).actions.switched[id];

/** An edit waits for those before it. What it isn't about stays as they have left it; nothing if that is all. */
function getBody(state: RootState, { payload: body, meta }: Edit, homeId: string): EditedAction | undefined {
  const stored = getStateOfHome(state, homeId).actions.items?.find(({ id }) => id === body?.id);
  if (!body || !stored) return body;
  if (meta.isRename) return { ...body, enabled: stored.enabled, events: stored.events };
  if (!meta.isSwitch) return meta.save ? { ...body, enabled: stored.enabled } : body;
  const enabled = getWish(state, body.id, homeId) ?? stored.enabled;
  return enabled === stored.enabled
    ? undefined
    : { ...body, enabled, name: stored.name, events: stored.events };
}

/** A switch or a new name sends the whole automation. What others have changed of it since it was read must not be undone. */
function* readHeld(homeId: string) {
  const [held, error] = yield* call(service.getActions, homeId);
  if (held) yield* put(receiveNodesSuccess({ actions: held, homeId }));
  return error;
}

export function* attemptEditActionSaga(edit: Edit, homeId: string) {
  const { payload, meta } = edit;
  if (!payload) {
    yield* put(endAttemptError(new Error("Error: No action to be edited"), meta));
    return;
  }
  const readError = yield* call(readHeld, homeId);
  const body = yield* select(getBody, edit, homeId);
  const [, error] =
    readError || !body ? [null, readError] : yield* call(service.editAction, body, body.id, homeId);
  if (error) {
    devConsole.error(TAGS.HUB, "editAction", error);
    yield* put(endAttemptError(error, meta));
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* readAgainIfUnclear(error);
  } else {
    yield* put(endAttempt(meta));
    if (body) yield* put(actions.editAction(body, homeId));
  }
  if (!meta.isSwitch) return;
  // The user may want it otherwise by now. That is the next edit.
  const wanted = yield* select(getWish, payload.id, homeId);
  if (!body || wanted === body.enabled) yield* put(actions.toggleActionEnded(payload.id, homeId));
}

/** A hub that has gone can't tell it. Where the platform doesn't answer either, what is known holds. */
function* readHubAgain() {
  const hub = yield* select(getHubNode);
  if (!hub) return;
  const homeId = yield* select(getCurrentHomeId);
  try {
    yield* run(readNodeAgain(homeId, hub.id));
  } catch (error) {
    devConsole.error(TAGS.HUB, "readNode", error);
  }
}

/** The request that turns an automation's switch. */
function getSwitched(state: RootState, id: string) {
  const form = initialiseFormFromAction(state, { actionId: id });
  if (!getHub(state)?.props.online || !form) return undefined;
  const region = getIconLocaleSuffix(state);
  const isQPX1User = hasQPX1Thermostat(state);
  const switched = { ...form, enabled: !form.enabled };
  const body = formToEditAction({ actionId: id, form: switched, region, isQPX1User });
  return actions.attemptEditAction(body, { isSwitch: true });
}

/** Switches an automation on or off. Without the hub nothing is sent, and its banner says why. */
export function* toggleActionEnabledSaga({
  payload: { id },
}: ReturnType<typeof actions.toggleActionEnabled>) {
  yield* call(readHubAgain);
  yield* put(updateHubOfflineBanner());
  yield* put((yield* select(getSwitched, id)) ?? actions.toggleActionEnded(id));
}

/** In the last moment of the page there is no time to read first what a switch goes onto. */
function* sendSwitchesAtPageEnd() {
  const ends = yield* call(() => eventChannel<true>((emit) => onPageEnd(() => emit(true))));
  while (true) {
    yield* take(ends);
    const state = yield* select((all: RootState) => all);
    const homeId = getCurrentHomeId(state);
    for (const id of Object.keys(getStateOfHome(state, homeId).actions.switched)) {
      const edit = getSwitched(state, id);
      const body = edit && getBody(state, edit, homeId);
      if (body) void service.editAction(body, id, homeId);
    }
  }
}

/** The week of the condition "schedule": the chosen one, or that of the home. A new condition is always met. */
function getWeek(state: RootState) {
  const isNew = getActionForm(state)?.while.some(
    ({ type, isUntouched }) => type === actionTypes.SCHEDULE && !isUntouched,
  );
  const chosen = getActionFormSchedule(state);
  if (chosen || !isNew) return chosen;
  return formatSchedule("ACTION", getConfigJS(state, "actions:defaultSchedule") as typeof chosen);
}

export function* saveActionNameSaga({ payload, meta }: ReturnType<typeof actions.saveActionName>) {
  const stored = yield* select(getActionForm);
  const { save } = yield* select((state: RootState) => state.actionEditor.saving);
  // The store takes no name that is too short, and no second press.
  if (!stored || save !== meta.save) return;
  const region = yield* select(getIconLocaleSuffix);
  const isQPX1User = yield* select(hasQPX1Thermostat);
  const withWeek = updateEventSchedule(yield* select(getWeek));
  const form = { ...stored, name: payload.name };
  if (form.status === "new") {
    yield* put(actions.attemptCreateAction(withWeek(formToNewAction(region, isQPX1User)(form)), { save }));
    return;
  }
  const body = formToEditAction({ actionId: form.id ?? "", form, region, isQPX1User });
  const isRename = !(yield* select(getActionFormEdited));
  yield* put(
    actions.attemptEditAction({ ...withWeek(body), templateId: form.template.id }, { save, isRename }),
  );
}

export const actionEditorSagas = [
  watchEvery(actions.attemptCreateAction, attemptCreateCorvelAction),
  watchEvery(actions.endAttemptCreateAction, checkCreation),
  watchHomeWrites(actions.attemptEditAction, attemptEditActionSaga),
  watchEvery(actions.toggleActionEnabled, toggleActionEnabledSaga),
  watchEvery(actions.saveActionName, saveActionNameSaga),
  // Before the first switch there is nothing to send.
  answering([actions.toggleActionEnabled], sendSwitchesAtPageEnd),
];
