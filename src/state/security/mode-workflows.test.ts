import sum from "lodash/sum";
import { take } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ConnectionLostError, UnansweredError } from "@/api/request";
import { sendNodeUpdate } from "@/channel/node-writes";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { alarmValues, testAlarm } from "@/nodes/alarm/test-alarm";
import { withReports } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { moveClock, now, resetClock } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { EMERGENCY_ALERT_ID } from "@/state/alerts/ids";
import { getAlertItems } from "@/state/alerts/selectors";
import { alertsSagas } from "@/state/alerts/workflows";
import { toggleNavigation } from "@/state/app-menu/actions";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { alarmWish } from "@/storage/alarm-wish";
import * as actions from "./actions";
import { getIsSettingSecurityMode, getSecurityMode, getSecurityState } from "./selectors";
import { securitySagas } from "./workflows";

const NOT_TAKEN = "security.mode-not-taken";

let store: TestStore;
let time: number;
/** The texts of all alerts so far, besides those of the alarm itself. */
let told: (string | undefined)[];
/** The alarm as the platform knows it. */
let alarm: Node;

/** The home itself tells of its alarm, the phone as well as the platform. */
function report(mode: string, state?: string, at = time + 1000, isLate = false): void {
  time = at;
  const reports = reported(alarmValues(mode, state), time);
  store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports, () => isLate)));
  alarm = withReports(alarm, reports);
  store.platform.readNodes.mockImplementation(async (homeId) =>
    Response.json({ nodes: homeId === "home" ? [...testHome(), alarm] : testHome() }),
  );
}
const sentModes = () => vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text?.id);
const shown = () => getSecurityMode(store.getState());
const settled = () => vi.waitUntil(() => !getIsSettingSecurityMode(store.getState()));
/** The end of the next change that the workflows tell of. */
const nextEnd = () =>
  store.runWorkflow(function* () {
    const end = yield* take<ReturnType<typeof actions.setSecurityModeFinished>>(
      actions.setSecurityModeFinished.type,
    );
    return end.payload;
  });

function* noteAlerts() {
  while (true) {
    const { payload } = yield* take<ReturnType<typeof requestAlert>>(requestAlert.type);
    if (payload.id !== EMERGENCY_ALERT_ID) told.push(payload.text?.id);
  }
}

beforeEach(async () => {
  time = 2000;
  told = [];
  alarm = testAlarm();
  store = await openTestHome([...testHome(), alarm]);
  store.setChannel(true);
  void store.runWorkflow(startWatcherLists, [securitySagas, [noteAlerts]]);
  vi.useFakeTimers({ shouldAdvanceTime: true });
});
afterEach(() => {
  vi.useRealTimers();
  resetClock();
  // The next test would follow it.
  alarmWish("home").clear();
});

it("shows the wanted mode at once, and holds it for done when the home reports it", async () => {
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  expect(shown()).toBe("away");
  expect(getSecurityState(store.getState())?.mode).toBe("home");
  await vi.advanceTimersByTimeAsync(500);
  expect(getIsSettingSecurityMode(store.getState())).toBe(true);

  report("AWAY", "ARMING_GRACE");
  await settled();
  expect(getSecurityState(store.getState())).toMatchObject({
    mode: "away",
    securitySystemState: "ARMING_GRACE",
  });
  expect([sentModes(), told]).toEqual([["AWAY"], []]);
});

interface Failure {
  failure: string;
  mode?: SecurityMode;
  before?: [mode: string, state?: string];
  /** What stands in the way. */
  meet?: () => void;
  /** What the home reports after it has taken the request. */
  after?: [mode: string, state?: string];
  /** What the home holds in the end. */
  held?: SecurityMode;
  text?: string;
}
const failures: Failure[] = [
  {
    failure: "the hub refuses",
    meet: () => vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID")),
  },
  {
    failure: "the platform refuses",
    meet() {
      store.setChannel(false);
      store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
    },
  },
  {
    failure: "the user has lost the right to it",
    meet() {
      store.setChannel(false);
      store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 403 }));
    },
    text: "feedback.generic.not-allowed",
  },
  { failure: "the hub accepts and never does it" },
  { failure: "the platform accepts and the home never does it", meet: () => store.setChannel(false) },
  {
    failure: "the alarm doesn't end",
    mode: "home",
    before: ["AWAY", "ALARMING"],
    after: ["HOME", "ALARMING"],
  },
  { failure: "the call for help raises no alarm", mode: "sos", after: ["SOS", "ARMED"], held: "sos" },
  {
    failure: "the keypad was quicker",
    meet: () =>
      vi.mocked(sendNodeUpdate).mockImplementation(async () => {
        report("ASLEEP", undefined, now());
        throw new Error("INVALID");
      }),
    held: "asleep",
  },
];
it.each(failures)("goes back to what the home holds, and tells once, when $failure", async (failure) => {
  const { mode = "away", before, meet, after, held = "home", text = NOT_TAKEN } = failure;
  if (before) report(...before);
  meet?.();
  const end = nextEnd();
  store.dispatch(actions.setSecurityMode({ mode }));
  await vi.advanceTimersByTimeAsync(100);
  if (after) report(...after);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await end).toEqual({ mode, error: expect.any(Error) });
  expect([shown(), getSecurityState(store.getState())?.mode, told]).toEqual([held, held, [text]]);
});

it("remembers a refused mode until the user has had the time to see that", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  appState.set("background");
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(alarmWish("home").get()).toMatchObject({ mode: "away" });
  appState.set("active");
  expect(alerts()).toEqual([NOT_TAKEN]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(alarmWish("home").get()).toBeUndefined();
});

const pocket = { leave: () => appState.set("background"), comeBack: () => appState.set("active") };
const lock = {
  leave: () => void store.dispatch(openPinLockModal()),
  comeBack: () => void store.dispatch(closePinLockModal()),
};
const menu = {
  leave: () => void store.dispatch(toggleNavigation({ isVisible: true })),
  comeBack: () => void store.dispatch(toggleNavigation()),
};
it.each([
  { where: "the menu", ...menu, glances: [300, 3000] },
  { where: "a pocket", ...pocket, glances: [300, 3000] },
  { where: "a pocket before the home answers", ...pocket, glances: [0, 300] },
  { where: "the lock", ...lock, glances: [300, 3000] },
  { where: "the lock before the home answers", ...lock, glances: [0, 300] },
])("tells of a refused mode until somebody could read that, over and over behind $where", async (row) => {
  void store.runWorkflow(startWatcherLists, [alertsSagas]);
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  for (const glance of row.glances) {
    await vi.advanceTimersByTimeAsync(glance);
    row.leave();
    await vi.advanceTimersByTimeAsync(20_000);
    row.comeBack();
    expect(alerts()).toEqual([NOT_TAKEN]);
  }
  // With what was seen of it before, that makes five seconds.
  await vi.advanceTimersByTimeAsync(5000 - sum(row.glances.slice(1)));
  expect([alerts(), alarmWish("home").get()]).toEqual([[], undefined]);
});

it.each([
  { end: "the home takes it after all", meet: () => report("AWAY") },
  { end: "the keypad has another one", meet: () => report("ASLEEP", undefined, now()) },
  {
    end: "the user chooses another one",
    meet: () => void store.dispatch(actions.setSecurityMode({ mode: "asleep" })),
  },
])("takes back that a mode was refused as soon as $end", async ({ meet }) => {
  vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(500);
  expect(alerts()).toEqual([NOT_TAKEN]);
  meet();
  await vi.advanceTimersByTimeAsync(100);
  expect(alerts()).toEqual([]);
});

it("arms nobody's home when the phone wakes up, and says that it isn't armed", async () => {
  vi.mocked(sendNodeUpdate).mockImplementation(async () => {
    vi.setSystemTime(Date.now() + 3_600_000);
    throw new ConnectionLostError();
  });
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sentModes()).toEqual(["AWAY"]);
  expect(told).toEqual([NOT_TAKEN]);
});

it("leaves a home alone where somebody has disarmed the alarm in the very moment that the phone lost it", async () => {
  vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
    report("HOME", undefined, now() + 1000);
    throw new ConnectionLostError();
  });
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect([sentModes(), shown(), told]).toEqual([["AWAY"], "home", []]);
});

it.each([
  { service: "no service", read: () => Promise.reject(new TypeError("Failed to fetch")) },
  { service: "a silent service", read: () => new Promise<Response>(() => {}) },
])(
  "says only that nobody has answered, for as long as $service tells what the alarm does",
  async ({ read }) => {
    void store.runWorkflow(startWatcherLists, [alertsSagas]);
    store.platform.readNodes.mockImplementation(read);
    store.dispatch(actions.setSecurityMode({ mode: "away" }));
    await vi.advanceTimersByTimeAsync(30_000);
    expect([told, alerts()]).toEqual([["feedback.generic.no-answer"], ["feedback.generic.no-answer"]]);
  },
);

it.each([
  { who: "watches", leave: () => undefined, shown: ["feedback.generic.no-answer"] },
  { who: "has pocketed the phone", leave: () => appState.set("background"), shown: [NOT_TAKEN] },
])("tells whoever $who in the end what has become of a silent home", async ({ leave, shown }) => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError("Nobody has answered"));
  for (const isTaken of [false, true]) {
    store.dispatch(actions.setSecurityMode({ mode: "away" }));
    leave();
    await vi.advanceTimersByTimeAsync(15_000);
    if (isTaken) report("AWAY");
    await vi.advanceTimersByTimeAsync(15_000);
    appState.set("active");
    await vi.advanceTimersByTimeAsync(500);
    expect(alerts()).toEqual(isTaken ? [] : shown);
  }
});

/** The next run of the app follows what the last one has left. */
const restart = (since?: number) => {
  alarmWish("home").set({ mode: "away", askedAt: now(), since });
  store.dispatch(actions.followSecurityMode({ homeId: "home" }));
};
it.each([
  { end: "isn't taken", texts: [NOT_TAKEN] },
  { end: "is taken late", texts: [], meet: () => report("AWAY") },
])("tells $texts of a mode that $end, after the phone has ended the app", async ({ texts, meet }) => {
  restart();
  await vi.advanceTimersByTimeAsync(15_000);
  meet?.();
  await vi.advanceTimersByTimeAsync(25_000);
  expect([told, alarmWish("home").get()]).toEqual([texts, undefined]);
});

const choose = () => void store.dispatch(actions.setSecurityMode({ mode: "away" }));
it.each([
  { place: "a phone that sleeps", press: choose },
  { place: "a phone that has ended the app", press: () => restart(1000) },
  {
    place: "another home",
    press() {
      choose();
      store.dispatch(switchHome({ homeId: "other" }));
    },
  },
])("says on $place nothing of a mode that somebody has changed again since", async ({ press }) => {
  press();
  await vi.advanceTimersByTimeAsync(500);
  // The home's clock is slow.
  report("HOME", undefined, now() - 20_000);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([told, alarmWish("home").get()]).toEqual([[], undefined]);
});

it("follows the last of several choices, whatever becomes of the others", async () => {
  vi.mocked(sendNodeUpdate).mockImplementationOnce(async () => {
    store.dispatch(actions.setSecurityMode({ mode: "asleep" }));
    throw new Error("INVALID");
  });
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(500);
  expect(shown()).toBe("asleep");
  report("ASLEEP", "ARMING_GRACE");
  await settled();
  expect([shown(), sentModes()]).toEqual(["asleep", ["AWAY", "ASLEEP"]]);

  // What comes late of an earlier choice is nobody else's.
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  store.dispatch(actions.setSecurityMode({ mode: "home" }));
  await vi.advanceTimersByTimeAsync(500);
  report("AWAY", "ARMING_GRACE", now(), true);
  await vi.advanceTimersByTimeAsync(500);
  expect(shown()).toBe("home");
});

it.each([
  { end: "never takes it", texts: [NOT_TAKEN, "security.mode-not-taken-in"] },
  { end: "takes it", texts: [NOT_TAKEN], meet: () => report("AWAY") },
])("leaves the next home alone in the middle of a change, and tells if the first one $end", async (row) => {
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  store.dispatch(switchHome({ homeId: "other" }));
  expect([shown(), getSecurityState(store.getState())]).toEqual([undefined, undefined]);
  // Here there is no alarm that could be armed as well.
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  row.meet?.();
  await vi.advanceTimersByTimeAsync(35_000);
  expect(told).toEqual(row.texts);
});

interface Cancellation {
  when: string;
  /** What the home reports one after the other. */
  reports: [mode: string, state?: string][];
  /** Since the last report, by the phone's clock. */
  seconds?: number;
  sent: string[];
}
const leaving = "ARMING_GRACE";
const cancellations: Cancellation[] = [
  { when: "the household is leaving", reports: [["ASLEEP"], ["AWAY", leaving]], sent: ["ASLEEP"] },
  { when: "the alarm is armed", reports: [["AWAY", leaving], ["AWAY"]], sent: [] },
  { when: "the phone's clock is fast", reports: [["AWAY", leaving]], seconds: 31, sent: ["HOME"] },
  { when: "somebody called for help before", reports: [["SOS"], ["AWAY", leaving]], sent: ["HOME"] },
];
it.each(cancellations)(
  "sends $sent for a cancellation when $when",
  async ({ reports, seconds = 29, sent }) => {
    for (const step of reports) report(...step);
    moveClock(time + seconds * 1000);
    store.dispatch(actions.cancelSecurityModeSet());
    await vi.advanceTimersByTimeAsync(100);
    expect(sentModes()).toEqual(sent);
  },
);

it.each([
  { reason: "a cancellation has failed" },
  { reason: "the app has started meanwhile", isRestarted: true },
])("cancels also after $reason", async ({ isRestarted }) => {
  report("AWAY", leaving);
  if (isRestarted) store.dispatch(actions.setSecurityState(undefined));
  moveClock(time + 10_000);
  vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
  for (const _ of [1, 2]) {
    store.dispatch(actions.cancelSecurityModeSet());
    await vi.advanceTimersByTimeAsync(100);
  }
  expect(sentModes()).toEqual(["HOME", "HOME"]);
});

it("disarms by ending the alarm first", async () => {
  report("AWAY", "ALARMING");
  const finished = vi.fn();
  store.dispatch(actions.disarmSecurity({ finished }));
  await vi.advanceTimersByTimeAsync(100);
  expect(sentModes()).toEqual(["HOME"]);
  report("HOME");
  await vi.advanceTimersByTimeAsync(200);
  expect(sentModes()).toEqual(["HOME", "UNARMED"]);
  report("UNARMED");
  await vi.advanceTimersByTimeAsync(200);
  expect(finished).toHaveBeenCalledExactlyOnceWith({ error: undefined });

  // Whoever wakes the phone later wants the home as it is by then.
  report("AWAY", "ALARMING");
  vi.mocked(sendNodeUpdate).mockClear();
  store.dispatch(actions.disarmSecurity({ finished }));
  await vi.advanceTimersByTimeAsync(100);
  vi.setSystemTime(Date.now() + 330_000);
  report("HOME");
  await vi.advanceTimersByTimeAsync(200);
  expect([sentModes(), finished.mock.lastCall]).toEqual([["HOME"], [{ error: expect.any(Error) }]]);

  report("AWAY", "ALARMING");
  vi.mocked(sendNodeUpdate).mockClear().mockRejectedValue(new Error("INVALID"));
  store.dispatch(actions.disarmSecurity({ finished }));
  await vi.advanceTimersByTimeAsync(100);
  expect(sentModes()).toEqual(["HOME"]);
  expect(finished).toHaveBeenLastCalledWith({ error: expect.any(Error) });
});

it("disarms no other home when the user goes there meanwhile", async () => {
  report("AWAY", "ALARMING");
  const finished = vi.fn();
  store.dispatch(actions.disarmSecurity({ finished }));
  await vi.advanceTimersByTimeAsync(100);
  store.dispatch(switchHome({ homeId: "other" }));
  expect(finished).toHaveBeenCalledExactlyOnceWith({ error: expect.any(Error) });
  // A workflow that went on would ask the other home, which has no alarm, and fail.
  store.dispatch(actions.setSecurityModeFinished({ mode: "home" }));
  await vi.advanceTimersByTimeAsync(100);
  expect(told).toEqual([]);
});
