import { call, delay, put, race, select, take } from "typed-redux-saga";
import { typeNames } from "@/nodes/profile";
import { deviceManagementReaders } from "@/nodes/readers";
import type { DeviceItem } from "@/nodes/types";
import { alertTypes } from "@/state/alerts/actions";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getHub } from "@/state/devices/selectors";
import { initialisedStatusValues } from "@/state/heating-control/constants";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import { inWholeSeconds, searchThroughHub, toReadFailure, toSearchFailure } from "@/state/install/hub-search";
import { getIntervalAt } from "@/state/install-devices/selectors";
import { getDevices } from "@/state/nodes/device-requests";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { installZonesMessages } from "./messages";
import { getErrors, getZones } from "./selectors";

const { NOT_INITIALISED, INITIALISING, FAILED_TO_INITIALISE } = initialisedStatusValues;
const UNREADY: (string | undefined)[] = [NOT_INITIALISED, INITIALISING];

/** What keeps the new devices from becoming a zone, if anything does. */
function findProblem(state: RootState, devices: readonly DeviceItem[]) {
  const hasFailed = ({ id }: DeviceItem) => getStatus(state, id) === FAILED_TO_INITIALISE;
  if (devices.some(hasFailed)) return actions.setReceiverLimit();
  // The home may have been like that before. What has just joined hasn't told its model and version yet.
  const isJudged = devices.length > 0 && !devices.some(({ id }) => UNREADY.includes(getStatus(state, id)));
  const status = isJudged ? getHub(state)?.props.pmz : undefined;
  if (status === "PMZ_WRONG_PRODUCT") return actions.setWrongProduct();
  return status === "PMZ_FIRMWARE" ? actions.setFirmwareUpdate() : undefined;
}

const getStatus = (state: RootState, id: string) =>
  deviceManagementReaders.initialisedStatus(selectNodeById(state, id)?.featureAttributes);

/** The new zones, once all new receivers are ready. */
function findZones(state: RootState, devices: readonly DeviceItem[]): actions.Zone[] {
  const receivers = devices.filter(({ type }) => type === typeNames.BOILER_MODULE);
  const zones = receivers.map(({ id, state: { zoneName, name = "" } }) => ({
    id,
    name: String(zoneName || name),
    productId: getProductIdFromZoneId(state, { id }),
  }));
  const isReady = ({ id, productId }: actions.Zone) => productId && !UNREADY.includes(getStatus(state, id));
  return zones.every(isReady) ? zones : [];
}

/** Goes on until there is a new zone, or something that keeps it from working. */
export function* pollZonesSaga(startTime: number) {
  const interval = yield* select(getIntervalAt, "installZones:hubPollInterval");
  const start = inWholeSeconds(startTime);
  while (true) {
    const [devices, error] = yield* getDevices(start);
    if (devices) {
      const problem = yield* select(findProblem, devices);
      if (problem) {
        yield* put(problem);
        return "PROBLEM";
      }
      const zones = yield* select(findZones, devices);
      if (zones.length > 0) {
        yield* put(actions.installZones(zones));
        return "ZONES";
      }
      // Only what fails again and again ends the search.
      if ((yield* select(getErrors)).length > 0) yield* put(actions.installZones([]));
    } else yield* put(actions.installZonesError(error, toReadFailure(error)));
    yield* delay(interval);
  }
}

function* lookForZones(startTime: number) {
  const { outcome } = yield* race({
    outcome: call(pollZonesSaga, startTime),
    isEnded: take(actions.unloadInstallZones.type),
  });
  return outcome as actions.SearchOutcome | undefined;
}

/** Puts the first new zone on the dashboard, with its hot water. */
export function* completeInstallZones() {
  const [zone] = yield* select(getZones);
  if (zone) yield* placeNewProducts(productsOf(zone.id));
}

export function* loadInstallZonesSaga({ payload }: ReturnType<typeof actions.loadInstallZones>) {
  const { resolve, reject, startTime } = payload;
  try {
    yield* put(actions.installZones([]));
    const refused = (error: unknown) =>
      actions.installZonesError(
        error instanceof Error ? error : new Error("The hub doesn't search"),
        toSearchFailure(error),
      );
    const { isOpened, refusal, found } = yield* searchThroughHub({
      look: () => lookForZones(startTime),
      refused,
      cannotEnd: { text: installZonesMessages.endHubDiscoveryFail, type: alertTypes.WARNING },
    });
    if (!isOpened) yield* put(refused(refusal));
    yield* completeInstallZones();
    resolve(found ?? "OUT_OF_REACH");
  } catch (error) {
    reject(error);
  }
}

export const installZonesSagas = [watchLatest(actions.loadInstallZones, loadInstallZonesSaga)];
