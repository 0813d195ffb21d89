import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { contactSensorLog } from "@/state/event-logs/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { getIsOpenAllDay, getOpenings } from "./contact-sensor";

const NOW = "2024-07-10T12:00:00+01:00";
const at = (time: string) => Date.parse(`2024-07-${time}:00+01:00`);

beforeEach(() => void vi.useFakeTimers({ now: Date.parse(NOW), shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

/** An opening as "o", a closing as "c" with the time of its opening, each with its day and time. */
type Past = (["o", string] | ["c", string, string])[];

async function open(id: string, past: Past) {
  const store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
  const data = past.map(([kind, time, start = time]) => ({
    id: `${kind} ${time}`,
    timestamp: at(time),
    type: kind === "o" ? "Opened" : "Closed",
    start: at(start),
    end: at(time),
  }));
  store.dispatch(contactSensorLog.receiveEvents({ id, data, batchSize: 100, readOn: "2024-07-10" }));
  return store.getState();
}

const [WINDOW, DOOR] = ["kitchen-window-sensor", "front-door-sensor"];

it.each<[id: string | undefined, past: Past, today: string[], yesterday: string[]]>([
  [
    DOOR,
    [
      ["c", "10T10:05", "10T10:00"],
      ["o", "10T10:00"],
      ["c", "10T08:10", "10T08:00"],
      ["o", "10T08:00"],
    ],
    ["10:00 5", "08:00 10"],
    [],
  ],
  [
    DOOR,
    [
      ["c", "10T00:20", "09T23:50"],
      ["o", "09T23:50"],
    ],
    [],
    ["23:50"],
  ],
  [DOOR, [["o", "10T11:00"]], ["11:00"], []],
  [
    WINDOW,
    [
      ["o", "10T11:00"],
      ["o", "10T09:00"],
      ["o", "09T11:00"],
    ],
    ["11:00 still", "09:00"],
    ["11:00"],
  ],
])("lists when %s was open", async (id = "", past, ...days) => {
  const openings = getOpenings(await open(id, past), { id });
  const read = (day: string) =>
    openings.get(day)?.map(({ start = 0, end, isOngoing }) => {
      const time = new Date(start).toLocaleTimeString("en-GB", {
        timeStyle: "short",
        timeZone: "Europe/London",
      });
      return `${time}${end ? ` ${(end - start) / 60_000}` : ""}${isOngoing ? " still" : ""}`;
    });
  expect([read("2024-07-10"), read("2024-07-09")]).toEqual(days);
});

it.each<[id: string | undefined, past: Past, expected: boolean]>([
  [WINDOW, [["o", "09T11:00"]], true],
  [WINDOW, [["o", "09T13:00"]], false],
  [WINDOW, [], false],
  [DOOR, [["o", "09T11:00"]], false],
])("tells whether %s is open all day", async (id = "", past, expected) => {
  expect(getIsOpenAllDay(await open(id, past), { id })).toBe(expected);
});
