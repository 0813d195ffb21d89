import { createSelector } from "@reduxjs/toolkit";
import { buildDashboardRoute, screenIds } from "@/navigation/screen-ids";
import type { Capability } from "@/nodes/profile";
import type { ItemProps, ItemState, ProductItem } from "@/nodes/types";
import { hublessDeviceTypes } from "@/nodes/vocabulary";
import { getHomeState } from "@/state/homes/feature-selectors";
import { createSorter } from "@/state/item-order";
import { getProductsOfNodes } from "@/state/nodes/items";
import { createPresentSelector } from "@/state/present-items";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";
import type { ProductsState } from "./reducer";

interface ById {
  id: string;
}

const getProducts = (state: RootState) => getHomeState(state).products;

/** Products without a name stand last. */
export function safeSortProducts(a: ProductItem, b: ProductItem): number {
  const [nameOfA, nameOfB] = [a.state.name, b.state.name];
  if (!nameOfA || !nameOfB) return Number(!nameOfA) - Number(!nameOfB);
  return a.sortOrder - b.sortOrder || compareNames(nameOfA, nameOfB);
}

/** The current home's products in the order in which they are shown. */
export const getProductItems = createSelector(
  [(state: RootState) => getProducts(state).productItems],
  createSorter(safeSortProducts),
);

const toMap = (items: readonly ProductItem[]) => new Map(items.map((item) => [item.id, item]));
const getListedById = createSelector([(state: RootState) => getProducts(state).productItems], toMap);
const getPresentById = createSelector([getProductsOfNodes], toMap);

export const getProductsIsLoaded = (state: RootState) => getProducts(state).isLoaded;
export const getProductsLoadedAt = (state: RootState) => getProducts(state).loadedAt;
export const getHasProducts = (state: RootState) => getProductItems(state).length > 0;

function chooseItem(
  listed: ProductItem | undefined,
  present: ProductItem | undefined,
  single: ProductsState["singleReads"][string] | undefined,
): ProductItem | undefined {
  if (listed?.isUpdating) return listed;
  return single && single.before === present ? single.product : (present ?? listed);
}

/**
 * A product as the home holds it now, with a change of the user's that the home hasn't answered yet. The list of
 * products follows only after a pause: it gives their order, but is no ground for what a screen shows or a press does.
 */
export const getProductItemById = (state: RootState, { id }: ById): ProductItem | undefined =>
  chooseItem(getListedById(state).get(id), getPresentById(state).get(id), getProducts(state).singleReads[id]);

/** The same for all products at once, in their order. */
export const getPresentProductItems = createSelector(
  [getProductItems, getPresentById, (state: RootState) => getProducts(state).singleReads],
  (items, present, singleReads) =>
    items.map((item) => chooseItem(item, present.get(item.id), singleReads[item.id]) ?? item),
);
export const doesProductExist = (state: RootState, props: ById) =>
  getProductItemById(state, props) !== undefined;

// What a product tells of itself. Nothing as long as it isn't there.

const ofProduct =
  <Value>(read: (product: ProductItem) => Value) =>
  (state: RootState, props: ById): Value | undefined => {
    const product = getProductItemById(state, props);
    return product && read(product);
  };

/** For selectors that always have an answer. */
export const productProp =
  <Value>(name: string, fallback: Value) =>
  (state: RootState, props: ById) =>
    (getPropsForProduct(state, props)?.[name] as Value | undefined) ?? fallback;
export const productState =
  <Value>(name: string, fallback: Value) =>
  (state: RootState, props: ById) =>
    (getStateForProduct(state, props)?.[name] as Value | undefined) ?? fallback;

export const getTypeForProduct = ofProduct(({ type }) => type);
export const getPropsForProduct = ofProduct((product): ItemProps => product.props);
export const getStateForProduct = ofProduct((product): ItemState => product.state);
export const getNameForProduct = ofProduct(({ state }) => state.name);
export const getModelForProduct = ofProduct(({ props }) => props.model);
export const getModeForProduct = ofProduct(({ state }) => state.mode);
export const getStatusForProduct = ofProduct(({ state }) => state.status as string | undefined);
export const getProductParentId = ofProduct(({ parent }) => parent);
export const getProductCreatedTimestamp = ofProduct(({ created }) => created);
export const getProductError = ofProduct(({ error }) => error);
export const getPreviousConfigForProduct = ofProduct(({ props }) => props.previous as ItemState | undefined);

export const getIsStatusActive = (state: RootState, props: ById) =>
  getStatusForProduct(state, props) === "ON";
export const getIsProductOnline = productProp("online", false);
export const getIsScheduleOverride = productProp("scheduleOverride", false);

const NO_CAPABILITIES: readonly string[] = [];
export const getProductCapabilities = productProp("capabilities", NO_CAPABILITIES);
export const getWhetherProductHasCapability = (
  state: RootState,
  { id, capability }: ById & { capability: Capability },
) => getProductCapabilities(state, { id }).includes(capability);

/** The screen that shows the product. The full boiler monitor has one of its own. */
export function getProductLink(state: RootState, props: ById) {
  if (getWhetherProductHasCapability(state, { ...props, capability: "HEAT_SAGE_FULL" })) {
    return screenIds.dashboardHeatSageFull;
  }
  return buildDashboardRoute(getTypeForProduct(state, props) ?? "");
}

export const getIsProductSaving = (state: RootState, { id }: ById) => getProducts(state).saving.includes(id);
export const getIsToggling = (state: RootState, { id }: ById) => getProducts(state).toggling.includes(id);

// Groups.

export const getIsGroupForProduct = (state: RootState, props: ById) =>
  getProductItemById(state, props)?.isGroup ?? false;

const membersOf = ({ props }: ProductItem) => (props.consumers as string[] | undefined) ?? [];

/** The groups that each product belongs to. */
const getGroupsByMember = createSelector([getProductItems], (items) => {
  const groups = new Map<string, string[]>();
  for (const group of items.filter(({ isGroup }) => isGroup)) {
    for (const id of membersOf(group)) groups.set(id, [...(groups.get(id) ?? []), group.id]);
  }
  return groups;
});
const NO_IDS: string[] = [];

export const getInGroups = (state: RootState, { id }: ById) => getGroupsByMember(state).get(id) ?? NO_IDS;
export const getIsInGroups = (state: RootState, props: ById) => getInGroups(state, props).length > 0;

/** The members of a group that are on. */
export function getActiveConsumers(state: RootState, props: ById): string[] {
  const group = getProductItemById(state, props);
  return group ? membersOf(group).filter((id) => getIsStatusActive(state, { id })) : NO_IDS;
}

// Kinds of product.

export const getProductTypesUserOwns = createSelector([getProductItems], (items) => [
  ...new Set(items.map(({ type }) => type)),
]);

export const getProductsByTypeList = createPresentSelector(
  createSelector(
    [getProductItems, (_: RootState, { types }: { types: readonly string[] }) => types],
    (items, types) => items.filter(({ type }) => types.includes(type)),
  ),
  getProductItemById,
);

const isHubless = ({ type }: ProductItem) => hublessDeviceTypes.includes(type);

export const getHasHublessProducts = createSelector([getProductItems], (items) => items.some(isHubless));
/** Whether nothing in the home needs a hub. */
export const getIsHublessCustomer = createSelector(
  [getProductItems],
  (items) => items.length > 0 && items.every(isHubless),
);

// Leak sensors.

/** What a sensor is given that has no setting of its own yet. */
const DEFAULT_LOW_LEAK_DURATION = 24;

export const getMinimumDuration = productState<number | undefined>("minDuration", undefined);
export const getLowLeakDurationWithNoFallback = productState<number | undefined>(
  "lowLeakSuppressionDuration",
  undefined,
);
export const getLowLeakSuppressionDuration = (state: RootState, props: ById) =>
  getLowLeakDurationWithNoFallback(state, props) || DEFAULT_LOW_LEAK_DURATION;
