import { beforeEach, expect, it } from "vitest";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { PersistenceManager } from "@/storage/persistence-manager";
import { forgetPin } from "./actions";
import { openPinLockModalSaga } from "./lock-workflows";
import { getIsPinLockModalOpen, getPin } from "./selectors";
import { pinStorage } from "./storage";
import { endLockOnLoginSaga, pinLockSagas } from "./workflows";

beforeEach(() => PersistenceManager.open());

/** A launch into the session of a user, who finds what the phone has kept. */
async function launch() {
  const store = createTestStore();
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "1", username: "olivia" } } }));
  store.dispatch(rehydrationCompletedWhenLoggedIn());
  await store.runWorkflow(openPinLockModalSaga);
  return store;
}

it("asks for a forgotten PIN until the user has signed in again", async () => {
  pinStorage("olivia").set("pin", "2580");
  pinStorage("olivia").set("pinLockEnabled", true);
  const { runWorkflow, dispatch } = await launch();
  await runWorkflow(startWatcherLists, [pinLockSagas]);
  dispatch(forgetPin());
  // The app may be closed before the session has ended.
  const next = await launch();
  expect(getIsPinLockModalOpen(next.getState())).toBe(true);
  await next.runWorkflow(endLockOnLoginSaga);
  expect(pinStorage("olivia").get("pin")).toBe("");
});

it("knows the PIN after a launch with the lock off, so that the lock can be switched on again", async () => {
  pinStorage("olivia").set("pin", "2580");
  const { getState } = await launch();
  expect(getIsPinLockModalOpen(getState())).toBe(false);
  expect(getPin(getState())).toBe("2580");
});
