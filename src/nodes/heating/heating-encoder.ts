import {
  asAction,
  autoboostEncoders,
  deviceManagementEncoders,
  encodeGiven,
  encodeReset,
  failureAlertEncoders,
  frostProtectEncoders,
  heatingTemperatureControlEncoders,
  heatingThermostatEncoders,
  interlockEncoders,
  updateOf,
} from "../encoders";
import { heatingThermostatReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { encodeWeekly } from "../weekly";
import { type AutoBoostStatus, encodeAutoBoostStatus } from "./auto-boost";
import type { HeatingMode } from "./heating";
import { expectKnown } from "./held-values";
import { encodeMode } from "./mode-encoder";
import { type HeatingWeek, MAX_EVENTS } from "./weeks";

const { heatSchedule, targetHeatTemperature } = heatingThermostatEncoders;

/** What is wanted of a heating zone. What is left out stays as it is. */
export interface HeatingState {
  mode?: HeatingMode;
  /** In minutes; 0 ends a boost. */
  boost?: number;
  target?: number;
  schedule?: HeatingWeek;
  /** Whether the event in force gives way to the target. */
  scheduleOverride?: boolean;
  frostProtection?: number;
  optimumStart?: boolean;
  autoBoost?: AutoBoostStatus | true;
  autoBoostTarget?: number;
  failureStatus?: string;
  name?: string;
  reset?: unknown;
}

/** Changes only the given parts of the week that the node holds. */
function encodeWeek({ schedule, scheduleOverride }: HeatingState, node: Node): FeatureUpdate[] {
  if (!schedule && typeof scheduleOverride !== "boolean") return [];
  expectKnown(node);
  const held = heatingThermostatReaders.heatSchedule(node.featureAttributes);
  if (!schedule && !held) return [];
  const maxEvents = held?.maxNumSetpointsPerDay || MAX_EVENTS;
  return [
    heatSchedule({
      ...held,
      ...(schedule &&
        encodeWeekly(schedule, maxEvents, ({ target }) => [asAction(targetHeatTemperature(target))])),
      ...(typeof scheduleOverride === "boolean" && { setpointOverridden: scheduleOverride }),
    }),
  ];
}

/** The changes that bring a heating zone into the wanted state; what they write reads back as that state. */
export function encodeHeating({ state, node }: EncoderInputs<HeatingState>): NodeUpdate[] {
  const updates = [
    ...encodeMode(heatingThermostatEncoders, "MANUAL", state),
    ...encodeGiven(state.target, targetHeatTemperature),
    ...encodeWeek(state, node),
    ...encodeGiven(state.frostProtection, frostProtectEncoders.frostProtectTemperature),
    ...encodeGiven(state.optimumStart, heatingTemperatureControlEncoders.optimumStartEnabled),
    ...encodeGiven(state.autoBoost, (status) =>
      interlockEncoders.enableControlState(encodeAutoBoostStatus(status)),
    ),
    ...encodeGiven(state.autoBoostTarget, autoboostEncoders.autoBoostTargetHeatTemperature),
    ...encodeGiven(state.failureStatus, failureAlertEncoders.failureStatus),
    ...encodeGiven(state.name, deviceManagementEncoders.deviceName),
    ...encodeGiven(state.reset, encodeReset),
  ];
  return updateOf(node, updates);
}
