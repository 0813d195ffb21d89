import { relationshipReaders, zigbeeDeviceReaders } from "../readers";
import type { Node } from "../types";

const { eui64, zigBeeBindingTable } = zigbeeDeviceReaders;

const hexDigits = (address = "") => address.replace(/[^\da-f]/gi, "").toUpperCase();

/** The nodes that a node is bound to, by a relationship or by its radio's binding table. */
export function relationships({ featureAttributes }: Node, nodes: readonly Node[]): Node[] {
  const bound = relationshipReaders.relationships(featureAttributes)?.boundNodes;
  const ids = (Array.isArray(bound) ? bound : (bound?.name ?? [])).map(({ id }) => id);
  const addresses = (zigBeeBindingTable(featureAttributes) ?? []).map(({ destinationAddress }) =>
    hexDigits(destinationAddress),
  );
  if (ids.length + addresses.length === 0) return [];
  return nodes.filter(
    ({ id, featureAttributes: others }) =>
      ids.includes(id) ||
      zigBeeBindingTable(others)?.some(({ sourceAddress }) => ids.includes(sourceAddress)) ||
      addresses.includes(hexDigits(eui64(others))),
  );
}
