import { now } from "@/phone/clock";
import { heating, hotWater } from "../classes";
import {
  asAction,
  heatingThermostatEncoders,
  onOffEncoders,
  transientModeEncoders,
  waterHeaterEncoders,
} from "../encoders";
import { transientMode } from "../features";
import { heatingThermostatReaders, onOffReaders, transientModeReaders, waterHeaterReaders } from "../readers";
import type { FeatureUpdate, Node } from "../types";
import { trvControl } from "./classes";

export const TRANSIENT = "TRANSIENT";

const MINUTE = 60_000;

/** The kinds of product that can boost, in the order in which nodes are offered to them. */
const decodeProductType = (node: Node) =>
  [trvControl, heating, hotWater].find(({ isProfile }) => isProfile(node))?.TYPE_NAME;

/** Each kind tells of a boost in a feature of its own. */
function isBoosting(node: Node): boolean {
  const type = decodeProductType(node);
  if (!type) return false;
  const readers = type === hotWater.TYPE_NAME ? waterHeaterReaders : heatingThermostatReaders;
  return readers.temporaryOperatingModeOverride(node.featureAttributes) === TRANSIENT;
}

export const getBoostEnd = (node: Node) =>
  isBoosting(node) ? transientModeReaders.endDateTime(node.featureAttributes) : undefined;

/** The whole minutes that are left of a running boost. */
export function currentBoost(node: Node): number | undefined {
  const end = getBoostEnd(node);
  return end === undefined ? undefined : Math.floor((end - now()) / MINUTE);
}

/** In seconds, also of a boost that has ended. */
export const getBoostDuration = (node: Node) => transientModeReaders.duration(node.featureAttributes);

/** The updates that start a boost. */
export const encodeBoost = (
  { temporaryOperatingModeOverride }: typeof heatingThermostatEncoders | typeof waterHeaterEncoders,
  minutes: number,
): FeatureUpdate[] => [
  temporaryOperatingModeOverride(TRANSIENT),
  transientModeEncoders.duration(minutes * 60),
  transientModeEncoders.enabled(true),
  onOffEncoders.mode("ON"),
];

/** What a boost replaces for a while, as the node keeps it. */
function encodePrevious(node: Node): FeatureUpdate {
  const { featureAttributes: attributes } = node;
  const power = onOffEncoders.mode(onOffReaders.mode(attributes));
  if (decodeProductType(node) === hotWater.TYPE_NAME) {
    const { operatingMode, previousConfiguration } = waterHeaterEncoders;
    const mode = operatingMode(waterHeaterReaders.operatingMode(attributes));
    return previousConfiguration([power, mode].map(asAction));
  }
  const { operatingMode, previousConfiguration, targetHeatTemperature } = heatingThermostatEncoders;
  const mode = operatingMode(heatingThermostatReaders.operatingMode(attributes));
  const target = targetHeatTemperature(heatingThermostatReaders.targetHeatTemperature(attributes));
  return previousConfiguration([power, mode, target].map(asAction));
}

/** What a zone will report after these updates: the boost's end and what follows it. So both can show at once. */
export function foreseeBoost(node: Node, updates: readonly FeatureUpdate[]): FeatureUpdate[] {
  const duration = updates.find(
    ({ featureName, attribute }) =>
      featureName === transientMode.featureName && attribute === transientMode.DURATION,
  );
  if (!duration) return [];
  const end = transientModeEncoders.endDatetime(now() + Number(duration.value) * 1000);
  return isBoosting(node) ? [end] : [end, encodePrevious(node)];
}
