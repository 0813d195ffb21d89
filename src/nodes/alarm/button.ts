import { nodeClass } from "../classes";
import { nodeAndBoundNodes } from "../lookups";
import { type Profile, sortOrders, typeNames } from "../profile";

export const button = nodeClass("button", { productType: "CORVEL_BUTTON", type: typeNames.CORVEL_BUTTON });

export const buttonDevice: Profile = {
  typeName: () => button.TYPE_NAME,
  sortOrder: () => sortOrders.OTHER,
  capabilities: () => ["DELETE", "INFORMATION", "RENAME"],
  decode: () => ({}),
  relevantNodes: nodeAndBoundNodes,
};
