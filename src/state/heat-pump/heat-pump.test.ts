/*
 * Runs the heat pump's sagas, reducer and selectors together on a test store, while measure makes
 * up the service's answers. A test sets platform.answer, dispatches a request, lets settle bring
 * it to its end and then reads the selectors. The answer has to be set before the dispatch, which
 * may already send the request. Clock and zone are fixed, since the cases turn on the days on
 * which the clocks change and on which periods have begun.
 */
import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { moveClock, resetClock } from "@/phone/clock";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists, watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { heatPumpSagas } from "./workflows";

const id = "pump";
const zone = "Europe/London";
/**
 * Reads the text as time in London: 10:00 on 2 April is 09:00 UTC. Expected timestamps match only
 * if the store's home lies in the same zone.
 */
const at = (text: string) => DateTime.fromISO(text, { zone }).toMillis();
const NOW = at("2024-04-02T10:00");

let store: TestStore;
let errors: string[];
beforeEach(async () => {
  vi.useFakeTimers({ now: NOW, toFake: ["setTimeout", "clearTimeout", "Date"] });
  moveClock(NOW);
  store = createTestStore();
  store.goTo("home");
  errors = [];
  // Whatever the config is asked for, it gives a full address, since measure can't parse a
  // relative one with new URL.
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  // biome-ignore lint/correctness/useYield: it only listens
  const listener = watchEvery(actions.requestMeasurementsError, function* ({ payload }) {
    errors.push(payload.message);
  });
  // The listener runs beside the sagas under test, as the message of an error isn't kept in the
  // heat pump's state.
  await store.runWorkflow(startWatcherLists, [heatPumpSagas, [listener]]);
});
afterEach(() => {
  vi.useRealTimers();
  resetClock();
});

/**
 * The asynchronous form lets pending promises run as well as faked timers; sagas and answers need
 * both to get on.
 */
const settle = () => vi.advanceTimersByTimeAsync(10);
const state = () => store.getState();

/** A heat pump that takes 1 kWh an hour and gives 3, with 20° inside. Outside it is as warm as the hour of the day. */
function measure(request: string) {
  const { searchParams } = new URL(request.replace("GET ", ""));
  const [from, to] = ["from", "to"].map((name) => Number(searchParams.get(name))) as [number, number];
  const length = Number(searchParams.get("rate") ?? 1) * 3600;
  /** The hours of the day that each part has. */
  const parts = new Map<number, number[]>();
  if (searchParams.get("unit") === "month") {
    for (
      let start = DateTime.fromSeconds(from, { zone });
      start.toSeconds() < to;
      start = start.plus({ month: 1 })
    ) {
      // A month's energy needs just the number of its hours: May gets 31 × 24 = 744, whether or
      // not the clocks change in a month.
      parts.set(start.toSeconds(), Array((start.daysInMonth ?? 0) * 24).fill(0));
    }
  } else {
    // Parts are cut from the beginning of the period in equal lengths, not at midnight. With a
    // rate of 24, an autumn day of 25 hours fills one part, and its last hour opens the next. That
    // is the shift which the records have to make good.
    for (let second = from; second < to; second += 3600) {
      const start = from + Math.floor((second - from) / length) * length;
      parts.set(start, [...(parts.get(start) ?? []), DateTime.fromSeconds(second, { zone }).hour]);
    }
  }
  const series = (read: (hours: number[]) => number) =>
    Object.fromEntries([...parts].map(([start, hours]) => [start, read(hours)]));
  const sum = (factor: number) => series((hours) => factor * hours.length);
  if (searchParams.get("only")?.includes("energy_used")) {
    return Response.json({ energy_used: sum(1), energy_produced: sum(3) });
  }
  return Response.json({
    room_temperature: series(() => 20),
    outdoor_temperature: series((hours) => hours.reduce((all, hour) => all + hour, 0) / hours.length),
  });
}

// In spring the day has 23 parts and none at 1 o'clock. In autumn it has 25, but the two that
// begin at 1 o'clock share a record, which leaves 24 records and 2 kWh in that one.
it.each([
  ["an even one", "2024-03-20", 24, 1, 1],
  ["one without the hour from 1 o'clock on", "2024-03-31", 23, undefined, 1],
  ["one that has it twice", "2023-10-29", 24, 2, 1],
])("tells the hours of a day: %s", async (_, day, hours, atOne, atTwo) => {
  store.platform.answer.mockImplementation(async (request) => measure(request));
  store.dispatch(actions.getDayMeasurements({ id, until: at(day) }));
  await settle();
  const data = selectors.getHeatPumpDayData(state(), { id, period: at(day) });
  expect(data).toHaveLength(hours);
  // Looks for the hour on the clock instead of the place in the list: on the short day, place 1
  // holds 2 o'clock.
  const used = (hour: number) =>
    data.find(({ timestamp }) => DateTime.fromMillis(timestamp, { zone }).hour === hour)?.energyUsed;
  expect([used(1), used(2)]).toEqual([atOne, atTwo]);
});

// The fifth day is the Sunday of the change. In October the service's fifth part ends at 23:00 on
// that day, and a part of one hour follows; both belong to Sunday, so 24 + 1 = 25.
it.each([
  ["2024-04-02", [24, 24, 24, 24, 23, 24, 24]],
  ["2023-10-31", [24, 24, 24, 24, 25, 24, 24]],
])("tells the days of a week apart in which the clocks change: %s", async (day, used) => {
  store.platform.answer.mockImplementation(async (request) => measure(request));
  store.dispatch(actions.getWeekMeasurements({ id, until: at(day) }));
  expect(selectors.getIsLoadingData(state())).toBe(true);
  await settle();
  const data = selectors.getHeatPumpWeekData(state(), { id, period: at(day) });
  expect(data.map(({ energyUsed }) => energyUsed)).toEqual(used);
  // The mean of the hours 0 to 23 is 276 / 24 = 11.5.
  expect(data.at(-1)).toEqual({
    timestamp: at(day),
    energyUsed: 24,
    energyProduced: 72,
    indoorTemperature: 20,
    outdoorTemperature: 11.5,
  });
  expect(selectors.getIsLoadingData(state())).toBe(false);
});

it("reads two years at once, and keeps them apart", async () => {
  // They end in April 2024 and April 2023, so the later year begins in May 2023 and the earlier
  // one in May 2022.
  const periods = [NOW, at("2023-04-02")];
  const request = actions.getBulkYearMeasurements({ id, periods });
  // There was no heat pump in the first year.
  store.platform.answer.mockImplementation(async (asked) =>
    asked.includes(`from=${at("2022-05-01") / 1000}`) ? Response.json({}, { status: 404 }) : measure(asked),
  );
  store.dispatch(request);
  await settle();
  const year = { id, period: NOW };
  expect(selectors.getHeatPumpYearEnergyData(state(), year)).toHaveLength(12);
  expect(selectors.getHeatPumpYearEnergyData(state(), year)[0]).toEqual({
    timestamp: at("2023-05-01"),
    energyUsed: 31 * 24,
    energyProduced: 3 * 31 * 24,
  });
  // A 404 counts as an empty year and not as a failure, so the request ends well without any older
  // month.
  expect([selectors.getHasOlderYearsData(state(), year), selectors.getHasFailed(state(), request)]).toEqual([
    false,
    false,
  ]);

  // The same request again: now the earlier year has values, and they join the months that are
  // already stored.
  store.platform.answer.mockImplementation(async (asked) => measure(asked));
  store.dispatch(request);
  await settle();
  expect(selectors.getHasOlderYearsData(state(), year)).toBe(true);
  expect(selectors.getHeatPumpYearData(state(), { id: "other", period: NOW })).toEqual([]);
});

// Energy carries the records: without it none is stored, even if the temperatures came. Without
// temperatures all 24 hours are stored, yet the request counts as failed, since something is
// missing.
it.each([
  ["nothing was measured", () => true, 404, 0, false],
  ["the service fails", () => true, 500, 0, true],
  ["the energy fails", (asked: string) => asked.includes("energy"), 500, 0, true],
  ["the temperatures fail", (asked: string) => asked.includes("temperature"), 500, 24, true],
])("ends the wait when %s", async (_, isMet, status, hours, hasFailed) => {
  store.platform.answer.mockImplementation(async (asked) =>
    isMet(asked) ? Response.json({}, { status }) : measure(asked),
  );
  const period = at("2024-03-20");
  const request = actions.getDayMeasurements({ id, until: period });
  store.dispatch(request);
  // Undefined means that no answer has come yet, which views can tell from false, a good end.
  expect(selectors.getHasFailed(state(), request)).toBeUndefined();
  await settle();
  expect(selectors.getHeatPumpDayData(state(), { id, period })).toHaveLength(hours);
  expect([selectors.getHasFailed(state(), request), selectors.getIsLoadingData(state())]).toEqual([
    hasFailed,
    false,
  ]);
});

// Both are refused before anything is fetched for the faulty part. In the second, 1 May lies ahead
// of the present 2 April, and its error also discards the day that could have been read.
it.each([
  ["A product id is required.", actions.getDayMeasurements({ id: "" })],
  [
    "No period to request available.",
    actions.getBulkDayMeasurements({ id, periods: [NOW, at("2024-05-01")] }),
  ],
])("stores nothing of what can't be asked for: %s", async (message, request) => {
  store.platform.answer.mockImplementation(async (asked) => measure(asked));
  store.dispatch(request);
  await settle();
  expect(selectors.getHeatPumpDayData(state(), { id, period: NOW })).toEqual([]);
  expect([errors, selectors.getIsLoadingData(state())]).toEqual([[message], false]);
});
