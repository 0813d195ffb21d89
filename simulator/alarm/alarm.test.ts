/*
 * Plays the alarm through a simulated household, from sensor reports and mode requests to what the
 * siren, the keypad, a light and the timeline make of them. Before each test a fresh home is
 * opened with connectAlarm attached, and the helpers are bound to it. Time stands still until
 * moveTo sets it to a number of seconds after NOON, so that grace periods are crossed by exact
 * amounts. Many checks compare household(), which gives mode, alarm state, siren and keypad in
 * that order.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { Attributes } from "../attributes";
import { NOON, openStillHome, type StillHome } from "../still-home";
import { MODE, STATE } from "./alarm";
import { connectAlarm } from "./connections";
import { alarmHistory } from "./history";
import { keypadRoutes } from "./keypad";

const ALARM = "elm-road-hub-alarm";
const SIREN = "siren_v1.alarmActive";
const KEYPAD = "keypad_v1.state";
const IS_OPEN = "contact_sensor_v1.isOpen";

let home: StillHome["home"];
let moveTo: StillHome["moveTo"];
let nodeOf: StillHome["nodeOf"];
let valuesOf: StillHome["valuesOf"];
let tell: (query: Record<string, unknown>) => unknown;
beforeEach(() => {
  // Only setTimeout is faked. Date stays real, and the home's own time is moved by moveTo.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  ({ home, moveTo, nodeOf, valuesOf } = openStillHome(connectAlarm));
  const owner = home.accounts.find(({ id }) => id === "user-owner");
  const answer = alarmHistory(home)["GET /1.0/security/timeline"];
  tell = (query) =>
    owner && answer?.(owner, { query: new URLSearchParams({ homeId: "elm-road", ...query }) } as never);
});
afterEach(() => void vi.useRealTimers());

const report = (id: string, given: Attributes) => home.change(nodeOf(id), given);
const setMode = (value: string, userId = "user-owner") => {
  const outcome = home.request(
    ALARM,
    [{ featureName: "security_lite_configuration_v1", attribute: "mode", value }],
    { userId },
  );
  // Runs the timers that fall due within 300 ms, so that their effects are there before a test
  // looks at the home.
  vi.advanceTimersByTime(300);
  return outcome.status;
};
/** The alarm with what its siren and its keypad do. */
const household = () => [
  valuesOf(ALARM)[MODE],
  valuesOf(ALARM)[STATE],
  valuesOf("siren")[SIREN],
  valuesOf("keypad")[KEYPAD],
];

it("arms after a moment, goes off a moment after the door opens, and ends when somebody disarms it", () => {
  expect(setMode("AWAY")).toBe("VALID");
  expect(household()).toEqual(["AWAY", "ARMING_GRACE", false, "EXIT_DELAY"]);
  // Nothing is heard during ARMING_GRACE, so somebody can leave through the front door. Closing it
  // makes the later opening a change again.
  report("front-door-sensor", { [IS_OPEN]: true });
  report("front-door-sensor", { [IS_OPEN]: false });
  moveTo(30);
  expect(household()).toEqual(["AWAY", "ARMED", false, "FULL_ARMED"]);

  // The away mode doesn't list the window among its triggering devices, so its opening starts
  // nothing.
  report("kitchen-window-sensor", { [IS_OPEN]: false });
  report("kitchen-window-sensor", { [IS_OPEN]: true });
  expect(household()).toEqual(["AWAY", "ARMED", false, "FULL_ARMED"]);
  report("front-door-sensor", { [IS_OPEN]: true });
  expect(household()).toEqual(["AWAY", "ALARMING_GRACE", false, "ENTRY_DELAY"]);
  moveTo(60);
  expect(household()).toEqual(["AWAY", "ALARMING", true, "IN_ALARM"]);
  // Once the alarm has a first event it writes down later ones too, so the hallway joins the door.
  report("hallway-motion-sensor", { "motion_v1.inMotion": true });
  expect(valuesOf(ALARM)["security_alarming_activity_v1.events"]).toMatchObject([
    { deviceName: "Front door", eventType: "CONTACT_OPEN" },
    { deviceName: "Hallway", eventType: "MOTION_STARTED" },
  ]);

  moveTo(120);
  setMode("HOME");
  expect(household()).toEqual(["HOME", "ARMED", false, "DISARM"]);
  // The timeline runs from new to old. The cycle is named after second 60, when the alarm went
  // off, not after second 30, when the door opened.
  expect(tell({ to: home.now(), limit: 3 })).toEqual([
    { type: "modeChange", mode: "home", name: "Olivia", timestamp: NOON + 120_000 },
    {
      ...{ type: "report", mode: "away", timestamp: NOON + 60_000, end: NOON + 120_000 },
      ...{ securityCycleId: `cycle-${NOON + 60_000}`, events: [{}, {}].map(() => expect.any(Object)) },
    },
    { type: "modeChange", mode: "away", name: "Olivia", timestamp: NOON },
  ]);
});

it("gives no second moment to who changes the mode while leaving, and none to who calls for help", () => {
  setMode("AWAY");
  moveTo(20);
  // The grace that began at 0 still ends at 30. A second one from here would last until 50.
  setMode("ASLEEP");
  moveTo(30);
  expect(household()).toEqual(["ASLEEP", "ARMED", false, "PARTIAL_ARMED"]);
  setMode("SOS");
  expect(household()).toEqual(["SOS", "ALARMING", true, "SOS"]);
});

it("listens to its keypad", () => {
  // UNARMED and HOME both show as DISARM, but DISARM pressed at the keypad leads to HOME.
  setMode("UNARMED");
  expect(household()).toEqual(["UNARMED", "ARMED", false, "DISARM"]);
  report("keypad", { [KEYPAD]: "FULL_ARMED" });
  expect(household()).toEqual(["AWAY", "ARMING_GRACE", false, "EXIT_DELAY"]);
  report("keypad", { [KEYPAD]: "DISARM" });
  expect(household()).toEqual(["HOME", "ARMED", false, "DISARM"]);
});

it.each([
  { reason: "a guest", userId: "user-guest", status: "NOT_AUTHORIZED" },
  {
    reason: "a mode that it can't work in",
    given: { "away_mode_configuration_v1.isValid": false },
    status: "INVALID",
  },
  {
    reason: "an offline hub",
    id: "elm-road-hub",
    given: { "physical_device_v1.presence": "ABSENT" },
    status: "OFFLINE",
  },
])("refuses $reason", ({ id = ALARM, given = {}, userId, status }) => {
  // A case without given changes no attributes. One without userId asks as the owner, because an
  // undefined argument takes the default of setMode.
  report(id, given);
  expect(setMode("AWAY", userId)).toBe(status);
  expect(household()).toEqual(["HOME", "ARMED", false, "DISARM"]);
});

it("tells its history in pages, of the wanted kinds", () => {
  const all = tell({ to: home.now(), limit: 100 }) as { timestamp: number; type: string }[];
  const first = tell({ to: home.now(), limit: 20 }) as typeof all;
  // The end of the range is inclusive, so the next page has to begin one millisecond before the
  // last entry of the first.
  const next = tell({ to: (first.at(-1)?.timestamp ?? 0) - 1, limit: 20 });
  expect([...first, ...(next as typeof all)]).toEqual(all.slice(0, 40));
  expect(tell({ to: home.now(), limit: 100, filter: "report|GLASS_BREAK" })).toEqual(
    all.filter(({ type }) => type !== "modeChange"),
  );
});

const TRIGGERS = "away_mode_configuration_v1.triggeringDevices";
const COUNT = "away_mode_configuration_v1.numberOfTriggeredDevicesToStartAlarming";
/**
 * Closes the contact again at once, so that the next call is a fresh opening.
 */
const open = (id: string) => {
  report(id, { [IS_OPEN]: true });
  report(id, { [IS_OPEN]: false });
};

it("waits for a second device of the mode with two steps, for five minutes", () => {
  report(ALARM, { [TRIGGERS]: ["front-door-sensor", "hallway-motion-sensor"], [COUNT]: 2 });
  setMode("AWAY");
  moveTo(30);
  open("front-door-sensor");
  // The same device twice counts as one, and the window doesn't count because the mode doesn't
  // listen to it.
  open("front-door-sensor");
  open("kitchen-window-sensor");
  expect(valuesOf(ALARM)[STATE]).toBe("ARMED");
  // The door opened at 30, which is 301 seconds ago and just too long. The hallway is therefore
  // the first of two again, until the door opens once more.
  moveTo(331);
  report("hallway-motion-sensor", { "motion_v1.inMotion": true });
  expect(valuesOf(ALARM)[STATE]).toBe("ARMED");
  open("front-door-sensor");
  expect(valuesOf(ALARM)[STATE]).toBe("ALARMING_GRACE");
});

it("has chosen lights flash as long as it goes off", () => {
  const power = (id: string) => [
    valuesOf(id)["on_off_device_v1.mode"],
    valuesOf(id)["identify_device_v1.identifyModeActive"],
  ];
  // Starting from OFF shows that the alarm puts the earlier state back, and doesn't merely stop
  // the flashing.
  report("garden-light", { "on_off_device_v1.mode": "OFF" });
  report(ALARM, { "sos_mode_configuration_v1.alarmingDevices": ["garden-light", "siren"] });
  setMode("SOS");
  expect([...power("garden-light"), valuesOf("siren")[SIREN]]).toEqual(["ON", true, true]);
  moveTo(300);
  expect(power("garden-light")).toEqual(["ON", true]);
  setMode("HOME");
  expect([...power("garden-light"), valuesOf("siren")[SIREN]]).toEqual(["OFF", false, false]);
});

it("can't guard the home in a mode without a sensor in reach", () => {
  const isValid = () => valuesOf(ALARM)["asleep_mode_configuration_v1.isValid"];
  // The front door sensor is the only trigger of the asleep mode, so its absence alone makes the
  // mode invalid.
  report("front-door-sensor", { "physical_device_v1.presence": "ABSENT" });
  expect(isValid()).toBe(false);
  report("front-door-sensor", { "physical_device_v1.presence": "PRESENT" });
  expect(isValid()).toBe(true);
});

it("takes a PIN at its keypad only at the times when that is valid", () => {
  const atKeypad = (body: object) =>
    keypadRoutes(home)["POST /control/keypad"]?.({ body: { homeId: "elm-road", ...body } } as never);
  const elmRoad = home.homes.find(({ id }) => id === "elm-road");
  // Writes into the pins that the home already holds, where the keypad route looks them up.
  Object.assign(elmRoad?.pins ?? {}, { "user-guest": "2468" });
  // Monday from 11:30 to 12:30, by the home's clock.
  const disarmSchedule = [{ dayIndex: 1, time: "11:30", duration: 60 }];
  report(ALARM, { "schedules.schedules": { "user-guest": { useSchedule: true, disarmSchedule } } });
  atKeypad({ mode: "away" });
  expect(() => atKeypad({ mode: "home", pin: "1111" })).toThrow();
  // It is now 12:31, a minute after the schedule ends, so the right PIN is refused. Back at 12:00
  // the same PIN works.
  moveTo(31 * 60);
  expect(() => atKeypad({ mode: "home", pin: "2468" })).toThrow();
  moveTo(0);
  expect(atKeypad({ mode: "home", pin: "2468" })).toMatchObject({ name: "George" });
  expect(tell({ to: home.now(), limit: 1 })).toMatchObject([{ mode: "home", name: "George" }]);
});
