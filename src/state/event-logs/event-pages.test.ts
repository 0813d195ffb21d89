import { expect, it } from "vitest";
import type { StreamEvent } from "@/api/event-streams";
import { contactSensorLog, quentaLog } from "./actions";
import { groupByDay } from "./event-pages";
import { type EventLog, eventLogState, eventLogs } from "./reducer";

const event = (id: string, timestamp: number): StreamEvent => ({ id, timestamp });
const door = eventLogState({ events: { a: event("a", 50), b: event("b", 40) }, hasMore: false });

it.each<
  [string, log: EventLog | undefined, page: StreamEvent[], limit: number, ids: string, hasMore: boolean]
>([
  ["a full page", undefined, [event("c", 20), event("d", 10)], 10, "c d", true],
  ["a page with an event that is too old", undefined, [event("c", 20), event("d", 9)], 10, "c", false],
  ["a page that isn't full", undefined, [event("c", 20)], 0, "c", false],
  ["an empty page", door, [], 0, "a b", false],
  ["a page without the oldest events", door, [event("c", 60), event("a", 50)], 0, "a b c", false],
  ["a page that ends after what is known", door, [event("d", 80), event("c", 60)], 0, "c d", true],
  ["a page after days", door, [event("c", 60)], 45, "a c", false],
])("keeps of %s what makes the log whole", (_, log, data, limit, ids, hasMore) => {
  const before: Record<string, EventLog> = log ? { door: log } : {};
  const { door: after } = eventLogs(
    before,
    contactSensorLog.receiveEvents({ id: "door", data, batchSize: 2, limit, readOn: "" }),
  );
  expect(
    Object.keys(after?.events ?? {})
      .sort()
      .join(" "),
  ).toBe(ids);
  expect([after?.hasMore, after?.hasLoaded]).toEqual([hasMore, true]);
});

it("goes by the home's days, newest events first", () => {
  const at = (time: string) => Date.parse(`2024-07-01T${time}Z`);
  const events = { a: event("a", at("21:59")), b: event("b", at("22:01")), c: event("c", at("22:02")) };
  const days = groupByDay(events, { today: "2024-07-02", zone: "Europe/Rome" });
  expect([...days].slice(0, 2).map(([day, list]) => [day, list.map(({ id }) => id).join("")])).toEqual([
    ["2024-07-02", "cb"],
    ["2024-07-01", "a"],
  ]);
  expect(days.size).toBe(7);
  expect(groupByDay({}, { today: "2024-07-02", zone: "utc", skipLeadingEmptyDays: true }).size).toBe(0);
});

it("lets go of sounds that were removed, as far as a read goes back", () => {
  const events = { a: event("a", 60), b: event("b", 50), c: event("c", 40), d: event("d", 30) };
  const before = { hub: eventLogState({ events }) };
  const read = (...data: StreamEvent[]) => {
    const page = { id: "hub", data, batchSize: 2, limit: 0, readOn: "" };
    return Object.keys(eventLogs(before, quentaLog.receiveEvents(page)).hub?.events ?? {}).join("");
  };
  expect(read(event("a", 60), event("c", 40))).toBe("acd");
  expect(read(event("c", 40))).toBe("c");
  expect(read()).toBe("");
});
