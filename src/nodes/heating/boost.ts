import { now } from "@/phone/clock";
import { heating } from "../classes";
import { asAction, heatingThermostatEncoders, onOffEncoders, transientModeEncoders } from "../encoders";
import { transientMode } from "../features";
import { heatingThermostatReaders, onOffReaders, transientModeReaders, waterHeaterReaders } from "../readers";
import type { FeatureUpdate, Node } from "../types";

export const TRANSIENT = "TRANSIENT";

/** Heating and hot water tell of a boost in a feature of their own. */
function isBoosting(node: Node): boolean {
  const readers = heating.isProfile(node) ? heatingThermostatReaders : waterHeaterReaders;
  return readers.temporaryOperatingModeOverride(node.featureAttributes) === TRANSIENT;
}

export const getBoostEnd = (node: Node) =>
  isBoosting(node) ? transientModeReaders.endDateTime(node.featureAttributes) : undefined;

/** What a zone will report by itself after these updates: when the boost ends, and what comes back then. */
export function foreseeBoost(node: Node, updates: readonly FeatureUpdate[]): FeatureUpdate[] {
  const duration = updates.find(
    ({ featureName, attribute }) =>
      featureName === transientMode.featureName && attribute === transientMode.DURATION,
  );
  if (!duration) return [];
  const end = transientModeEncoders.endDatetime(now() + Number(duration.value) * 1000);
  if (isBoosting(node)) return [end];
  const { featureAttributes: attributes } = node;
  const settings = [
    onOffEncoders.mode(onOffReaders.mode(attributes)),
    heatingThermostatEncoders.operatingMode(heatingThermostatReaders.operatingMode(attributes)),
    heatingThermostatEncoders.targetHeatTemperature(
      heatingThermostatReaders.targetHeatTemperature(attributes),
    ),
  ];
  return [end, heatingThermostatEncoders.previousConfiguration(settings.map(asAction))];
}
