/*
 * Turns the wanted state of hot water into one list of feature changes for its node: the week, the
 * mode or boost, and the name.
 */
import {
  asAction,
  deviceManagementEncoders,
  onOffEncoders,
  updateOf,
  waterHeaterEncoders,
} from "../encoders";
import { heatingThermostatReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import type { FeatureUpdate, Node, NodeUpdate } from "../types";
import { encodeWeekly } from "../weekly";
import type { HotWaterMode } from "./hot-water";
import { encodeMode } from "./mode-encoder";
import { type HotWaterWeek, MAX_EVENTS } from "./weeks";

/** What is wanted of hot water. What is left out stays as it is. */
export interface HotWaterState {
  /** MANUAL is always on. */
  mode?: HotWaterMode;
  /** In minutes; 0 ends a boost. */
  boost?: number;
  schedule?: HotWaterWeek;
  name?: string;
}

/**
 * Replaces the whole week and merges nothing from the held one, so unlike a heating zone it needs
 * no check that the node's values are known.
 */
function encodeWeek(schedule: HotWaterWeek, { featureAttributes }: Node): FeatureUpdate {
  const limit = heatingThermostatReaders.heatSchedule(featureAttributes)?.maxNumSetpointsPerDay || MAX_EVENTS;
  return waterHeaterEncoders.schedule(
    encodeWeekly(schedule, limit, ({ status }) => [asAction(onOffEncoders.mode(status))]),
  );
}

export function encodeHotWater({ state, node }: EncoderInputs<HotWaterState>): NodeUpdate[] {
  // An empty name is skipped like a missing one. The list can end up empty, as for a BOOST without
  // minutes.
  const updates = [
    ...(state.schedule ? [encodeWeek(state.schedule, node)] : []),
    ...encodeMode(waterHeaterEncoders, "ON", state),
    ...(state.name ? [deviceManagementEncoders.deviceName(state.name)] : []),
  ];
  return updateOf(node, updates);
}
