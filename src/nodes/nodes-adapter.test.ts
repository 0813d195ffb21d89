import { afterEach, expect, it } from "vitest";
import { moveClock, now, resetClock } from "@/phone/clock";
import { frostProtectEncoders, heatingThermostatEncoders } from "./encoders";
import {
  confirmRequest,
  joinValues,
  nodesAdapter,
  optimisticallyUpdateNodeState,
  undoRequest,
  withAttributes,
  withReports,
} from "./nodes-adapter";
import { frostProtectReaders, heatingThermostatReaders } from "./readers";
import { reported, testHome } from "./test-home";
import type { FeatureAttribute, Node } from "./types";

const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const [zone] = testHome().filter(({ id }) => id === "zone1-heating") as [Node];
const report = (target: number, time: number) => (node: Node) =>
  withAttributes(node, reported({ [TARGET]: target }, time));
/** A report over the channel, which came a while ago. */
const hear = (target: number, time: number, age: number) => (node: Node) =>
  withReports(
    node,
    reported({ [TARGET]: target }, time).map((attribute) => ({ ...attribute, arrivedAt: now() - age })),
  );
const request = (target: number, id: string) => (node: Node) =>
  optimisticallyUpdateNodeState(node, [heatingThermostatEncoders.targetHeatTemperature(target)], id);
const take = (target: number, id: string) => (node: Node) =>
  confirmRequest(node, [heatingThermostatEncoders.targetHeatTemperature(target)], id);
const undo = (id: string) => (node: Node) => undoRequest(node, id);
const targetOf = (node?: Node) => heatingThermostatReaders.targetHeatTemperature(node?.featureAttributes);

afterEach(resetClock);

it.each([
  ["a read", [], report(21, 2000), 21],
  ["a change that the platform hasn't heard of yet", [hear(22, 3000, 1000)], report(21, 2000), 22],
  ["what the home reports after its clock has gone back", [hear(22, 3000, 60_000)], report(21, 2000), 21],
  [
    "the later of two changes at the same time",
    [hear(21, 3000, 2000), hear(22, 3000, 1000)],
    report(21, 3000),
    22,
  ],
  [
    "a change that the platform hasn't heard of yet, of a home without times",
    [hear(22, 0, 1000)],
    report(21, 0),
    22,
  ],
  ["what a home without times reports a while later", [hear(22, 0, 6000)], report(21, 0), 21],
  ["a request that the read doesn't know yet", [request(25, "a")], report(20, 1000), 25],
  ["a request that is on its way, whatever is read", [request(25, "a")], report(21, 2000), 25],
  [
    "a read that is newer than what the home has taken",
    [request(25, "a"), take(25, "a")],
    report(21, 2000),
    21,
  ],
])("shows %s", (_, before, read, shown) => {
  const held = before.reduce((node, change) => change(node), zone);
  expect(targetOf(nodesAdapter.merge([held], [read(zone)], now() + 1)[0])).toBe(shown);
});

it("shows a wanted value while the home still reports what came of the one before", () => {
  const wanted = [request(21, "a"), request(22, "b")].reduce((node, change) => change(node), zone);
  const late = withReports(wanted, reported({ [TARGET]: 21 }, 2000));
  expect([late, undo("b")(late)].map(targetOf)).toEqual([22, 21]);
  expect(targetOf(withReports(take(22, "b")(late), reported({ [TARGET]: 18 }, 3000)))).toBe(18);
});

it("keeps a change that was accepted while the home was being read", () => {
  const readAt = now() - 1;
  const held = [request(22, "a"), take(22, "a")].reduce((node, change) => change(node), zone);
  expect(targetOf(nodesAdapter.merge([held], [report(21, 2000)(zone)], readAt)[0])).toBe(22);
});

it.each([
  ["before a later one", [request(22, "a"), take(22, "a"), request(23, "b")], 500],
  ["after a later one was asked for", [request(22, "a"), request(23, "b"), take(22, "a")], 1500],
])("returns to what was accepted during a read, %s, once that one fails", (_, changes, begin) => {
  const start = now();
  const held = changes.reduce((node, change, place) => {
    moveClock(start + 1000 * place);
    return change(node);
  }, zone);
  const [node = zone] = nodesAdapter.merge([held], [report(21, 2000)(zone)], start + begin);
  expect(targetOf(undo("b")(node))).toBe(22);
});

it("keeps an accepted change when the outcome of an earlier one comes late, but not when somebody else's comes", () => {
  const steps = [request(21, "a"), take(21, "a"), request(22, "b"), take(22, "b")];
  const wanted = steps.reduce((node, change) => change(node), zone);
  const isLate = ({ value }: FeatureAttribute) => value === 21;
  const reports = [21, 18].map((target) => withReports(wanted, reported({ [TARGET]: target }, 2000), isLate));
  expect(reports.map(targetOf)).toEqual([22, 18]);
});

it.each([
  [
    "a read that knew more than a slow hub reports only now",
    (node: Node) => report(22, now() - 5000)(node),
    22,
  ],
  ["what the hub itself has reported last, whatever its clock says", hear(22, now() - 5000, 1000), 21],
  ["what the home reports after its clock has gone back", report(22, now() + 3_600_000), 21],
])("shows %s", (_, before, shown) => {
  const late = withReports(before(zone), reported({ [TARGET]: 21 }, now() - 20_000));
  expect(targetOf(late)).toBe(shown);
});

it("keeps a request for what the home has never held", () => {
  const held = optimisticallyUpdateNodeState(zone, [frostProtectEncoders.frostProtectTemperature(9)], "a");
  const [node] = nodesAdapter.merge([held], [zone]);
  expect(frostProtectReaders.frostProtectTemperature(node?.featureAttributes)).toBe(9);
});

it("gives up a request that the home never took", () => {
  const held = request(25, "a")(zone);
  moveClock(now() + 61_000);
  expect(targetOf(nodesAdapter.merge([held], [zone])[0])).toBe(20);
});

it.each([
  ["to what the home reported", [request(25, "a"), undo("a")], 20],
  ["not while a later request stands", [request(25, "a"), request(26, "b"), undo("a")], 26],
  ["never to another request", [request(25, "a"), request(26, "b"), undo("b")], 20],
  ["not when the home has reported since", [request(25, "a"), report(18, 2000), undo("a")], 18],
])("takes a failed request back %s", (_, changes, shown) => {
  expect(targetOf(changes.reduce((node, change) => change(node), zone))).toBe(shown);
});

it.each([
  ["a value that differs", 21, 60_000, 21],
  ["not what the home has reported since the read began", 21, 0, 20],
])("joins %s to what is known", (_, read, age, shown) => {
  const held = hear(20, 1000, age)(zone);
  expect(targetOf(joinValues(held, reported({ [TARGET]: read }), now()))).toBe(shown);
  expect(joinValues(held, reported({ [TARGET]: 20 }), now())).toBe(held);
});

it.each([2000, 0])(
  "keeps the time of what nobody keeps current any more, until a read replaces it",
  (time) => {
    const timeOf = (node?: Node) =>
      node?.featureAttributes.find(({ attribute }) => attribute === "targetHeatTemperature")?.timestamp;
    const held = nodesAdapter.letReplace([hear(22, 3000, 1000)(zone)]);
    expect([targetOf(held[0]), timeOf(held[0])]).toEqual([22, 3000]);
    const read = nodesAdapter.merge(held, [report(21, time)(zone)], now() + 1);
    expect([targetOf(read[0]), timeOf(read[0])]).toEqual([21, time]);
  },
);
