import { findParent } from "../lookups";
import { deviceManagementReaders, isPresent } from "../readers";
import type { Node } from "../types";

// A siren's built-in light is a node below the siren. Among the lights of a group it shows as the siren.

export const online = (light: Node, nodes: readonly Node[]) =>
  isPresent(findParent(light, nodes)?.featureAttributes);

export const name = (light: Node, nodes: readonly Node[]) =>
  deviceManagementReaders.deviceName(findParent(light, nodes)?.featureAttributes) ?? "";
