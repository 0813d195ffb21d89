import type { Behaviour } from "./behaviour";
import type { Device } from "./device";
import { heating } from "./heating/behaviour";
import { heatingDevices } from "./heating/devices";
import { hubDevices } from "./hub/devices";

/** The devices of a home that has every kind. */
export const everyKindOfDevice = (hubId: string): Device[] => [
  ...hubDevices(hubId),
  ...heatingDevices(hubId),
];

/** One heating zone at a hub. Its ids are no other home's. */
export const fewDevices = (hubId: string): Device[] =>
  everyKindOfDevice(hubId)
    .filter(({ id }) => id === hubId || id.startsWith("downstairs-"))
    .map((device) => {
      if (device.id === hubId) return device;
      const { id, parentNodeId } = device;
      const isAtHub = !parentNodeId || parentNodeId === hubId;
      return {
        ...device,
        id: `${hubId}-${id}`,
        parentNodeId: isAtHub ? parentNodeId : `${hubId}-${parentNodeId}`,
      };
    });

/** How devices live, by their product type. Those without an entry keep what they are given. */
export const behaviours: Record<string, Behaviour> = { HEATING: heating };
