import { encodeHeating, type HeatingState } from "./heating-encoder";
import { findById } from "./lookups";
import type { Node, NodeUpdate } from "./types";

/** What can be wanted of a product or device, by its type. */
interface States {
  heating: HeatingState;
}

const encoders: { [Type in keyof States]: (state: States[Type], node: Node) => NodeUpdate[] } = {
  heating: encodeHeating,
};

/** The changes that bring a product or device into the wanted state. */
export function encode<Type extends keyof States>(
  id: string,
  type: Type,
  state: States[Type],
  nodes: readonly Node[],
): NodeUpdate[] {
  const node = findById(id, nodes);
  if (!node) throw new Error("Missing node");
  return encoders[type](state, node);
}
