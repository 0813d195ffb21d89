import { call, put, select } from "typed-redux-saga";
import type { EditedAction } from "@/api/actions-service";
import * as service from "@/api/actions-service";
import { changeHeld, type Place } from "@/api/held";
import { NOT_FOUND } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { tellFailure } from "@/state/alerts/tell-failure";
import { updateHubOfflineBanner } from "@/state/devices/actions";
import { getIsHubOnline } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHubNode } from "@/state/hub/node-selectors";
import type { Operation } from "@/state/nodes/commit";
import { readNodeAgain } from "@/state/nodes/delivery";
import { start } from "@/state/operations";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { endAttempt, endAttemptError, getActions } from "./actions";
import * as actions from "./editor-actions";
import { repeatEdit } from "./merge";
import { getAction, getIsActionEnabled } from "./selectors";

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
  const homeId = getCurrentHomeId(getState());
  const wasOnline = getIsHubOnline(getState());
  const hub = getHubNode(getState());
  const reading = hub && dispatch(readNodeAgain(homeId, hub.id));
  await reading?.catch((error) => devConsole.error(TAGS.HUB, "readNode", error));
  // The user may have gone to another home, whose hub says nothing of this one.
  if (getCurrentHomeId(getState()) !== homeId) return wasOnline;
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

export const editSagas = [
  watchEvery(actions.attemptEditAction, attemptEditActionSaga),
  watchEvery(actions.toggleActionEnabled, toggleActionEnabledSaga),
];
