/*
 * Checks the water record against a faked clock, by calling its route handlers directly without a
 * server. open() wires a home, its event streams and the record together; its helpers then turn
 * the water on or off, move time on and read what an owner would see.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { eventStreams } from "../event-streams";
import { SimulatedHome } from "../simulated-home";
import { waterRecord } from "./water";

const HOUR = 60 * 60_000;
const LEAK = "liquid_leak_detector_v1.isLeaking";
const id = "leak-sensor";

// The clock has to be faked before a home is made, since the age of the leak sensor is taken from
// it.
beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-08-31T10:00:00+01:00") }));
afterEach(() => void vi.useRealTimers());

function open() {
  const home = new SimulatedHome();
  const { routes, session } = waterRecord(home, eventStreams(home).eventsOf);
  const [owner] = home.accounts;
  const ask = (path: string, query: object) =>
    session[`GET /homes/corvelleak/insights/${path}/:id`]?.(owner as never, {
      params: { id: "LDS-000417" },
      query: new URLSearchParams(query as Record<string, string>),
      headers: {},
      body: undefined,
    }) as Record<string, { timestamp: number; value: number; type: string }[]>;
  const node = () => home.graph.get(id)?.featureAttributes ?? [];
  return {
    let: (flow: string) =>
      routes["POST /control/water"]?.({
        body: { id, flow },
        params: {},
        query: new URLSearchParams(),
        headers: {},
      }),
    // The clock jumps in one go, and the home catches up once, at the end of the span.
    pass(hours: number) {
      vi.advanceTimersByTime(hours * HOUR);
      home.live();
    },
    getStatus: () => node().find(({ attribute }) => LEAK.endsWith(`.${attribute}`))?.value,
    readFlows: () => ask("leak", { startTs: home.now() - 7 * 24 * HOUR, endTs: home.now() }),
    readSums: () => ask("waterusage", { start: "202607", end: "202609" }),
  };
}

const sum = (items: { value: number }[] = []) => items.reduce((total, { value }) => total + value, 0);

it("reports a tap left running only after the time that is set", () => {
  const home = open();
  const before = home.readFlows().highFlows?.length;
  home.let("HIGH");
  // 54 minutes stay under the 60 that the sensor is set to; the next 12 exceed them.
  home.pass(0.9);
  expect(home.getStatus()).toBe("NONE");
  home.pass(0.2);
  expect(home.getStatus()).toBe("HIGH");
  // The start is when the tap was opened, 66 minutes ago, and not when it was noticed.
  expect(home.readFlows().ongoing).toEqual([{ type: "HIGH", start: Date.now() - 1.1 * HOUR }]);
  home.let("NONE");
  expect(home.getStatus()).toBe("NONE");
  expect(home.readFlows()).toMatchObject({ ongoing: [] });
  expect(home.readFlows().highFlows).toHaveLength((before ?? 0) + 1);
});

it("counts all water once, by day as by month", () => {
  const home = open();
  const { month = [], day = [] } = home.readSums();
  // September is asked for too, but has had no water yet.
  expect(month).toHaveLength(2);
  expect(day.length).toBeGreaterThan(60);
  expect(sum(day)).toBe(sum(month));

  // Water that nobody is warned of is usual, and shows once the sensor has told of it.
  home.let("HIGH");
  home.pass(0.5);
  home.let("NONE");
  expect(sum(home.readSums().day)).toBe(sum(day));
  // Nine hours are one sync interval, so a sync falls into them and brings in the 1800 seconds of
  // the tap.
  home.pass(9);
  const { day: later } = home.readSums();
  expect(sum(later)).toBeGreaterThan(sum(day) + 1800);

  // So is a leak.
  home.let("HIGH");
  home.pass(30);
  const { day: last, month: lastMonth } = home.readSums();
  // The last sync is less than 9 hours old, so more than 21 of the 30 hours are counted.
  expect(sum(last)).toBeGreaterThan(sum(later) + 20 * 3600);
  // A leak is split at midnight: 24 hours of it plus the usual water, at most 58 * 1.4 = 81
  // minutes, stay below 26 hours.
  expect(Math.max(...(last ?? []).map(({ value }) => value))).toBeLessThan(26 * 3600);
  expect(sum(last)).toBe(sum(lastMonth));
});
