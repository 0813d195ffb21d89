import type { ActionEvent } from "@/api/actions-service";
import { actionTypes, SAME_BRIGHTNESS } from "@/nodes/automations/kinds";
import { encodeState } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import type { Node, NodeUpdate } from "@/nodes/types";

const isWrittenAlike: Record<string, string | undefined> = {
  // Lights of all kinds, and their groups.
  [actionTypes.LIGHT]: typeNames.PRODUCT_GROUP,
};

/** What an automation writes to its product. */
export function encodeStep({ id, type, settings = {} }: ActionEvent, nodes: readonly Node[]): NodeUpdate[] {
  if (!nodes.some((node) => node.id === id)) return [];
  const { brightness, duration, ...state } = settings;
  const wanted = {
    ...state,
    ...(brightness !== SAME_BRIGHTNESS && { brightness }),
    // Boosts are set in minutes.
    ...(duration !== undefined && { boost: Number(duration) / 60 }),
  };
  return encodeState(id, isWrittenAlike[type] ?? type, wanted, nodes);
}
