import { call, put, select } from "typed-redux-saga";
import type { EditedAction } from "@/api/actions-service";
import * as service from "@/api/actions-service";
import { changeHeld, dataOf, type Place, sendOnce } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { actionTypes } from "@/nodes/automations/kinds";
import { now } from "@/phone/clock";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getConfigJS, getIconLocaleSuffix } from "@/state/config/selectors";
import { updateHubOfflineBanner } from "@/state/devices/actions";
import { getIsHubOnline } from "@/state/devices/selectors";
import { hasQPX1Thermostat } from "@/state/devices/zone-selectors";
import { getStateOfHome } from "@/state/homes/feature-selectors";
import { getAPIHomeId, getCurrentHomeId } from "@/state/homes/selectors";
import { getHubNode } from "@/state/hub/node-selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import { readNodeAgain } from "@/state/nodes/delivery";
import { start } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { formatSchedule } from "@/state/schedules/events";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { endAttempt, endAttemptError, getActions } from "./actions";
import * as actions from "./editor-actions";
import { getActionForm, getActionFormSchedule } from "./editor-selectors";
import { formToEditAction, formToNewAction, updateEventSchedule } from "./forms";
import { repeatEdit } from "./merge";
import { getAction, getIsActionEnabled } from "./selectors";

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
    sendOnce<{ poll: string } | service.Action>(
      () => service.createCorvelAction(newAction, homeId),
      findNew,
      { isCreation: true },
    ),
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

/** The platform had accepted it, and may have made none all the same, or two where the browser has asked twice. */
function* checkCreation({ payload: { outcome } }: ReturnType<typeof actions.endAttemptCreateAction>) {
  yield* put(getActions());
  if (!(outcome instanceof Error)) return;
  devConsole.error(TAGS.HUB, "createCorvelAction", outcome);
  yield* tellFailure(outcome, generic.UNEXPECTED_ERROR);
}

/** What the platform keeps of an automation. */
const automationAt = (
  homeId: string,
  { id, templateId }: EditedAction,
  known: service.Action | undefined,
): Place<service.Action> => ({
  name: `automation ${id}`,
  known,
  async read() {
    const [held, error] = await service.getActions(homeId);
    const found = held?.find((other) => other.id === id);
    if (found) return [found, null];
    return [null, error ?? new APIError({ code: NOT_FOUND.status }, "Somebody else has removed it")];
  },
  write({ name, enabled, events }) {
    const body = { id, name, enabled, events, entitlements: [] as [], ...(templateId && { templateId }) };
    return service.editAction(body, id, homeId);
  },
});

/** A hub that has gone can't be told. */
class HubAwayError extends Error {}

/** Reads the hub again. Where the platform doesn't answer, what is known holds. */
const findHub = (): Operation<boolean> => async (dispatch, getState) => {
  const hub = getHubNode(getState());
  const reading = hub && dispatch(readNodeAgain(getCurrentHomeId(getState()), hub.id));
  await reading?.catch((error) => devConsole.error(TAGS.HUB, "readNode", error));
  dispatch(updateHubOfflineBanner());
  return getIsHubOnline(getState());
};

/** Nothing is switched without the hub, and its banner says why. */
function* throughHub(place: Place<service.Action>) {
  const hub = yield* start(findHub());
  return {
    ...place,
    known: (yield* select(getIsHubOnline)) ? place.known : undefined,
    read: async () => ((await hub) ? place.read() : ([null, new HubAwayError()] as [null, Error])),
  };
}

export function* attemptEditActionSaga({
  payload: wanted,
  meta: { from, isSwitch, ...meta },
}: ReturnType<typeof actions.attemptEditAction>) {
  if (!wanted) {
    yield* put(endAttemptError(new Error("Error: No action to be edited"), meta));
    return;
  }
  const homeId = yield* select(getCurrentHomeId);
  const known = yield* select(getAction, { actionId: wanted.id });
  const platform = automationAt(homeId, wanted, known);
  const place = isSwitch ? yield* throughHub(platform) : platform;
  const { name, enabled, events } = wanted;
  const change = from
    ? repeatEdit(from, wanted)
    : (held: service.Action) => ({ ...held, name, enabled, events });
  const [held, error] = yield* call(() => changeHeld(place, change));
  yield* put(error ? endAttemptError(error, meta) : endAttempt(meta));
  if (held) yield* put(actions.editAction(held, homeId));
  if (isSwitch) yield* put(actions.toggleActionEnded(wanted.id, homeId));
  if (!error || error instanceof HubAwayError) return;
  devConsole.error(TAGS.HUB, "editAction", error);
  yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  // Somebody else may have removed it.
  if (!held) yield* put(getActions());
}

/** Switches an automation on or off, as it shows already. */
export function* toggleActionEnabledSaga({
  payload: { id },
}: ReturnType<typeof actions.toggleActionEnabled>) {
  const stored = yield* select(getAction, { actionId: id });
  const enabled = yield* select(getIsActionEnabled, { actionId: id });
  if (!stored) return;
  const { name, events } = stored;
  const from = { name, events, enabled: !enabled };
  const body = { id, name, events, enabled, entitlements: [] as [] };
  yield* put(actions.attemptEditAction(body, { from, isSwitch: true }));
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
  const wanted = { ...withWeek(body), templateId: form.template.id };
  yield* put(actions.attemptEditAction(wanted, { save, from: form.stored }));
}

export const actionEditorSagas = [
  watchEvery(actions.attemptCreateAction, attemptCreateCorvelAction),
  watchEvery(actions.endAttemptCreateAction, checkCreation),
  watchEvery(actions.attemptEditAction, attemptEditActionSaga),
  watchEvery(actions.toggleActionEnabled, toggleActionEnabledSaga),
  watchEvery(actions.saveActionName, saveActionNameSaga),
];
