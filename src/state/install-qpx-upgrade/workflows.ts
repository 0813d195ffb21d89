import { call, delay, put, race, select, take } from "typed-redux-saga";
import type { Action } from "@/api/actions-service";
import { MALFORMED_NODE_DESCRIPTOR } from "@/api/platform-errors";
import { deviceManagementEncoders, mordellNodeUpdate } from "@/nodes/encoders";
import { typeNames } from "@/nodes/profile";
import { resetReaders } from "@/nodes/readers";
import { requestErrorAlert } from "@/state/alerts/actions";
import { attemptEditAction } from "@/state/automations/editor-actions";
import {
  createDashboardQuickAction,
  dashboardAddProduct,
  dashboardRemoveProducts,
  saveDashboardEdit,
} from "@/state/dashboard/actions";
import { loadInstallOptions } from "@/state/devices/actions";
import { getDeviceById } from "@/state/devices/selectors";
import { searchThroughHub } from "@/state/install/hub-search";
import { stopAcquireDevices } from "@/state/install-devices/actions";
import { getPollInterval } from "@/state/install-devices/selectors";
import { change } from "@/state/nodes/change";
import { deleteDevice, getDevices, patchProduct } from "@/state/nodes/device-requests";
import { refreshNodes65 } from "@/state/nodes/nodes-api";
import { selectNodeById } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { getProducts } from "@/state/products/actions";
import { getProductError } from "@/state/products/selectors";
import { getIdFromParentByType } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { waitForNodes } from "@/state/waiting";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { upgradeMessages } from "./messages";
import { getUnfinishedUpgrade, takeSnapshot } from "./selectors";

/** What ends the upgrade has a page of its own. */
const TOLD_BY_PAGE = { isQuiet: true };

const SHORT_PAUSE = 500;
const READ_PAUSE = 5000;
/** For each thing that a receiver has to do. */
const PATIENCE = 120_000;

/** Deletes the old thermostat. One that is gone already is as good. */
function* deleteOldDevice(id: string) {
  if (yield* select(getDeviceById, { id })) {
    const [, error] = yield* deleteDevice(id, TOLD_BY_PAGE);
    if (error) {
      yield* getDevices();
      if (yield* select(getDeviceById, { id })) throw error;
    }
    yield* delay(SHORT_PAUSE);
  }
  yield* put(actions.qpxUpgradeStepDone("isDeleted"));
}

/** One that has left the home is being reset. */
function getIsReset(state: RootState, zone: string): boolean {
  const receiver = selectNodeById(state, zone);
  return !receiver || resetReaders.reset(receiver.featureAttributes) === true;
}

function* pollForBoilerModuleResetState(zone: string, expected: boolean) {
  while (true) {
    yield* getDevices();
    if ((yield* select(getIsReset, zone)) === expected) return true;
    yield* delay(READ_PAUSE);
  }
}

/** Gives up when it takes too long. */
function* inTime<Found>(wait: () => Generator<unknown, Found, unknown>) {
  const { found } = yield* race({ found: call(wait), isLate: delay(PATIENCE) });
  return found as Found | undefined;
}

/** A receiver forgets its old thermostat only when it is reset. It leaves the hub, and joins it again. */
function* resetBoilerModule({ zone, wasReset }: actions.Upgrade) {
  if (!wasReset) {
    const [, error] = yield* patchProduct({ reset: true }, "heating", zone, TOLD_BY_PAGE);
    if (error) throw error;
    yield* delay(SHORT_PAUSE);
    if (!(yield* inTime(() => pollForBoilerModuleResetState(zone, true)))) throw new Error("No reset");
    yield* put(actions.qpxUpgradeStepDone("wasReset"));
  }
  const { found } = yield* searchThroughHub({
    look: () => inTime(() => pollForBoilerModuleResetState(zone, false)),
  });
  if (!found) throw new Error("The receiver hasn't joined the hub again");
  yield* put(actions.qpxUpgradeStepDone("hasJoined"));
}

function* pollLinkedTUI(zone: string) {
  while (true) {
    const [devices] = yield* getDevices();
    const tui = devices?.find(({ id }) => id === zone)?.props.tui;
    if (tui) return tui;
    yield* delay(READ_PAUSE);
  }
}

/** The new products of the zone, once they can be read. */
function* findNewProducts(zone: string) {
  const interval = yield* select(getPollInterval);
  while (true) {
    yield* put(getProducts());
    yield* waitForNodes();
    const heatingId = yield* select(getIdFromParentByType, { parent: zone, type: typeNames.HEATING });
    if (heatingId) {
      const thermostatId = yield* inTime(() => pollLinkedTUI(zone));
      if (!thermostatId) throw new Error("No thermostat is linked to the receiver");
      const error = yield* select(getProductError, { id: heatingId });
      const hotWaterId = yield* select(getIdFromParentByType, { parent: zone, type: typeNames.HOT_WATER });
      if (error !== MALFORMED_NODE_DESCRIPTOR.code) return { heatingId, hotWaterId, thermostatId };
    }
    yield* delay(interval);
  }
}

/** A new product lies where the old one was, and follows the same week in the same mode. */
function* migrateProduct(old: actions.OldProduct, id: string, type: string) {
  if (old.id) yield* put(dashboardRemoveProducts({ ids: [old.id] }));
  yield* put(dashboardAddProduct(id, false, old.position));
  if (!old.schedule) return;
  const [, error] = yield* patchProduct({ schedule: old.schedule, mode: old.mode }, type, id);
  if (error) yield* put(requestErrorAlert(upgradeMessages.updateScheduleError));
}

function* keepName(ids: string[], name = "") {
  if (name === "") return;
  const updates = [deviceManagementEncoders.deviceName(name)];
  const items = ids.map((id) => mordellNodeUpdate(id, updates));
  const isKept = yield* run(change(() => items, { isTogether: true, isQuiet: true }));
  if (!isKept) yield* put(requestErrorAlert(upgradeMessages.updateNameError));
}

/** The home has forgotten what a quick action did with the old products. It is to do the same with the new ones. */
const withNewIds = ({ id, name, enabled, events }: Action, newIds: Map<string | undefined, string>) => ({
  id,
  name,
  enabled,
  entitlements: [] as [],
  events: events.map((event) => ({ ...event, id: newIds.get(event.id) || event.id })),
});

function* completeUpgradeSaga(upgrade: actions.Upgrade) {
  const { thermostatId: oldId, zone, zoneName, heating, hotWater, quickActions } = upgrade;
  const { heatingId, hotWaterId, thermostatId } = yield* findNewProducts(zone);
  yield* migrateProduct(heating, heatingId, typeNames.HEATING);
  if (hotWaterId && hotWater.id) yield* migrateProduct(hotWater, hotWaterId, typeNames.HOT_WATER);
  yield* keepName([zone, heatingId, thermostatId], zoneName);
  if (hotWaterId) yield* keepName([hotWaterId], hotWater.name);
  const newIds = new Map([
    [heating.id, heatingId],
    [hotWater.id, hotWaterId ?? ""],
    [oldId, thermostatId],
  ]);
  for (const action of quickActions) {
    yield* put(attemptEditAction(withNewIds(action, newIds)));
    yield* put(createDashboardQuickAction(action));
  }
  yield* put(saveDashboardEdit());
  yield* put(stopAcquireDevices());
  yield* put(loadInstallOptions());
  yield* put(refreshNodes65());
}

/** Each step is noted, so that another try goes on where the last one has ended. */
function* replaceThermostat(thermostatId?: string) {
  const unfinished = yield* select(getUnfinishedUpgrade);
  const upgrade = unfinished ?? (yield* select(takeSnapshot, thermostatId));
  if (!upgrade) throw new Error("There is no thermostat to replace");
  if (!unfinished) yield* put(actions.qpxUpgradeBegun(upgrade));
  if (!upgrade.isDeleted) yield* deleteOldDevice(upgrade.thermostatId);
  if (!upgrade.hasJoined) yield* resetBoilerModule(upgrade);
  yield* completeUpgradeSaga(upgrade);
  yield* put(actions.qpxUpgradeComplete());
}

export function* qpxUpgradeStartSaga({ payload }: ReturnType<typeof actions.qpxUpgradeStart>) {
  const { resolve, reject, thermostatId } = payload;
  try {
    const { isCancelled } = yield* race({
      isDone: call(replaceThermostat, thermostatId),
      isCancelled: take(actions.qpxUpgradeCancel.type),
    });
    if (!isCancelled) resolve();
  } catch (error) {
    reject(error);
  }
}

export const qpxUpgradeSagas = [watchLatest(actions.qpxUpgradeStart, qpxUpgradeStartSaga)];
