import { createSelector } from "@reduxjs/toolkit";
import countBy from "lodash/countBy";
import isEqual from "lodash/isEqual";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { type ListCustomisation, listModes } from "@/state/dashboard/layout";
import { getActionsOrderedByCustomisationList, getListCustomisationIds } from "@/state/dashboard/selectors";
import { getDeviceById, getDeviceItems } from "@/state/devices/selectors";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import { sortLights } from "@/state/products/sort-lights";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";
import { formatMessage } from "@/texts/format-message";
import { typeTexts } from "../grid/messages";
import { getKind } from "./product-kinds";

// What the list shows, in which order, and under which names.

/** The only zone of a home and its hot water need no names of their own, and energy displays have none. */
function isNamedByType({ type, props }: ProductItem, isMultizone: boolean): boolean {
  if (type === typeNames.CAD) return true;
  const isZone = type === typeNames.HEATING || Boolean(props.zone);
  return isZone && !isMultizone && type !== typeNames.TRV_CONTROL;
}

/** The light of a siren goes by the siren's name, and what has none by its kind. */
function nameOf(product: ProductItem, parent: DeviceItem | undefined, isMultizone: boolean): string {
  const { state } = parent?.type === typeNames.SIREN ? parent : product;
  const text = state === product.state && isNamedByType(product, isMultizone) && typeTexts[product.type];
  return text ? formatMessage(text) : state.name || formatMessage(getKind(product.type).name);
}

export function getListedName(state: RootState, props: { id: string }): string {
  const product = getProductItemById(state, props);
  const parent = getDeviceById(state, { id: product?.parent ?? "" });
  return product ? nameOf(product, parent, hasMultipleZones(state)) : "";
}

/** What users see in a product: a group as a group, and the light of a siren as the siren. */
function findKind({ type, isGroup }: ProductItem, parent: DeviceItem | undefined) {
  if (parent?.type === typeNames.SIREN) return getKind(typeNames.SIREN);
  return getKind(isGroup && type !== typeNames.TRV_CONTROL ? typeNames.PRODUCT_GROUP : type);
}

type Row = Pick<ProductItem, "id" | "type"> & { name: string; kind: string };

/** All that the order depends on. Most of what a home reports changes none of it. */
const getRows = createSelector(
  [getProductItems, getDeviceItems, hasMultipleZones],
  (products, devices, isMultizone) => {
    const parents = new Map(devices.map((device) => [device.id, device]));
    const rows = products.map((item): Row => {
      const { id, type } = item;
      const parent = parents.get(item.parent ?? "");
      const kind = formatMessage(findKind(item, parent).name);
      return { id, type, kind, name: nameOf(item, parent, isMultizone) };
    });
    return sortLights(rows, ({ name, kind, type }) => ({
      name,
      kind: kind === formatMessage(getKind(type).name) ? "" : kind,
    }));
  },
  { memoizeOptions: { resultEqualityCheck: isEqual } },
);

/** All products by their names. Those that share one tell what they are, too. */
export const getDistinctNames = createSelector([getRows], (rows) => {
  const counts = countBy(rows, ({ name }) => name);
  return new Map(rows.map(({ id, name, kind }) => [id, counts[name] === 1 ? name : `${name} (${kind})`]));
});

/** What the order doesn't know goes last. */
export function sortByOrder<Item>(
  items: readonly Item[],
  order: readonly unknown[],
  keyOf: (item: Item) => unknown,
) {
  const places = new Map(order.map((key, place) => [key, place]));
  const placeOf = (item: Item) => places.get(keyOf(item)) ?? order.length;
  return items.toSorted((a, b) => placeOf(a) - placeOf(b));
}

const kindOf = ({ type }: Pick<ProductItem, "type">) => getKind(type);

/** The kinds of product that the home has, in the user's order. */
export const orderKinds = (
  products: readonly Pick<ProductItem, "type">[],
  { deviceTypes }: ListCustomisation,
) => sortByOrder([...new Set(products.map(kindOf))], [...new Set(deviceTypes.map(getKind))], (kind) => kind);

const orders: Record<string, (rows: readonly Row[], customisation: ListCustomisation) => readonly Row[]> = {
  [listModes.TYPE]: (rows, customisation) => sortByOrder(rows, orderKinds(rows, customisation), kindOf),
  [listModes.INDIVIDUALLY]: (rows, { products }) => sortByOrder(rows, products, ({ id }) => id),
  [listModes.ALPHABETICALLY]: (rows) => rows.toSorted((a, b) => compareNames(a.name, b.name)),
};

/** Keeps the same array as long as the ids are the same, so that the list isn't drawn again. */
const sameIds = { memoizeOptions: { resultEqualityCheck: isEqual } };
const idsOf = (items: readonly { id: string }[]) => items.map(({ id }) => id);

export const getListedProductIds = createSelector(
  [getRows, getListCustomisationIds],
  (rows, customisation) => idsOf(orders[customisation.productListMode]?.(rows, customisation) ?? rows),
  sameIds,
);

export const getListedActionIds = createSelector(
  [getListCustomisationIds, getActionsOrderedByCustomisationList, getQuickActionsListSortedByName],
  ({ actionsListMode }, ordered, sorted) =>
    idsOf(actionsListMode === listModes.INDIVIDUALLY ? ordered : sorted),
  sameIds,
);
