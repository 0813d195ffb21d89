import { expect, it } from "vitest";
import { Secret } from "@/log/secret";
import { type KeyValueStore, openSealedKeyValueStore } from "@/phone/key-value-store";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { StorageInstanceId } from "@/storage/persistence-manager";
import { forgetPin, setPin } from "./actions";
import { openPinLockModalSaga } from "./lock-workflows";
import { getCanLock, getIsPinLockModalOpen, getPin } from "./selectors";
import { pinStorage } from "./storage";
import {
  endLockOnLoginSaga,
  pinLockSagas,
  pinSagas,
  setPinLockStateOnLoginSaga,
  setPinSaga,
} from "./workflows";

/** A launch into the session of a user, who finds what the phone has kept. */
async function launch() {
  const store = createTestStore();
  store.platform.readAccount.mockImplementation(async () => Response.json({ user: { id: "1" } }));
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "1", username: "olivia" } } }));
  store.dispatch(rehydrationCompletedWhenLoggedIn());
  await store.runWorkflow(openPinLockModalSaga);
  return store;
}

it("asks for a forgotten PIN until the user has signed in again", async () => {
  pinStorage("olivia").set("pin", new Secret("2580"));
  pinStorage("olivia").set("pinLockEnabled", true);
  const { runWorkflow, dispatch } = await launch();
  await runWorkflow(startWatcherLists, [pinLockSagas]);
  dispatch(forgetPin());
  // The app may be closed before the session has ended.
  const next = await launch();
  expect(getIsPinLockModalOpen(next.getState())).toBe(true);
  await next.runWorkflow(endLockOnLoginSaga);
  expect(pinStorage("olivia").get("pin")).toBe("");

  // The account still has the forgotten PIN. It must not lock the app again.
  next.dispatch(
    receiveNodesSuccess({ userData: { user: { id: "1", username: "olivia", pin: new Secret("2580") } } }),
  );
  await next.runWorkflow(setPinLockStateOnLoginSaga);
  expect(getPin(next.getState())).toBe("2580");
  expect(getCanLock(next.getState())).toBe(false);
  await next.runWorkflow(setPinSaga, setPin({ pin: "1470", confirm: "1470" }));
  expect(getCanLock(next.getState())).toBe(true);
  expect(getCanLock((await launch()).getState())).toBe(true);
});

it("knows the PIN after a launch with the lock off, so that the lock can be switched on again", async () => {
  pinStorage("olivia").set("pin", new Secret("2580"));
  const { getState } = await launch();
  expect(getIsPinLockModalOpen(getState())).toBe(false);
  expect(getPin(getState())).toBe("2580");
});

it("has the lock on the disk before it says so", async () => {
  const store = await launch();
  await store.runWorkflow(startWatcherLists, [pinSagas]);
  const onDisk = new Promise<KeyValueStore>((resolve) => {
    store.subscribe(() => {
      if (getPin(store.getState()) === "3691")
        resolve(openSealedKeyValueStore(StorageInstanceId.AUTH, () => {}));
    });
  });
  store.dispatch(setPin({ pin: "3691", confirm: "3691", isLocking: true }));
  const stored = await onDisk;
  expect(["pin", "pinLockEnabled"].map((name) => stored.getString(`olivia-${name}`))).toEqual([
    "3691",
    "true",
  ]);
});
