import partition from "lodash/partition";
import { all, call, put, select } from "typed-redux-saga";
import type { ActionEvent } from "@/api/actions-service";
import { decimal, oneOf } from "@/api/shapes";
import { createEvent, log } from "@/log/log";
import { encodeState } from "@/nodes/encode";
import { deviceManagementEncoders, mordellNodeUpdate } from "@/nodes/encoders";
import { typeNames } from "@/nodes/profile";
import { type NodeUpdate, updateTypes } from "@/nodes/types";
import { now } from "@/phone/clock";
import { type AlertText, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import {
  BOOST_PREVIOUS_MODE,
  BOOST_PREVIOUS_TARGET,
  BOOST_START_TIME,
  buildKey,
} from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import {
  resetQuickActionStatus,
  type triggerQuickAction,
  triggerQuickActionError,
} from "@/state/automations/actions";
import { quickActionMessages } from "@/state/automations/quick-action-messages";
import { getActionOfAnyHome } from "@/state/automations/selectors";
import { getIsServedByChannel } from "@/state/channel/roads";
import { devicesRemoved, removingDevices } from "@/state/devices/actions";
import { getDeviceType } from "@/state/devices/field-selectors";
import {
  getHeatingTarget,
  getMode,
  getPreviousMode,
  getPreviousTarget,
} from "@/state/heating-control/readers";
import { getIsOnHoliday } from "@/state/holiday-mode/selectors";
import { nodesApi } from "@/state/nodes/nodes-api";
import { run, start } from "@/state/operations";
import {
  finishProductSaving,
  finishProductToggling,
  startProductSaving,
  startProductToggling,
} from "@/state/products/actions";
import {
  getActiveConsumers,
  getInGroups,
  getIsGroupForProduct,
  getIsStatusActive,
  getTypeForProduct,
} from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { commit, type Operation } from "./commit";
import { commitUpdates } from "./commit-together";
import { selectAllNodes, selectNodeById } from "./selectors";

/** Takes devices out of the home, and resolves to whether all have gone. */
export const deleteNodes =
  (ids: readonly string[], failure?: AlertText): Operation<boolean> =>
  async (dispatch) => {
    dispatch(removingDevices());
    const items = ids.map((id): NodeUpdate => ({ type: updateTypes.NODE_DELETE, payload: id }));
    const results = await dispatch(commit(items, { isTogether: true, failure }));
    const isFailed = results.some(({ error }) => error !== undefined);
    dispatch(devicesRemoved({ isFailed }));
    return !isFailed;
  };

export function* deleteDevices(ids: readonly string[]) {
  yield* run(deleteNodes(ids));
}

/** Gives nodes one name. */
export const renameNodes = (ids: readonly string[], name: string, failure?: AlertText) =>
  commit(
    ids.map((id) => mordellNodeUpdate(id, [deviceManagementEncoders.deviceName(name)])),
    { isTogether: true, failure },
  );

export function* renameDevice(id: string, name: string) {
  const nodes = yield* select(selectAllNodes);
  const type = yield* select(getDeviceType, { id });
  const items = yield* call(encodeState, id, type ?? "", { name }, nodes);
  if (items.length === 0) {
    yield* run(renameNodes([id], name));
    return;
  }
  const isOverChannel = yield* select(getIsServedByChannel, { id });
  const results = yield* call(commitUpdates, items);
  if (!results || !isOverChannel) return;
  // The platform keeps names of its own, and the hub doesn't pass a new one on.
  const updates = [deviceManagementEncoders.deviceName(name)];
  yield* start(nodesApi.endpoints.updateNodeOverHttp.initiate({ id, updates }, { track: false }));
}

/** Logs an error that nobody expects and tells the user, so that the workflow can go on. */
function* tellUnexpected(error: unknown, location: string) {
  log.event(createEvent(error, { location }));
  yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
}

/** Brings a product into a state. */
export function* updateNode(id: string, state: object) {
  yield* put(startProductSaving({ productId: id }));
  try {
    const type = yield* select(getTypeForProduct, { id });
    const nodes = yield* select(selectAllNodes);
    yield* call(commitUpdates, encodeState(id, type ?? "", state, nodes));
  } catch (error) {
    yield* tellUnexpected(error, "updateNode");
  } finally {
    yield* put(finishProductSaving({ productId: id }));
  }
}

function* switchTo(id: string, isOn: boolean) {
  const type = yield* select(getTypeForProduct, { id });
  const nodes = yield* select(selectAllNodes);
  yield* call(commitUpdates, encodeState(id, type ?? "", { status: isOn ? "ON" : "OFF" }, nodes));
}

/** Switches a light, a plug or a group. A group whose members are all off is told so, before one of them goes on. */
export function* toggleBulb(id: string) {
  yield* put(startProductToggling({ productId: id }));
  try {
    const isOn = yield* select(getIsStatusActive, { id });
    if (!(yield* select(getIsGroupForProduct, { id }))) {
      const groupIds = yield* select(getInGroups, { id });
      const active = yield* all(groupIds.map((groupId) => select(getActiveConsumers, { id: groupId })));
      const idle = groupIds.filter((_, place) => active[place]?.length === 0);
      yield* all(idle.map((groupId) => call(switchTo, groupId, false)));
    }
    yield* call(switchTo, id, !isOn);
  } catch (error) {
    yield* tellUnexpected(error, "toggleBulb");
  } finally {
    yield* put(finishProductToggling({ productId: id }));
  }
}

interface QuickSettings {
  mode?: string;
  target?: number;
  /** In seconds. */
  duration?: number;
}

/** What a boost can return to. */
const lastingMode = oneOf("MANUAL", "SCHEDULE", "OFF");

/** Does at once what a quick action does to heating or hot water. Answers whether the home has taken it. */
export function* updateHeatingHotWaterWithQuickAction(
  id: string,
  { mode, target, duration }: QuickSettings,
  type: string,
) {
  if (!(yield* select(selectNodeById, id))) return false;
  const currentMode = yield* select(getMode, id);
  const currentTarget = yield* select(getHeatingTarget, id);
  const isBoosting = currentMode === "BOOST";
  // A boost that meets another one ends it.
  const wanted =
    isBoosting && mode === "BOOST"
      ? {
          mode:
            lastingMode(yield* select(getAppSetting, buildKey(BOOST_PREVIOUS_MODE, id))) ??
            (yield* select(getPreviousMode, id)),
          target:
            decimal(yield* select(getAppSetting, buildKey(BOOST_PREVIOUS_TARGET, id))) ??
            (yield* select(getPreviousTarget, id)),
        }
      : { mode, target };
  const state = { ...wanted, ...(duration && { boost: duration / 60 }) };
  const items = encodeState(id, type, state, yield* select(selectAllNodes));
  if (!(yield* call(commitUpdates, items, { shouldInvalidateCache: false }))) return false;

  const settings = {
    [BOOST_START_TIME]: now(),
    // A boost that replaces a running one returns to what was before the first.
    ...(!isBoosting && { [BOOST_PREVIOUS_TARGET]: currentTarget, [BOOST_PREVIOUS_MODE]: currentMode }),
  };
  const known = Object.entries(settings).filter(([, value]) => value);
  yield* put(setAppSettings(Object.fromEntries(known.map(([key, value]) => [buildKey(key, id), value]))));
  return true;
}

const HEATING_TYPES: string[] = [typeNames.HEATING, typeNames.HOT_WATER, typeNames.TRV_CONTROL];

const isOfHeating = ({ group, type }: ActionEvent) => group === "then" && HEATING_TYPES.includes(type);

/**
 * The quick action counts as done before. If the home refuses a part of it, or is another than the app shows, it has
 * failed after all, as it has during a holiday, when nothing heats.
 */
export function* updateNodeWithQuickAction({ payload }: ReturnType<typeof triggerQuickAction>) {
  const steps = (yield* select(getActionOfAnyHome, payload))?.events.filter(isOfHeating) ?? [];
  const state = yield* select((present: RootState) => present);
  const [resting, others] = partition(steps, ({ id }) => getIsOnHoliday(state, id));
  const endsBoost = others.some(
    ({ id, settings }) => settings?.mode === "BOOST" && getMode(state, id) === "BOOST",
  );
  if (endsBoost) yield* put(resetQuickActionStatus(payload.actionId));
  const areTaken = yield* all(
    others.map(({ id, settings = {}, type }) =>
      call(updateHeatingHotWaterWithQuickAction, id, settings, type),
    ),
  );
  if (resting.length > 0 || areTaken.includes(false)) yield* put(triggerQuickActionError(payload));
  if (resting.length > 0) yield* put(requestErrorAlert(quickActionMessages.onHoliday));
  else if (endsBoost && !areTaken.includes(false))
    yield* put(requestAlert({ text: quickActionMessages.boostEnded }));
}
