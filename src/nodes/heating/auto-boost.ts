import { autoboostReaders, heatingThermostatReaders, interlockReaders } from "../readers";
import { isAutoBoostSupported } from "../support";
import type { Node } from "../types";

// Heat on demand: radiator valves that are too cold may have their zone heat more.

/** The app's word for each state, and the home's. */
const states = {
  ENABLED: "ENABLED",
  PAUSED: "DISABLED_TEMPORARILY",
  DISABLED: "DISABLED_PERMANENTLY",
};
export type AutoBoostStatus = keyof typeof states;

/** Whatever isn't meant to pause or end it switches it on. */
export const encodeAutoBoostStatus = (status: AutoBoostStatus | true) =>
  status === "PAUSED" || status === "DISABLED" ? states[status] : states.ENABLED;

export function decodeAutoBoostStatus(state: string | undefined): AutoBoostStatus {
  if (state === states.ENABLED) return "ENABLED";
  return state === states.PAUSED ? "PAUSED" : "DISABLED";
}

export interface AutoBoost {
  /** Valves have the zone heat now. */
  active: boolean;
  status: AutoBoostStatus;
  /** The highest target that valves may set. */
  target?: number;
  duration?: number;
  /** The valves that are too cold. */
  trvs: string[];
}

/** Heat on demand as a zone's heating tells it; an empty record where it can't be had. */
export function getAutoBoost(heatingNode: Node | undefined): Partial<AutoBoost> {
  const attributes = heatingNode?.featureAttributes;
  if (!isAutoBoostSupported(attributes)) return {};
  return {
    active: heatingThermostatReaders.operatingStateReason(attributes) === "BM_INTERLOCK",
    status: decodeAutoBoostStatus(interlockReaders.enableControlState(attributes)),
    target: autoboostReaders.autoBoostTargetHeatTemperature(attributes),
    duration: autoboostReaders.autoBoostDuration(attributes),
    trvs: interlockReaders.callingForHeatUUIDs(attributes) ?? [],
  };
}
