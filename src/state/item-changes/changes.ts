import isEqual from "lodash/isEqual";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { disableSecurityLiteForDevice, modifyDeviceState } from "@/state/devices/actions";
import * as ofDevice from "@/state/devices/changes";
import * as actions from "@/state/products/actions";
import * as ofProduct from "@/state/products/changes";

type Item = ProductItem | DeviceItem;

/** What an item becomes by each kind of change. */
const makers = {
  products: {
    [actions.setBoostHeatingTakeEvery.type]: ofProduct.startBoost,
    [actions.stopBoostHeatingTakeEvery.type]: ofProduct.stopBoost,
    [actions.requestChangeProductMode.type]: ofProduct.changeMode,
    [actions.modifyProductState.type]: ofProduct.modifyState,
  },
  devices: {
    [modifyDeviceState.type]: ofDevice.modifyState,
    [disableSecurityLiteForDevice.type]: ofDevice.leaveAlarm,
  },
} as const satisfies Record<string, Record<string, unknown>>;

export type ItemList = keyof typeof makers;

/** The list whose item an action changes; nothing for all other actions. */
export const findList = (type: string): ItemList | undefined =>
  type in makers.products ? "products" : type in makers.devices ? "devices" : undefined;

/** A change of the user's. It lies over what the home tells of an item until the home has answered. */
export interface ItemChange {
  id: string;
  list: ItemList;
  type: string;
  payload: unknown;
  at: number;
  /** The item as it showed before, and as the home had told it. */
  shown: Item;
  told: Item;
}

function apply(item: Item, { list, type, payload, at }: ItemChange): Item {
  const make = (makers[list] as Record<string, unknown>)[type] as (
    item: Item,
    payload: unknown,
    at: number,
  ) => Item;
  return { ...make(item, payload, at), isUpdating: true };
}

/** The items as the user wants them. */
export const layOver =
  (list: ItemList) =>
  <Listed extends Item>(items: Listed[], all: readonly ItemChange[]): Listed[] => {
    const changes = all.filter((change) => change.list === list);
    if (changes.length === 0) return items;
    const changesOf = (item: Item) => changes.filter(({ id }) => id === item.id);
    return items.map((item) => changesOf(item).reduce<Item>(apply, item) as Listed);
  };

/** The values that a change alters, each with a way to read it. */
function listAltered(change: ItemChange) {
  const { shown } = change;
  const wanted = apply(shown, change);
  return (["props", "state"] as const).flatMap((part) =>
    Object.keys({ ...shown[part], ...wanted[part] })
      .filter((field) => !isEqual(shown[part][field], wanted[part][field]))
      .map((field) => (item: Item) => item[part][field]),
  );
}

export const altersAnything = (change: ItemChange) => listAltered(change).length > 0;

/** Whether the home has told something else since of what the change alters. Other values come and go meanwhile. */
export const isAnswered = (change: ItemChange, told: Item | undefined) =>
  told === undefined || listAltered(change).some((read) => !isEqual(read(change.told), read(told)));
