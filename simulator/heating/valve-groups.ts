import { randomUUID } from "node:crypto";
import { nodeClassType } from "@/nodes/features";
import { findThermostatNode, trvControl, VALVES } from "@/nodes/heating/classes";
import { getConsumerIds } from "@/nodes/lights/groups";
import { deviceManagementReaders, isPresent, linksReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { addDevice, firstValues } from "../device";
import type { SimulatedHome } from "../simulated-home";
import { valveControl } from "./devices";

const VALVE = "TRV";

/** Whether the app has asked for a group of radiator valves. */
export const isValveGroup = ({ graph }: SimulatedHome, group: Node) =>
  getConsumerIds(group).some(
    (id) => deviceManagementReaders.productType(graph.get(id)?.featureAttributes) === VALVE,
  );

const valvesOf = ({ featureAttributes }: Node) =>
  (linksReaders.links(featureAttributes) ?? [])
    .filter(({ bindingGroupId }) => bindingGroupId === VALVES)
    .map(({ boundNode }) => boundNode);

/** Makes a control of a new group of valves. */
export function makeValveControl(home: SimulatedHome, group: Node): void {
  const valveIds = getConsumerIds(group);
  const name = deviceManagementReaders.deviceName(group.featureAttributes) ?? "";
  const device = valveControl(group.parentNodeId ?? "", group.id, name, valveIds);
  group.nodeType = nodeClassType(device.nodeClass);
  home.change(group, firstValues(device));
  takeValvesOver(home, group);
}

/** A valve has one control. Those that it had before let it go. */
export function takeValvesOver(home: SimulatedHome, next: Node): void {
  const valveIds = valvesOf(next);
  for (const control of home.graph.all(next.homeId).filter(trvControl.isProfile)) {
    const links = linksReaders.links(control.featureAttributes) ?? [];
    const staying = links.filter(({ boundNode }) => !valveIds.includes(boundNode));
    if (control.id === next.id || staying.length === links.length) continue;
    const hasValves = staying.some(({ bindingGroupId }) => bindingGroupId === VALVES);
    if (hasValves) home.change(control, { "links_v1.links": staying });
    else home.graph.remove(control.id);
  }
}

/** How long the hub needs to make new controls, in milliseconds. */
const RELEASE_TIME = 3000;

/** Gives valves without a control one of their own, some time later. */
export function giveControls(
  { graph }: SimulatedHome,
  { id: hubId, homeId = "" }: Pick<Node, "id" | "homeId">,
  isMeant: (valve: Node) => boolean,
): void {
  setTimeout(() => {
    const nodes = graph.snapshot(homeId);
    for (const valve of nodes) {
      const isValve = deviceManagementReaders.productType(valve.featureAttributes) === VALVE;
      if (!isValve || !isMeant(valve) || findThermostatNode(valve.id, nodes)) continue;
      const name = deviceManagementReaders.deviceName(valve.featureAttributes) ?? "";
      addDevice(graph, valveControl(hubId, randomUUID(), name, [valve.id]), homeId, hubId);
    }
  }, RELEASE_TIME).unref();
}

/** For valves that have lost theirs: it has gone, or has other valves now. */
export function releaseValves(home: SimulatedHome, control: Node): void {
  const own = valvesOf(control);
  // One that was never set up has no control either, and can't be reached.
  giveControls(
    home,
    { id: control.parentNodeId ?? "", homeId: control.homeId },
    (valve) => own.includes(valve.id) || isPresent(valve.featureAttributes),
  );
}
