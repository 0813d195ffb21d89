import { afterAll, expect, it, onTestFinished, vi } from "vitest";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { openSealedKeyValueStore } from "@/phone/key-value-store";
import { getAlertItems } from "@/state/alerts/selectors";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { setTokens } from "@/state/cognito-tokens/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import type { RootState } from "@/state/root-reducer";
import { startWatcherLists } from "@/state/workflow-runner";
import { StorageInstanceId } from "@/storage/persistence-manager";
import { generic } from "@/texts/feedback";
import {
  closePinLockModal,
  flipSwitch,
  forgetPin,
  setPin,
  setPinLockState,
  unlockApp,
  wrongPinEntered,
} from "./actions";
import { openPinLockModalSaga } from "./lock-workflows";
import { setPinSaga } from "./new-pin-workflows";
import {
  getCanLock,
  getIsPinLockEnabled,
  getIsPinLockExhausted,
  getIsPinLockModalOpen,
  getKnownPins,
  getPin,
} from "./selectors";
import { pinStorage } from "./storage";
import { endLockOnLoginSaga, pinLockSagas, pinSagas, setPinLockStateOnLoginSaga } from "./workflows";

const token = new Secret(`.${btoa(JSON.stringify({ sub: "olivia", email: "olivia@example.com" }))}.`);

/** The session of a user whose account wasn't read yet. */
function openSession() {
  const store = createTestStore();
  store.dispatch(setTokens({ token, accessToken: token, refreshToken: token }));
  store.dispatch(rehydrationCompletedWhenLoggedIn());
  return store;
}

/** A launch into the session of a user, who finds what the phone has kept. */
async function launch(id = "1", pin?: string, username = "Olivia77") {
  const store = openSession();
  store.platform.readAccount.mockImplementation(async () => Response.json({ user: { id } }));
  const user = { id, username, ...(pin && { pin: new Secret(pin) }) };
  store.dispatch(receiveNodesSuccess({ userData: { user } }));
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
  next.dispatch(closePinLockModal());
  await next.runWorkflow(endLockOnLoginSaga);
  expect(pinStorage("olivia").get("pin")).toBe("");

  // The account still has the forgotten PIN. It must not lock the app again.
  next.dispatch(receiveNodesSuccess({ userData: { user: { id: "1", pin: new Secret("2580") } } }));
  await next.runWorkflow(setPinLockStateOnLoginSaga);
  expect(getPin(next.getState())).toBe("2580");
  expect(getCanLock(next.getState())).toBe(false);
  await next.runWorkflow(setPinSaga, setPin({ pin: "1470", confirm: "1470" }));
  expect(getCanLock(next.getState())).toBe(true);
  expect(getCanLock((await launch()).getState())).toBe(true);
});

it.each(["Olivia77", "olivia77", "Olivia@Example.com"])(
  "has the lock that an earlier version has kept for %s, whatever the user is called since",
  async (name) => {
    pinStorage("olivia").clear();
    pinStorage(name).set("pin", new Secret("2580"));
    pinStorage(name).set("pinLockEnabled", true);
    expect(getIsPinLockModalOpen((await launch()).getState())).toBe(true);
    expect(pinStorage(name).get("pin")).toBe("");
    const { getState } = await launch("1", undefined, "new@example.com");
    expect(getIsPinLockModalOpen(getState())).toBe(true);
  },
);

it("ends a lock that was kept for a name which only the account tells", async () => {
  pinStorage("olivia").clear();
  for (const name of ["pinLockEnabled", "isForgotten"] as const) pinStorage("olivia77").set(name, true);
  pinStorage("olivia77").set("pin", new Secret("2580"));
  const { runWorkflow, dispatch, getState } = openSession();
  await runWorkflow(endLockOnLoginSaga);
  dispatch(receiveNodesSuccess({ userData: { user: { id: "1", username: "olivia77" } } }));
  await runWorkflow(setPinLockStateOnLoginSaga);
  await runWorkflow(openPinLockModalSaga);
  expect(getIsPinLockModalOpen(getState())).toBe(false);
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
  /** What the next launch would find at that moment. */
  const keptWhen = (isSoFar: (state: RootState) => boolean) =>
    new Promise<(string | undefined)[]>((resolve) => {
      const unsubscribe = store.subscribe(async () => {
        if (!isSoFar(store.getState())) return;
        unsubscribe();
        const disk = await openSealedKeyValueStore(StorageInstanceId.AUTH, () => {});
        resolve(["pin", "pinLockEnabled"].map((name) => disk.getString(`olivia-${name}`)));
      });
    });
  const locked = keptWhen(getIsPinLockEnabled);
  store.dispatch(setPin({ pin: "3691", confirm: "3691", isLocking: true }));
  expect(await locked).toEqual(["3691", "true"]);
  const unlocked = keptWhen((state) => !getIsPinLockEnabled(state));
  store.dispatch(flipSwitch(setPinLockState({ pinLockEnabled: false })));
  expect(await unlocked).toEqual(["3691", "false"]);
});

it("counts wrong entries together with those of another window that it hasn't heard of", async () => {
  const { dispatch, getState, runWorkflow } = await launch();
  await runWorkflow(startWatcherLists, [pinLockSagas]);
  const other = await openSealedKeyValueStore(StorageInstanceId.AUTH, () => {});
  other.set("olivia-wrongPinEntries", "4");
  await other.flush();
  dispatch(wrongPinEntered());
  await vi.waitFor(() => expect(getIsPinLockExhausted(getState())).toBe(true));
});

it("tells whoever has left the page meanwhile that the PIN stays as it was", async () => {
  const { platform, runWorkflow, getState } = await launch("2");
  const before = pinStorage("olivia").readAll();
  platform.answer.mockImplementation(async () => {
    vi.spyOn(corvelNavigate, "currentPage", "get").mockReturnValue("another one");
    return Response.json({}, { status: 400 });
  });
  await runWorkflow(setPinSaga, setPin({ pin: "1470", confirm: "1470" }));
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(["user.pin-not-changed"]);
  expect(pinStorage("olivia").readAll()).toEqual(before);
});

const OLD = "2580";
const NEW = "3691";

it("opens with either PIN while nobody can tell which one the account has, and says so", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const later = (check: () => void) =>
    vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(5000);
      check();
    });
  const storage = pinStorage("olivia");
  storage.clear();
  storage.set("pin", new Secret(OLD));
  const { platform, runWorkflow, getState } = await launch("3", OLD);
  const told = () => getAlertItems(getState()).map(({ text }) => text?.id);
  platform.answer.mockImplementation(async () => {
    platform.readAccount.mockImplementation(async () => Response.json({}, { status: 503 }));
    return Response.json({}, { status: 503 });
  });
  void runWorkflow(setPinSaga, setPin({ pin: NEW, confirm: NEW }));
  await later(() => expect(told()).toEqual([generic.NO_ANSWER_FROM_SERVICE.id]));
  expect(getKnownPins(getState())).toEqual([NEW, OLD]);

  platform.readAccount.mockImplementation(async () => Response.json({ user: { id: "3", pin: NEW } }));
  await later(() => expect(getKnownPins(getState())).toEqual([NEW]));
  expect(told()).toContain("user.pin-changed");
});

/** What nobody answers while the tests run. Sign-outs in other test files would wait for it. */
const unanswered: ((answer: Response) => void)[] = [];
afterAll(() => {
  for (const answer of unanswered) answer(Response.json({}, { status: 400 }));
});

const taken = { pins: [NEW], isLockOn: true, told: ["user.pin-changed"] };

it.each([
  { end: "it has reached the account", held: NEW, sent: [], ...taken },
  { end: "it hasn't", held: OLD, sent: [NEW], ...taken },
  { end: "the account has kept another one all along", atFirst: "9999", held: "9999", sent: [NEW], ...taken },
  { end: "another phone has changed it since", held: "1111", sent: [], ...taken },
  {
    end: "the account refuses it",
    held: OLD,
    refusal: 400,
    sent: [NEW],
    pins: [OLD],
    isLockOn: false,
    told: ["user.pin-not-changed"],
  },
  { end: "nobody can tell", sent: [], pins: [NEW, OLD], isLockOn: true, told: [] },
])("opens with either PIN after an end in the middle of a change, and then sees that $end", async (row) => {
  const storage = pinStorage("olivia");
  storage.clear();
  storage.set("pin", new Secret(OLD));
  const first = await launch(`before ${row.end}`, "atFirst" in row ? row.atFirst : undefined);
  const isSent = new Promise((resolve) => {
    // The app ends before the account has answered.
    first.platform.readAccount.mockImplementation(
      () => new Promise((answer) => resolve(unanswered.push(answer))),
    );
  });
  void first.runWorkflow(setPinSaga, setPin({ pin: NEW, confirm: NEW, isLocking: true }));
  await isSent;

  const next = await launch();
  const { getState, dispatch, platform } = next;
  platform.readAccount.mockImplementation(async () =>
    row.held ? Response.json({ user: { id: "1", pin: row.held } }) : Response.json({}, { status: 503 }),
  );
  const sent: unknown[] = [];
  platform.answer.mockImplementation(async (request, body) => {
    if (request.includes("set-pin")) sent.push((body as { pin: string }).pin);
    return Response.json({}, { status: row.refusal ?? 200 });
  });
  await next.runWorkflow(startWatcherLists, [pinSagas, pinLockSagas]);
  // A read that fails is made once more.
  const reads = row.held ? 1 : 2;
  await vi.waitFor(() =>
    expect([platform.readAccount.mock.calls.length >= reads, sent]).toEqual([true, row.sent]),
  );
  expect([getIsPinLockModalOpen(getState()), getKnownPins(getState())]).toEqual([true, [NEW, OLD]]);

  dispatch(unlockApp());
  await vi.waitFor(() => {
    const state = getState();
    expect(getAlertItems(state).map(({ text }) => text?.id)).toEqual(row.told);
    expect([getKnownPins(state), getIsPinLockEnabled(state)]).toEqual([row.pins, row.isLockOn]);
  });
});
