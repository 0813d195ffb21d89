/*
 * Drives the automation runner through whole homes: each test puts one automation into a new
 * simulated home, sets the clock to a time of day, then reports sensor values or moves the clock,
 * and looks at the devices and the recorded runs. openHome builds the home and hands back the
 * functions that the tests work with. begin has to come first, since it sets the clock. Both goTo
 * and report wait until every recorded run has its results, so what a test reads next has settled.
 */
import { expect, it } from "vitest";
import type { ActionEvent } from "@/api/actions-service";
import { type Attributes, attributesOf, POWER, PRESENCE } from "../attributes";
import { nodeChanges } from "../node-changes";
import { SimulatedHome } from "../simulated-home";
import { automationsOf } from "./record";
import { automationRunner } from "./runner";

const whenDoorOpens: ActionEvent = { id: "front-door-sensor", group: "when", type: "contactsensor" };
const whileDark: ActionEvent = { id: "", group: "while", type: "lightdark", settings: { condition: "DARK" } };
const lightOn: ActionEvent = {
  id: "hallway-light",
  group: "then",
  type: "light",
  settings: { status: "ON", brightness: 40 },
};
const OPEN = { "contact_sensor_v1.isOpen": true };

/** A home on a summer's day that has only this automation. */
function openHome(time: string, ...events: ActionEvent[]) {
  const home = new SimulatedHome();
  const runner = automationRunner(home, nodeChanges(home));
  const place = home.homes.find(({ id }) => id === "elm-road");
  if (!place) throw new Error("There is no such home");
  const automations = automationsOf(home, place);
  const action = { id: "it", name: "It", enabled: true, events };
  // The list is emptied and filled in place, because the runner asks automationsOf for it again at
  // every start. The test keeps the same action object, and so sees what the runner does to its
  // events.
  automations.splice(0, automations.length, { action, madeBy: "user-owner", runs: [] });
  const runs = () => automations[0]?.runs ?? [];
  // A run is recorded with an empty list of results, which is filled only when all its steps have
  // ended. With no run at all the check passes at once. An automation without a "then" step would
  // never settle, as its results stay empty.
  const settle = () => expect.poll(() => runs().every(({ results }) => results.length > 0)).toBe(true);
  const goTo = async (clock: string) => {
    // The offset is written out, so the instant doesn't depend on the machine's time zone: 23:00
    // here is 22:00 UTC.
    home.clock.set({ now: Date.parse(`2026-07-06T${clock}+01:00`), speed: 0 });
    home.live();
    runner.live();
    await settle();
  };
  const find = (id: string) => {
    const node = home.graph.get(id);
    if (!node) throw new Error(`There is no ${id}`);
    return node;
  };
  return {
    goTo,
    async report(id: string, values: Attributes) {
      home.change(find(id), values);
      await settle();
    },
    read: (id: string, name = POWER) => attributesOf(find(id))[name],
    remove: (id: string) => home.graph.remove(id),
    runs,
    action,
    begin: () => goTo(time),
  };
}

it("lights the hall for five minutes when a door opens in the dark, and never by day", async () => {
  const { begin, goTo, report, read } = openHome("12:00", whenDoorOpens, whileDark, {
    ...lightOn,
    duration: 300,
  });
  await begin();
  await report("front-door-sensor", OPEN);
  expect(read("hallway-light")).toBe("OFF");
  // The sensor goes back to shut, so that the report at 23:00 is an opening again and not a
  // repeated value.
  await report("front-door-sensor", { "contact_sensor_v1.isOpen": false });
  await goTo("23:00");
  await report("front-door-sensor", OPEN);
  expect(read("hallway-light")).toBe("ON");
  await goTo("23:04");
  expect(read("hallway-light")).toBe("ON");
  // The step ran at 23:00 with a duration of 300 seconds, so its return is due at 23:05. A return
  // counts as due at that very moment, not just after it.
  await goTo("23:05");
  expect(read("hallway-light")).toBe("OFF");
});

it("leaves a light alone that somebody has switched meanwhile", async () => {
  const { begin, goTo, report, read } = openHome("23:00", whenDoorOpens, { ...lightOn, duration: 300 });
  await begin();
  await report("front-door-sensor", OPEN);
  // Off and on again leaves the light as the automation left it. Only the sequence id of the last
  // switch tells that somebody was there, and so the return planned for 23:05 is dropped when live
  // runs at 23:30.
  await report("hallway-light", { [POWER]: "OFF" });
  await report("hallway-light", { [POWER]: "ON" });
  await goTo("23:30");
  expect(read("hallway-light")).toBe("ON");
});

/**
 * Offsets are in seconds: -1800 is half an hour before the event. The rows below fit a sunset at
 * 20:00.
 */
const sun = (settings: object): ActionEvent => ({
  id: "",
  group: "when",
  type: "sunrisesunset",
  settings: { ...settings },
});
const warm: ActionEvent = {
  id: "downstairs-heating",
  group: "when",
  type: "temperature",
  settings: { condition: "ABOVE", temperature: 24 },
};
/**
 * Starts are minutes after midnight, so 720 is noon: a door opened at 11:00 falls into ARM, one at
 * 13:00 into DISARM. All days are alike, so the date in goTo doesn't matter.
 */
const armedUntil = (minutes: number): ActionEvent => ({
  id: "",
  group: "while",
  type: "schedule",
  settings: {
    schedule: Object.fromEntries(
      ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"].map((day) => [
        day,
        [
          { start: 0, value: { state: "ARM" } },
          { start: minutes, value: { state: "DISARM" } },
        ],
      ]),
    ),
  },
});
const ROOM = "temperature_sensor_v1.temperature";

// Each row holds its name, the time to begin at, the triggers and conditions, what happens then,
// and how many runs that makes. What happens is either a time to go to or a report of one node.
// The rows with 24.5 and 24 show that the limit itself doesn't count as above it.
it.each<[string, string, ActionEvent[], string | [string, Attributes], number]>([
  ["at sunset", "19:59", [sun({ event: "SUNSET" })], "20:00", 1],
  ["half an hour before it", "19:29", [sun({ event: "SUNSET", offset: -1800 })], "19:30", 1],
  ["not yet half an hour after it", "19:59", [sun({ event: "SUNSET", offset: 1800 })], "20:29", 0],
  ["after a jump over sunrise", "03:00", [sun({ event: "SUNRISE", offset: 600 })], "11:00", 1],
  [
    "with something that moves",
    "12:00",
    [{ id: "hallway-motion-sensor", group: "when", type: "motionsensor" }],
    ["hallway-motion-sensor", { "motion_v1.inMotion": true }],
    1,
  ],
  [
    "with a camera that sees something",
    "12:00",
    [{ id: "hallway-camera", group: "when", type: "corvelcamerasensor" }],
    ["hallway-camera", { "physical_device_v1.noticed": "somebody" }],
    1,
  ],
  ["with a room that gets warm", "12:00", [warm], ["downstairs-heating", { [ROOM]: 24.5 }], 1],
  ["not with one that is still cool", "12:00", [warm], ["downstairs-heating", { [ROOM]: 24 }], 0],
  ["in the hours of its week", "11:00", [whenDoorOpens, armedUntil(720)], ["front-door-sensor", OPEN], 1],
  ["not in the others", "13:00", [whenDoorOpens, armedUntil(720)], ["front-door-sensor", OPEN], 0],
])("starts %s", async (_, time, events, then, count) => {
  const { begin, goTo, report, runs } = openHome(time, ...events, lightOn);
  await begin();
  if (typeof then === "string") await goTo(then);
  else await report(...then);
  expect(runs()).toHaveLength(count);
});

it("does all that an automation can do", async () => {
  const does = (id: string, type: string, settings: object): ActionEvent => ({
    id,
    group: "then",
    type,
    settings: { ...settings },
  });
  const boost = { mode: "BOOST", target: 22, duration: 3600 };
  const { begin, report, runs, read } = openHome(
    "12:00",
    whenDoorOpens,
    lightOn,
    does("upstairs-lights", "productgroup", { status: "ON", brightness: -1 }),
    does("garage-plug", "activeplug", { status: "ON" }),
    does("hallway-camera", "corvelcamera", { status: "PRIVACY" }),
    does("downstairs-heating", "heating", boost),
    does("upstairs-heating", "heating", { mode: "OFF" }),
    does("kitchen-valve-control", "trvcontrol", boost),
    does("hot-water", "hotwater", { mode: "BOOST", duration: 3600 }),
    does("", "notification", { push: true, email: false, sms: false }),
  );
  await begin();
  await report("front-door-sensor", OPEN);
  const results = runs().flatMap((run) => run.results.map(({ id, result }) => `${id} ${result}`));
  // Comparing the failed texts with an empty list makes a failing test name the step and its
  // result. A notification has no id, so its text is just " DONE", which still passes the filter.
  expect(results.filter((text) => !text.endsWith(" DONE"))).toEqual([]);
  // The step asks for 3600 seconds, which encodeStep turns into a boost of 60 minutes. The node
  // then holds seconds again.
  expect(read("downstairs-heating", "transient_mode_v1.duration")).toBe(3600);
});

it("skips what is offline or unknown, and forgets a device with its home", async () => {
  const { begin, report, runs, remove, action, read } = openHome(
    "12:00",
    whenDoorOpens,
    { ...lightOn, id: "garden-light" },
    { id: "attic-fan", group: "then", type: "fan" },
    lightOn,
  );
  await begin();
  expect(read("garden-light", PRESENCE)).toBe("ABSENT");
  await report("front-door-sensor", OPEN);
  const results = runs().map(({ startedBy, results }) => [startedBy, ...results.map(({ result }) => result)]);
  // Results keep the order of the steps, and the light that comes last is still switched after two
  // failures before it.
  expect(results).toEqual([["contactsensor", "OFFLINE", "UNKNOWN", "DONE"]]);
  remove("hallway-light");
  expect(action.events.map(({ id }) => id)).toEqual(["front-door-sensor", "garden-light", "attic-fan"]);
});
