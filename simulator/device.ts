import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { type Attributes, toReport } from "./attributes";
import type { HomeGraph } from "./home-graph";
import type { Service } from "./service";
import type { SimulatedHome } from "./simulated-home";

/** A thing in a home, as data. */
export interface Device {
  id: string;
  /** The kind of thing that it is for the user. */
  productType?: string;
  /** The word in the schema path of its node class. */
  nodeClass: string;
  name: string;
  parentNodeId?: string;
  /** Reaches the cloud by itself, so that no hub serves it. */
  isHubless?: boolean;
  /** Since when it has been in its home; without it, from now on. */
  since?: number;
  /** What it holds at first, besides what every device holds. */
  attributes: Attributes;
}

/** What stands in the links of a node: another one, and what it is to the first. */
export const linkAs = (bindingGroupId: string) => (boundNode: string) => ({ bindingGroupId, boundNode });

/** A hub serves each node of its home through two topics. */
export const topicsOf = (hubId: string, id: string) => ({
  inboundTopic: `hub/${hubId}/${id}/in`,
  outboundTopic: `hub/${hubId}/${id}/out`,
});

/** The node of a device, still without its values. */
export function toNode(device: Device, homeId: string, hubId: string): Node {
  const { id, nodeClass, parentNodeId, isHubless, since } = device;
  return {
    id,
    homeId,
    nodeType: nodeClassType(nodeClass),
    parentNodeId,
    createdOn: since,
    ...(!isHubless && { brokers: { REMOTE: topicsOf(hubId, id) } }),
    featureAttributes: [],
  };
}

export function firstValues({ productType, name, parentNodeId, attributes }: Device): Attributes {
  const features = Object.keys(attributes).map((key) => key.replace(/\..*/, ""));
  return {
    "device_management_v1.deviceName": name,
    ...(productType && { "device_management_v1.productType": productType }),
    "device_management_v1.supportedFeatures": [...new Set(features)],
    ...(parentNodeId && { "device_management_v1.parentNodeId": parentNodeId }),
    "lifecycle_state_v1.lifeCycleState": "NORMAL",
    "physical_device_v1.presence": "PRESENT",
    ...attributes,
  };
}

/** Puts a device into a home, with its first values. */
export function addDevice(graph: HomeGraph, device: Device, homeId: string, hubId: string): void {
  graph.add(toNode(device, homeId, hubId));
  graph.report(device.id, toReport(firstValues(device)));
}

/** Gives the homes the devices that they have at first, in place of all others. */
export const firstDevices = (home: Pick<SimulatedHome, "graph" | "homes" | "now">): Service => ({
  reset(): void {
    const { graph, homes } = home;
    for (const { id } of graph.all()) graph.remove(id);
    for (const { id: homeId, hubId = "", devices, monthsInUse } of homes) {
      const since = DateTime.fromMillis(home.now()).minus({ months: monthsInUse }).toMillis();
      for (const device of devices) addDevice(graph, { since, ...device }, homeId, hubId);
    }
  },
});
