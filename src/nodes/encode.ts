import { heatingEncoders } from "./heating/encoders";
import { findById, findHub, findParent } from "./lookups";
import type { EncoderInputs } from "./type-encoder";
import type { Node, NodeUpdate } from "./types";

/** How each type of product or device is changed. */
const encoders = { ...heatingEncoders };
type Encoders = typeof encoders;
type StateOf<Type extends keyof Encoders> = Parameters<Encoders[Type]>[0]["state"];

/** The changes that bring a product or device into the wanted state. */
export function encode<Type extends keyof Encoders>(
  id: string,
  type: Type,
  state: StateOf<Type>,
  nodes: readonly Node[],
): NodeUpdate[] {
  const node = findById(id, nodes);
  if (!node) throw new Error("Missing node");
  const encodeState = encoders[type] as (inputs: EncoderInputs<StateOf<Type>>) => NodeUpdate[];
  return encodeState({ state, node, parentNode: findParent(node, nodes), hubNode: findHub(nodes) });
}
