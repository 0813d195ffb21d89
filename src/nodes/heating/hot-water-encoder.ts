import {
  asAction,
  deviceManagementEncoders,
  mordellNodeUpdate,
  onOffEncoders,
  waterHeaterEncoders,
} from "../encoders";
import { heatingThermostatReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { encodeWeekly } from "../weekly";
import { encodeBoost } from "./boost";
import type { HotWaterMode } from "./hot-water";
import { type HotWaterWeek, MAX_EVENTS } from "./weeks";

const { operatingMode, schedule: encodeSchedule, temporaryOperatingModeOverride } = waterHeaterEncoders;

/** What is wanted of hot water. What is left out stays as it is. */
export interface HotWaterState {
  /** MANUAL is always on. */
  mode?: HotWaterMode;
  /** In minutes; 0 ends a boost. */
  boost?: number;
  schedule?: HotWaterWeek;
  name?: string;
}

function encodeMode({ mode, boost }: HotWaterState): FeatureUpdate[] {
  switch (mode) {
    case "BOOST":
      return boost ? encodeBoost(waterHeaterEncoders, boost) : [];
    case "MANUAL":
    case "SCHEDULE":
      return [
        temporaryOperatingModeOverride("NONE"),
        operatingMode(mode === "SCHEDULE" ? "SCHEDULE" : "ON"),
        onOffEncoders.mode("ON"),
      ];
    case "OFF":
      return [temporaryOperatingModeOverride("NONE"), onOffEncoders.mode("OFF")];
    default:
      return [];
  }
}

function encodeWeek(schedule: HotWaterWeek, { featureAttributes }: Node): FeatureUpdate {
  const limit = heatingThermostatReaders.heatSchedule(featureAttributes)?.maxNumSetpointsPerDay || MAX_EVENTS;
  return encodeSchedule(
    encodeWeekly(schedule, limit, ({ status }) => [asAction(onOffEncoders.mode(status))]),
  );
}

export function encodeHotWater({ state, node }: EncoderInputs<HotWaterState>): NodeUpdate[] {
  const updates = [
    ...(state.schedule ? [encodeWeek(state.schedule, node)] : []),
    ...encodeMode(state),
    ...(state.boost === 0 ? [temporaryOperatingModeOverride("NONE")] : []),
    ...(state.name ? [deviceManagementEncoders.deviceName(state.name)] : []),
  ];
  return updates.length > 0 ? [mordellNodeUpdate(node.id, updates)] : [];
}
