import type { UnknownAction } from "@reduxjs/toolkit";
import { now } from "@/phone/clock";
import { getDeviceById } from "@/state/devices/selectors";
import { getDevicesOfNodes } from "@/state/nodes/items";
import { getProductItemById, getToldProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { altersAnything, findList, type ItemChange, type ItemList, isAnswered } from "./changes";

type RootReducer = (state: RootState | undefined, action: UnknownAction) => RootState;

const lists = {
  products: { getTold: getToldProducts, getShown: getProductItemById },
  devices: { getTold: getDevicesOfNodes, getShown: getDeviceById },
};
const findTold = (state: RootState, { id, list }: Pick<ItemChange, "id" | "list">) =>
  lists[list].getTold(state).find((item) => item.id === id);

function lay(state: RootState, list: ItemList, { type, payload }: UnknownAction): RootState {
  const { productId, deviceId, id = productId ?? deviceId ?? "" } = payload as Record<string, string>;
  const told = findTold(state, { id, list });
  const shown = lists[list].getShown(state, { id });
  if (!told || !shown) return state;
  const change = { id, list, type, payload, at: now(), shown, told };
  return altersAnything(change) ? { ...state, itemChanges: [...state.itemChanges, change] } : state;
}

/** Notes on what the user's changes were made, and ends each with the home's next word on what it alters. */
export const followHome =
  (reduce: RootReducer): RootReducer =>
  (before, action) => {
    const after = reduce(before, action);
    const list = findList(action.type);
    if (list) return lay(after, list, action);
    if (after.itemChanges.length === 0 || (after.nodes === before?.nodes && after.homes === before.homes))
      return after;
    const itemChanges = after.itemChanges.filter((change) => !isAnswered(change, findTold(after, change)));
    return itemChanges.length < after.itemChanges.length ? { ...after, itemChanges } : after;
  };
