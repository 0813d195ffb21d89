import { findParent } from "../lookups";
import { deviceManagementReaders, isPresent } from "../readers";
import type { Node } from "../types";
import { siren } from "./siren";

// A siren's built-in light is a node below the siren, and goes by the name that the user has given to the siren.

/** The siren that a light is part of. */
export function findSiren(light: Node, nodes: readonly Node[]): Node | undefined {
  const parent = findParent(light, nodes);
  return parent && siren.isProfile(parent) ? parent : undefined;
}

export const online = (light: Node, nodes: readonly Node[]) =>
  isPresent(findParent(light, nodes)?.featureAttributes);

export const name = (light: Node, nodes: readonly Node[]) =>
  deviceManagementReaders.deviceName(findParent(light, nodes)?.featureAttributes) ?? "";
