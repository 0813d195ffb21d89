import type { ActionEvent } from "@/api/actions-service";
import { encodeState } from "../encode";
import { typeNames } from "../profile";
import type { Node, NodeUpdate } from "../types";
import { actionTypes, SAME_BRIGHTNESS } from "./kinds";

const isWrittenAlike: Record<string, string | undefined> = {
  // Lights of all kinds, and their groups.
  [actionTypes.LIGHT]: typeNames.PRODUCT_GROUP,
};

/** What an automation writes to its product. */
export function encodeStep({ id, type, settings = {} }: ActionEvent, nodes: readonly Node[]): NodeUpdate[] {
  if (!nodes.some((node) => node.id === id)) return [];
  if (type === actionTypes.CORVEL_CAMERA) return encodeState(id, type, { mode: settings.status }, nodes);
  const { brightness, duration, ...state } = settings;
  const wanted = {
    ...state,
    ...(brightness !== SAME_BRIGHTNESS && { brightness }),
    // Boosts are set in minutes.
    ...(duration !== undefined && { boost: Number(duration) / 60 }),
  };
  return encodeState(id, isWrittenAlike[type] ?? type, wanted, nodes);
}
