import { word } from "@/api/shapes";
import { nodeClass } from "../classes";
import { deviceManagementEncoders } from "../encoders";
import * as features from "../features";
import { type Profile, sortOrders, typeNames } from "../profile";
import { readerOf } from "../readers";
import { ifFilled, stateEncoder } from "../state-encoder";
import type { Node } from "../types";
import { encodeSecurityZone, isSecurityLite, nodesOfSecurityDevice, securityZone } from "./security-lite";

export const keypad = nodeClass("keypad", { productType: "KEYPAD", type: typeNames.KEYPAD });

export type KeypadState =
  | "FULL_ARMED"
  | "PARTIAL_ARMED"
  | "DISARM"
  | "EXIT_DELAY"
  | "ENTRY_DELAY"
  | "NOT_READY_TO_ARM"
  | "IN_ALARM"
  | "FULL_ARMING"
  | "PARTIAL_ARMING"
  | "SOS";

const readState = readerOf(features.keypad, "state", word<KeypadState>());
export const state = ({ featureAttributes }: Node) => readState(featureAttributes);

export const keypadDevice: Profile = {
  typeName: () => keypad.TYPE_NAME,
  sortOrder: () => sortOrders.KEYPAD,
  capabilities: () => ["DELETE", "INFORMATION", "RENAME", "SECURITY_DEVICE", "SECURITY_TOGGLE"],
  decode: (node, nodes) => ({
    props: { state: state(node), isSecurityLite: isSecurityLite(node.id, nodes) },
    state: { securityZone: securityZone(node) },
  }),
  relevantNodes: nodesOfSecurityDevice,
};

export const encodeKeypad = stateEncoder<{ name?: string; securityZone?: string }>({
  name: ifFilled(deviceManagementEncoders.deviceName),
  securityZone: ifFilled(encodeSecurityZone),
});
