import { expect, it } from "vitest";
import { nodeClassType, securityConfiguration } from "../features";
import { optimisticallyUpdateNodeState } from "../nodes-adapter";
import { reported } from "../test-home";
import type { Node, NodeUpdate } from "../types";
import { decode, keepMembers } from "./alarm-decoder";
import { encode, encodePINSchedules, type SecurityChange } from "./alarm-encoder";
import { addDeviceConfig, addRole, Handlers, removeDevices, removeRole } from "./membership";
import { isArmed } from "./security-state";
import { alarmValues, testAlarm } from "./test-alarm";

const AWAY = "away_mode_configuration_v1";
const ASLEEP = "asleep_mode_configuration_v1";
const ACTIVITY = "security_alarming_activity_v1";

const device = (id: string, kind = "contact.sensor", parentNodeId?: string): Node => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId,
  featureAttributes: [],
});
const door = device("door");
const siren = device("siren", "siren");
const sirenLight: Node = {
  ...device("siren-light", "siren.light", "siren"),
  featureAttributes: reported({ "device_management_v1.productType": "LIGHT" }),
};
const devices = [door, siren, sirenLight, device("camera", "camera")];

/** The written values by "<feature>.<attribute>". */
const written = (updates: readonly NodeUpdate[]) =>
  Object.fromEntries(
    updates.flatMap((update) =>
      update.type === "NODE_UPDATE"
        ? update.payload.updates.map(({ featureName, attribute, value }) => [
            `${featureName}.${attribute}`,
            value,
          ])
        : [],
    ),
  );

it.each([
  { state: "ARMED" },
  { state: "ARMING_GRACE", armingGraceEnd: 31_000 },
  { state: "ALARMING_GRACE", alarmingGraceEnd: 21_000 },
  {
    state: "ALARMING",
    alarmReport: { start: 500, end: undefined, events: [{ productId: "door", timestamp: 700 }] },
  },
])("reads the alarm while it is $state", ({ state, ...expected }) => {
  const node = testAlarm(["door"], {
    ...alarmValues("AWAY", state),
    [`${ACTIVITY}.startTime`]: 500,
    [`${ACTIVITY}.events`]: [{ deviceNodeID: "door", timestamp: 700 }],
  });
  const nothing = { armingGraceEnd: undefined, alarmingGraceEnd: undefined, alarmReport: undefined };
  const common = {
    mode: "away",
    securitySystemState: state,
    modeValid: { home: true, away: true, asleep: true },
  };
  expect(decode(node, devices)).toMatchObject({ ...common, ...nothing, ...expected });
});

it.each([
  { values: alarmValues("AWAY"), armed: true },
  { values: alarmValues("HOME"), armed: false },
  { values: alarmValues("AWAY", "INVALID"), armed: false },
  // All that could raise the alarm has gone offline since.
  { values: { ...alarmValues("AWAY"), [`${AWAY}.isValid`]: false }, armed: false },
  { values: { ...alarmValues("AWAY"), [`${ASLEEP}.isValid`]: false }, armed: true },
])("calls a home armed if its alarm can go off: $values", ({ values, armed }) => {
  const alarm = decode(testAlarm([], values), []);
  expect(alarm && isArmed(alarm)).toBe(armed);
});

it("takes a mode that the home was merely asked for as none", () => {
  const node = testAlarm();
  const wish = { ...securityConfiguration, attribute: "mode", value: "AWAY" };
  const asked = optimisticallyUpdateNodeState(node, [wish], "request");
  expect(decode(asked, [])?.mode).toBe("home");
  expect(decode({ ...node, featureAttributes: reported(alarmValues("PARTY")) }, [])).toBeUndefined();
});

it("leaves out what has left the home or the alarm", () => {
  const node = testAlarm(["door", "gone", "siren"], {
    [`${AWAY}.triggeringDevices`]: ["gone", "camera", "door"],
  });
  const alarm = decode(node, devices);
  expect(alarm?.devices).toEqual(["door", "siren"]);
  expect(alarm?.triggers).toEqual({ home: [], away: ["camera", "door"], asleep: [] });
  expect(alarm && keepMembers(alarm).triggers.away).toEqual(["door"]);
});

const changes: [SecurityChange, Record<string, unknown>][] = [
  [{ mode: "away" }, { "security_lite_configuration_v1.mode": "AWAY" }],
  [
    { mode: "asleep", triggers: { asleep: [] } },
    { "security_lite_configuration_v1.mode": "ASLEEP", [`${ASLEEP}.triggeringDevices`]: [] },
  ],
  [{ alarmingGraceChirp: { away: "OFF" } }, { [`${AWAY}.alarmingGraceChirp`]: "OFF" }],
  [
    { actions: { sos: ["siren"] }, numberOfTriggersToAlarm: { asleep: 2 } },
    {
      "sos_mode_configuration_v1.alarmingDevices": ["siren"],
      [`${ASLEEP}.numberOfTriggeredDevicesToStartAlarming`]: 2,
    },
  ],
  [{ numberOfTriggersToAlarm: { asleep: 0 }, armingGracePeriod: 0, enableMimicMode: false }, {}],
  [
    { enableAlarmingGraceLightFlashing: false },
    { "security_lite_configuration_v1.enableAlarmingGraceLightFlashing": false },
  ],
];
it.each(changes)("writes %j", (change, expected) => {
  expect(written(encode(change, { id: "alarm" }))).toEqual(expected);
});

it("changes the PIN schedule of one person only", () => {
  const schedule = { useSchedule: false, disarmSchedule: [] };
  const node = testAlarm([], { "schedules.schedules": { olivia: schedule, george: schedule } });
  const next = { ...schedule, useSchedule: true };
  expect(written(encodePINSchedules("george", next, node))).toEqual({
    "schedules.schedules": { olivia: schedule, george: next },
  });
});

const link = (boundNode: string) => ({ bindingGroupId: "DEVICES", boundNode });

it("lets a siren come and go with its light, and a camera watch", () => {
  const alarm = testAlarm(["door", "siren"], {
    [`${AWAY}.alarmingDevices`]: ["siren", "camera"],
    [`${AWAY}.monitoringCameras`]: ["garden"],
    [`${ASLEEP}.triggeringDevices`]: ["door"],
  });
  expect(written(addDeviceConfig({})([siren], alarm, devices))).toEqual({
    "links_v1.links": ["door", "siren", "siren-light"].map(link),
  });
  expect(written(removeDevices([siren], alarm, devices))).toEqual({
    "links_v1.links": [link("door")],
    [`${AWAY}.alarmingDevices`]: ["camera"],
  });
  const tasks = { monitoring: ["away", "sos"], trigger: ["home"], action: ["home", "sos"] } as const;
  const added = addDeviceConfig(tasks)([device("camera", "camera")], alarm, devices);
  expect(Object.entries(written(added))).toEqual([
    ["links_v1.links", ["door", "siren", "camera"].map(link)],
    ["home_mode_configuration_v1.triggeringDevices", ["camera"]],
    ["sos_mode_configuration_v1.alarmingDevices", ["camera"]],
    [`${AWAY}.monitoringCameras`, ["garden", "camera"]],
  ]);
});

it("gives devices tasks that a mode knows", () => {
  const alarm = testAlarm([], { [`${AWAY}.triggeringDevices`]: ["door"] });
  const triggersOf = (updates: NodeUpdate[]) => written(updates)[`${AWAY}.triggeringDevices`];
  expect(triggersOf(addRole("trigger", "away", "window", alarm))).toEqual(["door", "window"]);
  expect(triggersOf(addRole("trigger", "away", "door", alarm))).toEqual(["door"]);
  expect(triggersOf(removeRole("trigger", "away", "door", alarm))).toEqual([]);
  expect(addRole("action", "home", "siren", alarm)).toEqual([]);
  expect(Handlers.action.home).toBeUndefined();
  expect(triggersOf(Handlers.trigger.away?.([siren], alarm, []) ?? [])).toEqual(["door", "siren"]);
});
