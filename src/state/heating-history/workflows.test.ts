import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { moveClock, resetClock } from "@/phone/clock";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { heatingHistorySagas } from "./workflows";

const id = "receiver";
const zone = "Europe/London";
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const at = (text: string) => DateTime.fromISO(text, { zone }).toMillis();

let store: TestStore;
beforeEach(async () => {
  vi.useFakeTimers({ now: at("2024-04-02T10:00"), toFake: ["setTimeout", "clearTimeout", "Date"] });
  moveClock(at("2024-04-02T10:00"));
  store = createTestStore();
  store.goTo("home");
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  await store.runWorkflow(startWatcherLists, [heatingHistorySagas]);
});
afterEach(() => {
  vi.useRealTimers();
  resetClock();
});

const settle = () => vi.advanceTimersByTimeAsync(10);
const state = () => store.getState();
const told = () => getAlertItems(state()).length;

/** A service that has a zone heat from 23:00 to midnight each day, and answers parts as they are asked for. */
function heatBeforeMidnight(request: string) {
  const { searchParams } = new URL(request.replace("GET ", ""));
  const [from, to] = ["from", "to"].map((name) => Number(searchParams.get(name))) as [number, number];
  const relay: Record<string, number> = {};
  for (let second = from; second < to; second += 3600) {
    const start = from + Math.floor((second - from) / 86_400) * 86_400;
    const isHeating = DateTime.fromSeconds(second, { zone }).hour === 23;
    relay[start] = (relay[start] ?? 0) + (isHeating ? HOUR : 0);
  }
  return Response.json({ period: { from, to }, heating_relay: relay });
}

it.each(["2024-04-02", "2023-10-31"])(
  "tells the days of a week apart in which the clocks change: %s",
  async (day) => {
    store.platform.answer.mockImplementation(async (request) => heatBeforeMidnight(request));
    store.dispatch(actions.getWeekMeasurements({ id, until: at(day) }));
    expect(selectors.getIsLoading(state())).toBe(true);
    await settle();
    const days = selectors.getWeekHistoryForDevice(state(), { id });
    expect(Object.values(days).map((figure) => figure?.value)).toEqual(Array(7).fill(HOUR));
    // Today goes on.
    expect(days[at(day)]?.isFinal).toBe(day !== "2024-04-02");
    expect(selectors.getIsLoading(state())).toBe(false);
  },
);

it("ends the wait and says so once when series fail; a time without data is no failure", async () => {
  const all = [
    actions.getDayMeasurements({ id }),
    actions.getWeekMeasurements({ id }),
    actions.getYearMeasurements({ id }),
    actions.getYearMeasurementsForSpendBreakdown({ id }),
    actions.getDayCosts({}),
    actions.getWeekCosts({}),
  ];
  const askAll = async (status: number) => {
    store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
    for (const action of all) store.dispatch(action);
    expect(selectors.getIsLoadingUsageOrCosts(state())).toBe(true);
    await vi.waitFor(() => expect(selectors.getIsLoadingUsageOrCosts(state())).toBe(false));
  };
  await askAll(500);
  expect(told()).toBe(1);
  expect(selectors.getWeekHistoryForDevice(state(), { id })).toEqual({});
  // That the times can be read is no news of the costs.
  store.dispatch(dismissAllAlerts());
  store.platform.answer.mockImplementation(async (request) =>
    request.includes("/costs/") ? Response.json({}, { status: 500 }) : heatBeforeMidnight(request),
  );
  for (const ask of [actions.getWeekMeasurements({ id }), actions.getWeekCosts({})]) {
    store.dispatch(ask);
    await settle();
  }
  expect(selectors.getWeekHistoryForDevice(state(), { id })).not.toEqual({});
  expect(told()).toBe(0);

  await askAll(404);
  expect(selectors.getYearHistoryForDevice(state(), { id })[at("2024-04-01")]).toEqual({ isFinal: false });
  expect(selectors.getCostsOfDays(state())[at("2024-04-02")]).toEqual({ isFinal: false });
  // Nothing can be read of a time to come, and nothing without a zone.
  store.platform.answer.mockClear();
  store.dispatch(actions.getWeekMeasurements({ id, until: at("2024-04-03") }));
  store.dispatch(actions.getWeekMeasurements({ id: "" }));
  await settle();
  expect(store.platform.answer).not.toHaveBeenCalled();
  expect(selectors.getIsLoading(state())).toBe(false);
});

it("finds the coldest and the warmest day of the home's month, again once more of it is over", async () => {
  const second = (day: string) => String(at(day) / 1000);
  const temperatures = {
    [second("2024-01-08")]: { min: -3, max: 2 },
    [second("2024-01-20")]: { min: -3, max: 1 },
    [second("2024-01-24")]: { min: 9, max: 14 },
    [second("2024-01-30")]: { min: 6 },
  };
  store.platform.answer.mockImplementation(async (request) => {
    if (request.includes("/history?")) return Response.json({ temperatures });
    if (request.includes("/costs/")) return Response.json({ actual: { "2024-01-20": { spendPence: 412 } } });
    return heatBeforeMidnight(request);
  });
  const ask = async (to = at("2024-01-31")) => {
    store.dispatch(actions.getInfoForColdestWarmestDayInMonth({ id, from: at("2024-01-01"), to }));
    await settle();
  };
  await ask();
  expect(selectors.getSpendBreakdownInfo(state(), { id, period: "2024-01" })).toEqual({
    // Of two equally cold days it is the later one.
    coldestDay: {
      timestamp: Number(second("2024-01-20")),
      min: -3,
      max: 1,
      spendPence: 412,
      heatingRelay: HOUR,
    },
    warmestDay: {
      timestamp: Number(second("2024-01-24")),
      min: 9,
      max: 14,
      spendPence: 0,
      heatingRelay: HOUR,
    },
    knownUntil: at("2024-01-31"),
  });
  expect(store.platform.answer).toHaveBeenCalledTimes(5);
  await ask();
  expect(store.platform.answer).toHaveBeenCalledTimes(5);
  await ask(at("2024-02-01"));
  expect(store.platform.answer).toHaveBeenCalledTimes(10);
});
