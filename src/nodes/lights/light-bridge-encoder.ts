import {
  deviceManagementEncoders,
  encodeNodeFeatures,
  encodersOf,
  mordellNodeCreate,
  updateOf,
} from "../encoders";
import { philipsHueBridge } from "../features";
import type { EncoderInputs } from "../type-encoder";
import type { Node, NodeUpdate } from "../types";
import { lightBridge } from "./light-bridge";

const bridgeEncoders = encodersOf(philipsHueBridge, "authenticationState", "bridgeState");

const NAME = "Hue Bridge";

/** The node that starts the search for a bridge. */
export const BRIDGE_NODE_TEMPLATE = {
  links: {},
  name: NAME,
  nodeType: lightBridge.NODE_TYPE,
  features: [bridgeEncoders.bridgeState("SEARCHING"), deviceManagementEncoders.deviceName(NAME)],
};

interface LightBridgeState {
  authentication?: string;
  bridge?: string;
  name?: string;
}

/** Without a node, the search for a bridge begins. */
export function encodeLightBridge({
  state,
  node,
  hubNode,
}: Pick<EncoderInputs<LightBridgeState>, "state" | "hubNode"> & { node?: Node }): NodeUpdate[] {
  if (!node) {
    const { features, ...template } = BRIDGE_NODE_TEMPLATE;
    const values = features.reduce(encodeNodeFeatures, {});
    return [mordellNodeCreate({ ...template, parentNodeId: hubNode?.id, features: values })];
  }
  const updates = [
    ...(state.authentication ? [bridgeEncoders.authenticationState(state.authentication)] : []),
    ...(state.bridge ? [bridgeEncoders.bridgeState(state.bridge)] : []),
    ...(state.name ? [deviceManagementEncoders.deviceName(state.name)] : []),
  ];
  return updateOf(node, updates);
}
