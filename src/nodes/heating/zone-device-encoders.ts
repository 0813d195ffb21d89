import { deviceManagementEncoders, mordellNodeDelete, mordellNodeUpdate } from "../encoders";
import { physicalDeviceReaders } from "../readers";
import type { EncoderInputs } from "../type-encoder";
import type { Node, NodeUpdate } from "../types";
import { findThermostatUI } from "./heating-zones";

/** The longest name that a zone may get. */
export const MAX_ZONE_NAME_LENGTH = 16;

interface ZoneDeviceState {
  name?: string;
  /** Counts when there is no name. */
  zoneName?: string;
}

export function encodeBoilerModule({ state, node }: EncoderInputs<ZoneDeviceState>): NodeUpdate[] {
  const name = state.name || state.zoneName;
  return name ? [mordellNodeUpdate(node.id, [deviceManagementEncoders.deviceName(name)])] : [];
}

/** A "QPX1" is a heating zone by itself and gets its name as such. */
export const encodeThermostatUI = (inputs: EncoderInputs<ZoneDeviceState>): NodeUpdate[] =>
  physicalDeviceReaders.model(inputs.node.featureAttributes) === "QPX1" ? [] : encodeBoilerModule(inputs);

/** The changes that take a receiver and its thermostat out of the home. */
export function deleteZone(zoneNode: Node, nodes: readonly Node[]): NodeUpdate[] {
  const thermostat = findThermostatUI(zoneNode, nodes);
  return [mordellNodeDelete(zoneNode.id), ...(thermostat ? [mordellNodeDelete(thermostat.id)] : [])];
}
