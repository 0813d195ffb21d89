import { linksEncoders, mordellNodeUpdate } from "../encoders";
import { light } from "../lights/lights";
import { findChildren } from "../lookups";
import { linksReaders, type Reader } from "../readers";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { modeEncoders } from "./alarm-encoder";
import { modeReaders } from "./alarm-readers";
import type { SecurityMode } from "./security-state";
import { siren } from "./siren";

type Nodes = readonly Node[];

/** What the links of the alarm call its members. */
const DEVICES = "DEVICES";

interface List {
  read: Reader<string[] | undefined>;
  write: (ids: unknown) => FeatureUpdate;
}
type ListName = "triggeringDevices" | "alarmingDevices" | "monitoringCameras";
const listOf = (mode: "home" | "away" | "asleep", name: ListName): List => ({
  read: modeReaders[mode][name],
  write: modeEncoders[mode][name],
});

/** The lists in which the modes keep their devices, by what these do. Not every mode knows each of them. */
const lists = {
  trigger: {
    home: listOf("home", "triggeringDevices"),
    away: listOf("away", "triggeringDevices"),
    asleep: listOf("asleep", "triggeringDevices"),
  },
  action: {
    away: listOf("away", "alarmingDevices"),
    asleep: listOf("asleep", "alarmingDevices"),
    sos: { read: modeReaders.sos.alarmingDevices, write: modeEncoders.sos.alarmingDevices },
  },
  monitoring: {
    home: listOf("home", "monitoringCameras"),
    away: listOf("away", "monitoringCameras"),
    asleep: listOf("asleep", "monitoringCameras"),
  },
};
export type Role = keyof typeof lists;
const findList = (role: Role, mode: SecurityMode) =>
  (lists[role] as Partial<Record<SecurityMode, List>>)[mode];

const without = (held: readonly string[] = [], ids: readonly string[]) =>
  held.filter((id) => !ids.includes(id));

const update = (alarm: Node, updates: FeatureUpdate[]): NodeUpdate[] =>
  updates.length > 0 ? [mordellNodeUpdate(alarm.id, updates)] : [];

const encodeRole = (role: Role, mode: SecurityMode, id: string, alarm: Node): FeatureUpdate[] => {
  const list = findList(role, mode);
  return list ? [list.write([...without(list.read(alarm.featureAttributes), [id]), id])] : [];
};

/** Gives a device something to do in a mode. Nothing for a mode that doesn't know it. */
export const addRole = (role: Role | readonly Role[], mode: SecurityMode, id: string, alarm: Node) =>
  update(
    alarm,
    [role].flat().flatMap((each) => encodeRole(each, mode, id, alarm)),
  );

export const removeRole = (role: Role | readonly Role[], mode: SecurityMode, id: string, alarm: Node) =>
  update(
    alarm,
    [role].flat().flatMap((each) => {
      const list = findList(each, mode);
      return list ? [list.write(without(list.read(alarm.featureAttributes), [id]))] : [];
    }),
  );

/** A siren comes and goes with its light. */
function withLight(device: Node, nodes: Nodes): string[] {
  const lamp = siren.isProfile(device) ? findChildren(device.id, nodes).find(light.isProfile) : undefined;
  return [device.id, ...(lamp ? [lamp.id] : [])];
}

/** What a device does in which modes. */
export type DeviceConfiguration = { [Name in Role]?: readonly SecurityMode[] };

/** Works out what has to be written for a device. */
export type DeviceHandler = (devices: readonly [Node], alarm: Node, nodes: Nodes) => NodeUpdate[];

const roles: readonly Role[] = ["trigger", "action", "monitoring"];

/** Makes a device part of the alarm, and gives it something to do in some modes. */
export const addDeviceConfig =
  (configuration: DeviceConfiguration): DeviceHandler =>
  ([device], alarm, nodes) => {
    const ids = withLight(device, nodes);
    const links = linksReaders.links(alarm.featureAttributes) ?? [];
    const others = links.filter(({ boundNode }) => !ids.includes(boundNode));
    return update(alarm, [
      linksEncoders.links([...others, ...ids.map((boundNode) => ({ bindingGroupId: DEVICES, boundNode }))]),
      ...roles.flatMap((role) =>
        (configuration[role] ?? []).flatMap((mode) => encodeRole(role, mode, device.id, alarm)),
      ),
    ]);
  };

/** Takes a device out of the alarm, and out of all that it did there. */
export const removeDevices: DeviceHandler = ([device], alarm, nodes) => {
  const ids = withLight(device, nodes);
  const links = linksReaders.links(alarm.featureAttributes) ?? [];
  const tasks = Object.values(lists).flatMap((ofRole): List[] => Object.values(ofRole));
  return update(alarm, [
    linksEncoders.links(links.filter(({ boundNode }) => !ids.includes(boundNode))),
    ...tasks.flatMap(({ read, write }) => {
      const held = read(alarm.featureAttributes) ?? [];
      return held.some((id) => ids.includes(id)) ? [write(without(held, ids))] : [];
    }),
  ]);
};

/** What gives a device each role in each mode that knows it. */
export const Handlers = Object.fromEntries(
  roles.map((role) => [
    role,
    Object.fromEntries(
      Object.keys(lists[role]).map((mode): [string, DeviceHandler] => [
        mode,
        ([{ id }], alarm) => addRole(role, mode as SecurityMode, id, alarm),
      ]),
    ),
  ]),
) as Record<Role, Partial<Record<SecurityMode, DeviceHandler>>>;
