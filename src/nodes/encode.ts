import { NOT_FOUND } from "@/api/platform-errors";
import { encodeKeypad } from "./alarm/keypad";
import { encodeSiren } from "./alarm/siren";
import { encodeAudioHub, withSensorNodes } from "./audio-hub/audio-hub-encoder";
import { encodeCamera } from "./camera/camera-encoder";
import { heatingEncoders } from "./heating/encoders";
import { encodeHub } from "./hub/hub-encoder";
import { lightsEncoders } from "./lights/encoders";
import { findById, findHub, findParent } from "./lookups";
import { encodePlug } from "./plugs/plug-encoder";
import { encodeSignalBooster } from "./plugs/signal-booster";
import { findScheduleNode } from "./scheduler";
import { sensorEncoders } from "./sensors/encoders";
import type { EncoderInputs, TypeEncoder } from "./type-encoder";
import type { Node, NodeUpdate } from "./types";

/** How each type of product or device is changed. */
const encoders = {
  ...heatingEncoders,
  ...sensorEncoders,
  ...lightsEncoders,
  activeplug: encodePlug,
  corvelcamera: encodeCamera,
  siren: encodeSiren,
  keypad: encodeKeypad,
  signalbooster: encodeSignalBooster,
  quenta: encodeAudioHub,
  hub: encodeHub,
};
type Encoders = typeof encoders;
type StateOf<Type extends keyof Encoders> = Parameters<Encoders[Type]>[0]["state"];

/**
 * The changes that bring a product or device into the wanted state, for callers that have its type as text. None for a
 * type that can't be changed.
 */
export function encodeState(id: string, type: string, state: object, nodes: readonly Node[]): NodeUpdate[] {
  if (nodes.length === 0) return [];
  const node = findById(id, nodes);
  if (!node) throw Object.assign(new Error(`There is no node ${id}`), NOT_FOUND);
  if (!Object.hasOwn(encoders, type)) return [];
  const encoder = encoders[type as keyof Encoders] as TypeEncoder<object>;
  const inputs: EncoderInputs<object> = {
    state: withSensorNodes(state, node, nodes),
    node,
    parentNode: findParent(node, nodes),
    scheduleNode: findScheduleNode(node.id, nodes),
    hubNode: findHub(nodes),
  };
  return encoder(inputs);
}

/** The same for a type that is known. */
export const encode = <Type extends keyof Encoders>(
  id: string,
  type: Type,
  state: StateOf<Type>,
  nodes: readonly Node[],
): NodeUpdate[] => encodeState(id, type, state, nodes);
