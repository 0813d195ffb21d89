import get from "lodash/get";
import isEqual from "lodash/isEqual";
import set from "lodash/set";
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

function make(item: Item, { list, type, payload, at }: ItemChange): Item {
  const maker = (makers[list] as Record<string, unknown>)[type] as (
    item: Item,
    payload: unknown,
    at: number,
  ) => Item;
  return maker(item, payload, at);
}

const parts = ["props", "state"] as const;

/** The paths of the fields that a change alters. Others it may name, too, but with the value that showed already. */
function listAltered(change: ItemChange) {
  const { shown } = change;
  const wanted = make(shown, change);
  return parts
    .flatMap((part) => Object.keys({ ...shown[part], ...wanted[part] }).map((field) => [part, field]))
    .filter((path) => !isEqual(get(shown, path), get(wanted, path)));
}

function apply(item: Item, change: ItemChange): Item {
  const wanted = make(item, change);
  const changed = { ...item, props: { ...item.props }, state: { ...item.state }, isUpdating: true };
  for (const path of listAltered(change)) set(changed, path, get(wanted, path));
  return changed;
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

export const altersAnything = (change: ItemChange) => listAltered(change).length > 0;

/** Whether the home has told something else since of what the change alters. Other values come and go meanwhile. */
export const isAnswered = (change: ItemChange, told: Item | undefined) =>
  told === undefined || listAltered(change).some((path) => !isEqual(get(change.told, path), get(told, path)));
