import { encodeSiren } from "./alarm/siren";
import { encodeAudioHub, withSensorNodes } from "./audio-hub/audio-hub-encoder";
import { encodeCamera } from "./camera/camera-encoder";
import { heatingEncoders } from "./heating/encoders";
import { encodeHub } from "./hub/hub-encoder";
import { findById, findHub, findParent } from "./lookups";
import { sensorEncoders } from "./sensors/encoders";
import type { EncoderInputs } from "./type-encoder";
import type { Node, NodeUpdate } from "./types";

/** How each type of product or device is changed. */
const encoders = {
  ...heatingEncoders,
  ...sensorEncoders,
  corvelcamera: encodeCamera,
  siren: encodeSiren,
  quenta: encodeAudioHub,
  hub: encodeHub,
};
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
  return encodeState({
    state: withSensorNodes(state, node, nodes),
    node,
    parentNode: findParent(node, nodes),
    hubNode: findHub(nodes),
  });
}
