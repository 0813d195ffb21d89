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

/** How devices live, by their product type. Those without an entry keep what they are given. */
export const behaviours: Record<string, Behaviour> = { HEATING: heating };
