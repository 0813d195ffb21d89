import type { Task } from "redux-saga";
import { actionChannel, fork, join, put, take } from "typed-redux-saga";
import { searchThroughHub } from "@/state/install/hub-search";
import { getDevices } from "@/state/nodes/device-requests";
import { type Watcher, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";

// What a journey about offline devices asks of the home.

function* readDevicesSaga({ payload }: ReturnType<typeof actions.readDevices>) {
  const [devices, error] = yield* getDevices();
  if (devices) payload.resolve({ devices });
  else payload.reject(error);
}

type PairingRequest = ReturnType<typeof actions.putHubInPairing>;

/** Holds the hub open until a journey no longer wants it. */
function* holdHubOpen({ payload }: PairingRequest, isWanted: () => boolean) {
  const { isOpened } = yield* searchThroughHub({
    *look() {
      payload.resolve();
      // The journey may have ended while the hub was being opened.
      if (isWanted()) yield* take(actions.closeHub.type);
    },
    refused: () => actions.closeHub(),
  });
  if (!isOpened) payload.reject(new Error("The hub doesn't search"));
}

/** One search at a time. Whoever ends it is answered once the hub is closed. */
function* watchPairing() {
  let search: Task | undefined;
  let isWanted = false;
  // What comes while the hub is being closed has its turn after that.
  const requests = yield* actionChannel(actions.putHubInPairing.type);
  while (true) {
    const request = (yield* take(requests)) as PairingRequest;
    const { discovery, resolve } = request.payload;
    isWanted = discovery;
    if (discovery) {
      if (search?.isRunning()) resolve();
      else search = yield* fork(holdHubOpen, request, () => isWanted);
      continue;
    }
    if (search?.isRunning()) {
      yield* put(actions.closeHub());
      yield* join(search);
    }
    resolve();
  }
}

export const offlineHubSagas: Watcher[] = [
  watchEvery(actions.readDevices, readDevicesSaga),
  Object.assign(watchPairing, { answers: [actions.putHubInPairing.type] }),
];
