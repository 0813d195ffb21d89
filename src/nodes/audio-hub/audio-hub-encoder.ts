import { deviceManagementEncoders, encoderOf, mordellNodeUpdate, onOffEncoders } from "../encoders";
import * as features from "../features";
import { stateEncoder } from "../state-encoder";
import type { EncoderInputs } from "../type-encoder";
import type { Node, NodeUpdate } from "../types";
import { findSensors } from "./audio-hub";

interface SensorSwitch {
  status: boolean;
  name: string;
}

interface AudioHubState {
  mute?: boolean;
  name?: string;
  /** On or off by the sensor's name, or by the id of its node. */
  sensors?: Record<string, boolean | SensorSwitch>;
}

/** A state with its sensors by the ids of their nodes. A name that no sensor has is left out. */
export function withSensorNodes<State extends object>(
  state: State,
  node: Node,
  nodes: readonly Node[],
): State {
  const { sensors }: AudioHubState = state;
  if (!sensors) return state;
  const sensorNodes = findSensors(node, nodes);
  const found = Object.entries(sensors).map(([key, value]) =>
    typeof value === "object" ? [key, value] : [sensorNodes.get(key)?.id, { status: value, name: key }],
  );
  return { ...state, sensors: Object.fromEntries(found.filter(([id]) => id)) };
}

export const encodeSensors = (sensors: Record<string, SensorSwitch>): NodeUpdate[] =>
  Object.entries(sensors).map(([id, { status }]) =>
    mordellNodeUpdate(id, [onOffEncoders.mode(status ? "ON" : "OFF")]),
  );

const encodeOwn = stateEncoder<Pick<AudioHubState, "mute" | "name">>({
  mute: encoderOf(features.mute, "mute"),
  name: deviceManagementEncoders.deviceName,
});

/** Takes the sensors by the ids of their nodes. */
export function encodeAudioHub({ state, node, parentNode }: EncoderInputs<AudioHubState>): NodeUpdate[] {
  const { name, sensors = {} } = state;
  return [
    ...encodeOwn({ state, node }),
    // It shows under the name of the hub that it is part of.
    ...(name && parentNode
      ? [mordellNodeUpdate(parentNode.id, [deviceManagementEncoders.deviceName(name)])]
      : []),
    ...encodeSensors(sensors as Record<string, SensorSwitch>),
  ];
}
