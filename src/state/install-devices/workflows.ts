import { call, delay, put, race, select, take } from "typed-redux-saga";
import { isTold } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { deviceManagementEncoders, mordellNodeUpdate } from "@/nodes/encoders";
import { bulbTypes } from "@/nodes/vocabulary";
import { requestAlert } from "@/state/alerts/actions";
import { redirectToPostinstallGroups } from "@/state/dashboard/actions";
import { placeNewProducts, productsOf } from "@/state/dashboard/new-products";
import { getDeviceItems, getHubHasCapability } from "@/state/devices/selectors";
import { inWholeSeconds, searchThroughHub, toReadFailure, toSearchFailure } from "@/state/install/hub-search";
import { commit } from "@/state/nodes/commit";
import { getDevices } from "@/state/nodes/device-requests";
import { run } from "@/state/operations";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { POLL_ERRORS_WARNING_ALERT, START_HUB_DISCOVERY_FAIL_ALERT } from "./alerts";
import * as selectors from "./selectors";

function* pollForAcquiredDevices(startTime: number) {
  const warningPoint = yield* select(selectors.getPollErrorsBeforeWarning);
  const limit = yield* select(selectors.getPollErrorsBeforeStop);
  const interval = yield* select(selectors.getPollInterval);
  const start = inWholeSeconds(startTime);
  while (true) {
    const [devices, error] = yield* getDevices(start);
    if (devices) yield* put(actions.acquireDevices(devices));
    else {
      yield* put(actions.acquireDevicesError(error));
      const errors = yield* select(selectors.getAcquireDevicesErrors);
      if (errors >= limit) yield* put(actions.stopAcquireDevices(toReadFailure(error)));
      else if (errors >= warningPoint) yield* put(requestAlert(POLL_ERRORS_WARNING_ALERT));
    }
    yield* delay(interval);
  }
}

/** Collects what joins the hub, until the user has enough or it takes too long. */
function* lookForDevices(startTime: number) {
  // The user may have left before the hub had answered.
  if (yield* select(selectors.getFinishedAcquiring)) return;
  const { isLate } = yield* race({
    poll: call(pollForAcquiredDevices, startTime),
    isStopped: take([actions.finishedInstallDevices.type, actions.stopAcquireDevices.type]),
    isLate: delay(yield* select(selectors.getPollExpiry)),
  });
  if (isLate) yield* put(actions.acquireDevicesTimeout());
}

export function* acquireDevicesSaga({ payload }: ReturnType<typeof actions.startAcquireDevices>) {
  const refused = (error: unknown) => actions.stopAcquireDevices(toSearchFailure(error));
  const { isOpened, refusal } = yield* searchThroughHub({ look: () => lookForDevices(payload), refused });
  if (isOpened) return;
  if (!isTold(refusal)) yield* put(requestAlert(START_HUB_DISCOVERY_FAIL_ALERT));
  yield* put(refused(refusal));
}

export function* finishInstallDevicesSaga({ payload }: ReturnType<typeof actions.finishInstallDevices>) {
  const { devicesWithNames = [] } = payload;
  // The home refuses a blank name, which the user means as none.
  const named = devicesWithNames.filter(({ newName }) => newName.trim());
  const changes = named.map(({ device, newName }) =>
    mordellNodeUpdate(device.id, [deviceManagementEncoders.deviceName(newName)]),
  );
  const results = yield* run(commit(changes, { isTogether: true }));
  const failure = results.find(({ error }) => error);
  if (failure) {
    yield* put(actions.finishedInstallDevices(failure.error));
    // Anything else that is open by now is none of this.
    if (corvelNavigate.openModals.at(-1) === screenIds.installDevices) {
      yield* call(() => corvelNavigate.pushOrPopToRoute(screenIds.postAuth));
    }
    return;
  }
  const found = yield* select(selectors.getAcquiredDevices);
  yield* placeNewProducts(productsOf(...found.map(({ id }) => id)), { patience: 0 });

  const isBulb = ({ type }: { type: string }) => bulbTypes.includes(type);
  const bulbs = (yield* select(getDeviceItems)).filter(isBulb);
  const hasGroups = yield* select(getHubHasCapability, "PRODUCT_GROUP");
  if (hasGroups && found.some(isBulb) && bulbs.length > 1) yield* put(redirectToPostinstallGroups(true));
  yield* put(actions.finishedInstallDevices());
}

export const acquireDevicesSagas = [
  watchLatest(actions.startAcquireDevices, acquireDevicesSaga),
  watchEvery(actions.finishInstallDevices, finishInstallDevicesSaga),
];
