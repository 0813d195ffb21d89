import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { buildDashboardRoute, screenIds } from "@/navigation/screen-ids";
import { findById } from "@/nodes/lookups";
import type { Capability } from "@/nodes/profile";
import type { ItemProps, ItemState, ProductItem } from "@/nodes/types";
import { hublessDeviceTypes } from "@/nodes/vocabulary";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { ToldBefore } from "@/state/hub/actions";
import { layOver } from "@/state/item-changes/changes";
import { createSorter } from "@/state/item-order";
import { createItemsSelector } from "@/state/items-selector";
import { getProductsOfNodes } from "@/state/nodes/items";
import { selectAllNodes, selectNodeById, selectNodesOfHome } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";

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

export const getToldBefore = (state: RootState, id: string): ToldBefore => ({
  node: selectNodeById(state, id),
  told: getProductsOfNodes(state).find((product) => product.id === id),
});

/** What the home has told of its products, in no order. */
export const getToldProducts = createItemsSelector(
  [getProductsOfNodes, selectAllNodes, (state: RootState) => getProducts(state).reads],
  (products, nodes, reads) => {
    const apart = Object.entries(reads);
    if (apart.length === 0) return products;
    const ofNodes = new Map(products.map((product) => [product.id, product]));
    const fresh = new Map(
      apart.flatMap(([id, { product, node, told }]) =>
        node === findById(id, nodes) && isEqual(told, ofNodes.get(id)) ? [[id, product]] : [],
      ),
    );
    if (fresh.size === 0) return products;
    const known = products.map((product) => fresh.get(product.id) ?? product);
    for (const { id } of products) fresh.delete(id);
    return [...known, ...fresh.values()];
  },
);

/** The current home's products in the order in which they are shown. */
export const getProductItems = createSelector(
  [createSelector([getToldProducts, ({ itemChanges }: RootState) => itemChanges], layOver("products"))],
  createSorter(safeSortProducts),
);

const getById = createSelector([getProductItems], (items) => new Map(items.map((item) => [item.id, item])));
export const getProductItemById = (state: RootState, { id }: ById) => getById(state).get(id);

/** Also once the last run of the app has left the home's nodes. */
export const getProductsIsLoaded = (state: RootState) =>
  getProducts(state).isLoaded || selectNodesOfHome(state, getCurrentHomeId(state)) !== undefined;
export const getProductsLoadedAt = (state: RootState) => getProducts(state).loadedAt;
export const getHasProducts = (state: RootState) => getProductItems(state).length > 0;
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
  <Name extends keyof ItemProps, Fallback>(name: Name, fallback: Fallback) =>
  (state: RootState, props: ById) =>
    getPropsForProduct(state, props)?.[name] ?? fallback;
export const productState =
  <Name extends keyof ItemState, Fallback>(name: Name, fallback: Fallback) =>
  (state: RootState, props: ById) =>
    getStateForProduct(state, props)?.[name] ?? fallback;

export const getTypeForProduct = ofProduct(({ type }) => type);
export const getPropsForProduct = ofProduct((product): ItemProps => product.props);
export const getStateForProduct = ofProduct((product): ItemState => product.state);
export const getNameForProduct = ofProduct(({ state }) => state.name);
export const getModelForProduct = ofProduct(({ props }) => props.model);
export const getModeForProduct = ofProduct(({ state }) => state.mode);
export const getStatusForProduct = ofProduct(({ state }) => state.status);
export const getProductParentId = ofProduct(({ parent }) => parent);
export const getProductCreatedTimestamp = ofProduct(({ created }) => created);
export const getProductError = ofProduct(({ error }) => error);
export const getPreviousConfigForProduct = ofProduct(({ props }) => props.previous);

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

const membersOf = ({ props }: ProductItem) => props.consumers ?? [];

/** The groups that each product belongs to. */
export const getGroupsByMember = createSelector([getProductItems], (items) => {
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

export const getProductsByTypeList = createItemsSelector(
  [getProductItems, (_: RootState, { types }: { types: readonly string[] }) => types],
  (items, types) => items.filter(({ type }) => types.includes(type)),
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
export const DEFAULT_LOW_LEAK_DURATION = 24;

export const getMinimumDuration = productState("minDuration", undefined);
export const getLowLeakDurationWithNoFallback = productState("lowLeakSuppressionDuration", undefined);
export const getLowLeakSuppressionDuration = (state: RootState, props: ById) =>
  getLowLeakDurationWithNoFallback(state, props) || DEFAULT_LOW_LEAK_DURATION;
