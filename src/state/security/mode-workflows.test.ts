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
import { EMERGENCY_ALERT_ID } from "@/state/alerts/ids";
import { getAlertItems } from "@/state/alerts/selectors";
import { alertsSagas } from "@/state/alerts/workflows";
import { switchHome } from "@/state/homes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { alarmWish } from "@/storage/alarm-wish";
import * as actions from "./actions";
import { followSecurityModeSaga } from "./mode-workflows";
import { getIsSettingSecurityMode, getSecurityMode, getSecurityState } from "./selectors";
import { securitySagas } from "./workflows";

let store: TestStore;
let time: number;
/** The alarm as the platform knows it. */
let alarm: Node;

/** The home itself tells of its alarm, the phone as well as the platform. */
function report(mode: string, state?: string, at = time + 1000): void {
  time = at;
  const reports = reported(alarmValues(mode, state), time);
  store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, reports)));
  alarm = withReports(alarm, reports);
  store.platform.readNodes.mockImplementation(async (homeId) =>
    Response.json({ nodes: homeId === "home" ? [...testHome(), alarm] : testHome() }),
  );
}
const sentModes = () => vi.mocked(sendNodeUpdate).mock.calls.map(([, [update]]) => update?.value);
/** Besides that of the alarm itself. */
const alerts = () => getAlertItems(store.getState()).filter(({ id }) => id !== EMERGENCY_ALERT_ID).length;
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

beforeEach(async () => {
  time = 2000;
  alarm = testAlarm();
  store = await openTestHome([...testHome(), alarm]);
  store.setChannel(true);
  void store.runWorkflow(startWatcherLists, [securitySagas]);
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
  expect([sentModes(), alerts()]).toEqual([["AWAY"], 0]);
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
      store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 403 }));
    },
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
        report("ASLEEP");
        throw new Error("INVALID");
      }),
    held: "asleep",
  },
];
it.each(failures)("goes back to what the home holds, and tells once, when $failure", async (failure) => {
  const { mode = "away", before, meet, after, held = "home" } = failure;
  if (before) report(...before);
  meet?.();
  const end = nextEnd();
  store.dispatch(actions.setSecurityMode({ mode }));
  await vi.advanceTimersByTimeAsync(100);
  if (after) report(...after);
  await vi.advanceTimersByTimeAsync(11_000);
  expect(await end).toEqual({ mode, error: expect.any(Error) });
  expect([shown(), getSecurityState(store.getState())?.mode, alerts()]).toEqual([held, held, 1]);
});

it("remembers a refused mode until the user has had the time to see that", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  appState.set("background");
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(alarmWish("home").get()).toMatchObject({ mode: "away" });
  appState.set("active");
  expect(alerts()).toBe(1);
  await vi.advanceTimersByTimeAsync(5000);
  expect(alarmWish("home").get()).toBeUndefined();
});

const pocket = { leave: () => appState.set("background"), comeBack: () => appState.set("active") };
const lock = {
  leave: () => void store.dispatch(openPinLockModal()),
  comeBack: () => void store.dispatch(closePinLockModal()),
};
it.each([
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
    expect(getAlertItems(store.getState()).map(({ text }) => text?.id)).toEqual(["security.mode-not-taken"]);
  }
  await vi.advanceTimersByTimeAsync(7000);
  expect([alerts(), alarmWish("home").get()]).toEqual([0, undefined]);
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
  expect(alerts()).toBe(1);
  meet();
  await vi.advanceTimersByTimeAsync(100);
  expect(alerts()).toBe(0);
});

it("arms nobody's home when the phone wakes up, and says that it isn't armed", async () => {
  vi.mocked(sendNodeUpdate).mockImplementation(async () => {
    vi.setSystemTime(Date.now() + 3_600_000);
    throw new ConnectionLostError();
  });
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(sentModes()).toEqual(["AWAY"]);
  expect(getAlertItems(store.getState()).map(({ text }) => text?.id)).toContain("security.mode-not-taken");
});

it.each([
  { end: "takes it in the end", told: 0 },
  { end: "never does", told: 1 },
])("tells $told times whoever has pocketed the phone of a silent home that $end", async ({ told }) => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new UnansweredError("Nobody has answered"));
  appState.set("background");
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  await vi.advanceTimersByTimeAsync(60_000);
  appState.set("active");
  await vi.advanceTimersByTimeAsync(500);
  if (told === 0) report("AWAY");
  await vi.advanceTimersByTimeAsync(4000);
  expect(alerts()).toBe(told);
});

it.each([
  { end: "isn't taken", told: 1 },
  { end: "is taken late", told: 0, meet: () => report("AWAY") },
  { end: "was followed by another one", told: 0, askedAt: 1000, before: "ASLEEP" },
])("tells $told times of a mode that $end, after the phone has ended the app", async (row) => {
  alarmWish("home").set({ mode: "away", askedAt: row.askedAt ?? now() });
  if (row.before) report(row.before);
  const told = store.runWorkflow(followSecurityModeSaga, actions.followSecurityMode({ homeId: "home" }));
  await vi.advanceTimersByTimeAsync(500);
  row.meet?.();
  await vi.advanceTimersByTimeAsync(11_000);
  expect(alerts()).toBe(row.told);
  await vi.advanceTimersByTimeAsync(3000);
  await told;
  expect(alarmWish("home").get()).toBeUndefined();
});

it("follows the last of several choices, whatever becomes of the others", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  store.dispatch(actions.setSecurityMode({ mode: "asleep" }));
  await vi.advanceTimersByTimeAsync(500);
  expect(shown()).toBe("asleep");
  report("ASLEEP", "ARMING_GRACE");
  await settled();
  expect([shown(), sentModes()]).toEqual(["asleep", ["AWAY", "ASLEEP"]]);
});

it.each([
  { end: "never takes it", told: ["feedback.generic.try-again", "security.mode-not-taken-in"] },
  { end: "takes it", told: ["feedback.generic.try-again"], meet: () => report("AWAY") },
])("leaves the next home alone in the middle of a change, and tells if the first one $end", async (row) => {
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  store.dispatch(switchHome({ homeId: "other" }));
  expect([shown(), getSecurityState(store.getState())]).toEqual([undefined, undefined]);
  // Here there is no alarm that could be armed as well.
  store.dispatch(actions.setSecurityMode({ mode: "away" }));
  row.meet?.();
  await vi.advanceTimersByTimeAsync(12_000);
  const texts = getAlertItems(store.getState()).map(({ text }) => text?.id);
  expect(texts).toEqual(row.told);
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
  expect(alerts()).toBe(0);
});
