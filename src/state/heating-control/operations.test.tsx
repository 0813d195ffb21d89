/*
 * Drives the heating changes through their hooks against a test home, and checks the zone's mode
 * and target together with what is remembered in the app settings. Every test gets a fresh store,
 * so nothing remembered in one store carries over to the next. Most steps go through a hook that
 * is rendered anew, while the tests about timing dispatch to the store directly, so that they can
 * act before the home has answered.
 */
import { act, renderHook } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { now } from "@/phone/clock";
import { getAlertItems } from "@/state/alerts/selectors";
import { getAppSettingsMap } from "@/state/app-settings/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { changeHeatingMode, setHeatingTarget } from "./heating-changes";
import { useChangeMode, useSetBoost, useSetHeatingTarget } from "./operations";
import { getBoostEnd, getHeatingTarget, getMode } from "./readers";

const ZONE = "zone1-heating";
let store: TestStore;

beforeEach(async () => {
  store = await openTestHome();
  store.setChannel(true);
});

/** Lets a screen of the zone do something; answers whether the home has taken it. */
function on<Operations>(
  useOperations: (productId: string) => Operations,
  run: (operations: Operations) => Promise<boolean>,
  productId = ZONE,
) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  // A new render for every step means that no hook state links one step to the next; what lasts
  // between them lies outside the hook.
  const { result } = renderHook(() => useOperations(productId), { wrapper });
  // Returning the promise to act makes it wait for the answer, so the hook's own state updates are
  // flushed before the test goes on.
  return act(() => run(result.current));
}
const changeMode = (mode: "MANUAL" | "SCHEDULE" | "OFF" | "PREV") =>
  on(useChangeMode, (operations) => operations.changeMode(mode));
const setTarget = (target: number) =>
  on(useSetHeatingTarget, (operations) => operations.setHeatingTarget(target));
const setBoost = (duration: number) => on(useSetBoost, (operations) => operations.setBoost({ duration }));
const stopBoost = () => on(useSetBoost, (operations) => operations.stopBoost());

const zone = () => [getMode(store.getState(), ZONE), getHeatingTarget(store.getState(), ZONE)];
const remembered = () => getAppSettingsMap(store.getState()).toJS();

it("turns a zone that is off on by its dial, and keeps the target for the manual mode", async () => {
  await changeMode("OFF");
  // Turning off sends no target. The 7 that is read equals FROST_PROTECTION_TEMPERATURE.
  expect(zone()).toEqual(["OFF", 7]);
  expect(await setTarget(21)).toBe(true);
  expect(zone()).toEqual(["MANUAL", 21]);
  await changeMode("SCHEDULE");
  // The schedule brings the target of its current event, 18 in this home, and leaves the
  // remembered 21 alone.
  expect(zone()).toEqual(["SCHEDULE", 18]);
  await changeMode("MANUAL");
  // Without the remembered 21, the manual mode would fall back to DEFAULT_TARGET, which is 20.
  expect(zone()).toEqual(["MANUAL", 21]);
});

it("lets a target set by hand override the schedule, and doesn't remember it", async () => {
  await changeMode("SCHEDULE");
  expect(await setTarget(23)).toBe(true);
  expect(zone()).toEqual(["SCHEDULE", 23]);
  // Only targets set in manual or boost mode are noted. The mode kept for "PREV" doesn't show up
  // here either.
  expect(remembered()).toEqual({});
});

// The row with 23 covers an overridden event: after the boost the zone has to return to 23, not to
// the 18 of the schedule.
it.each([
  ["MANUAL", undefined],
  ["SCHEDULE", undefined],
  ["SCHEDULE", 23],
  ["OFF", undefined],
] as const)("boosts a zone and returns to %s (set by hand: %s)", async (mode, target) => {
  await changeMode(mode);
  if (target) await setTarget(target);
  const before = zone();
  const start = now();
  expect(await setBoost(30)).toBe(true);
  expect(zone()).toEqual(["BOOST", 22]);
  // The clock may move on between reading start and boosting, so the end is checked against a
  // lower bound of 1,800,000 ms later.
  expect(getBoostEnd(store.getState(), ZONE)).toBeGreaterThanOrEqual(start + 30 * 60_000);

  await setTarget(24);
  await setBoost(45);
  expect(zone()).toEqual(["BOOST", 24]);
  // One duration and one target are left: 45 has replaced 30, and 24 is the target set during the
  // boost. Sorting makes the check independent of the order of the keys.
  expect(Object.values(remembered()).toSorted()).toEqual([24, 45]);
  await stopBoost();
  expect(zone()).toEqual(before);
});

it.each([
  ["SCHEDULE", false],
  ["SCHEDULE", true],
  ["MANUAL", false],
] as const)("turns a zone off from %s (boosted: %s), and on again", async (mode, isBoosted) => {
  await changeMode(mode);
  if (isBoosted) await setBoost(30);
  await changeMode("OFF");
  // The second OFF meets a zone that is already off, and must not replace the mode that "PREV" is
  // to bring back.
  await changeMode("OFF");
  await changeMode("PREV");
  expect(zone()[0]).toBe(mode);
});

it("turns a zone on as it was also before the home has answered that it is off", async () => {
  await changeMode("SCHEDULE");
  const modes = ["OFF", "PREV"] as const;
  // Both are dispatched in one go, so "PREV" has to find the mode that OFF noted before any answer
  // came.
  await Promise.all(modes.map((mode) => store.dispatch(changeHeatingMode(ZONE, mode))));
  expect(zone()[0]).toBe("SCHEDULE");
});

it("remembers nothing of a change that was refused", async () => {
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  expect(await setTarget(25)).toBe(false);
  expect(await setBoost(30)).toBe(false);
  // The refused 25 and the refused boost are both gone, and the zone shows what it had at the
  // start.
  expect(zone()).toEqual(["MANUAL", 20]);
  expect(remembered()).toEqual({});
});

it("remembers a target also if the page ends before the home has answered", async () => {
  let answer: () => void = () => undefined;
  // Keeps the resolver, so that the test decides when the home answers.
  vi.mocked(sendNodeUpdate).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const change = store.dispatch(setHeatingTarget(ZONE, 24));
  expect(remembered()).toEqual({});
  window.dispatchEvent(new Event("pagehide"));
  // Leaving the page notes the target early, since an answer might come too late to do it.
  expect(Object.values(remembered())).toEqual([24]);
  // Browsers send this event too when a page returns from the back-forward cache.
  window.dispatchEvent(new Event("pageshow"));
  answer();
  expect(await change).toBe(true);
});

it("says so once when the zone is gone", async () => {
  expect(await on(useSetHeatingTarget, (operations) => operations.setHeatingTarget(21), "gone")).toBe(false);
  expect(getAlertItems(store.getState())).toHaveLength(1);
  // The change fails before anything is sent, so the single alert can't stem from a refusal by the
  // home.
  expect(sendNodeUpdate).not.toHaveBeenCalled();
});
