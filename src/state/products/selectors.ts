import { createSelector } from "@reduxjs/toolkit";
import { buildDashboardRoute } from "@/navigation/screen-ids";
import type { ProductItem } from "@/nodes/types";
import { getHomeState } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";

interface ById {
  id: string;
}

const getProducts = (state: RootState) => getHomeState(state).products;
const collator = new Intl.Collator();

/** Products without a name stand last. */
function safeSortProducts(a: ProductItem, b: ProductItem): number {
  const [nameOfA, nameOfB] = [a.state.name, b.state.name];
  if (!nameOfA || !nameOfB) return Number(!nameOfA) - Number(!nameOfB);
  return a.sortOrder - b.sortOrder || collator.compare(nameOfA, nameOfB);
}

/** The current home's products in the order in which they are shown. */
export const getProductItems = createSelector(
  [(state: RootState) => getProducts(state).productItems],
  (items) => items.toSorted(safeSortProducts),
);

const getProductsById = createSelector(
  [(state: RootState) => getProducts(state).productItems],
  (items) => new Map(items.map((item) => [item.id, item])),
);

export const getProductsIsLoaded = (state: RootState) => getProducts(state).isLoaded;

export const getProductItemById = (state: RootState, { id }: ById) => getProductsById(state).get(id);
export const getStateForProduct = (state: RootState, props: ById) => getProductItemById(state, props)?.state;
export const getPropsForProduct = (state: RootState, props: ById) => getProductItemById(state, props)?.props;
export const getNameForProduct = (state: RootState, props: ById) => getStateForProduct(state, props)?.name;
export const getIsProductOnline = (state: RootState, props: ById) =>
  getPropsForProduct(state, props)?.online ?? false;
/** The screen that shows the product. */
export const getProductLink = (state: RootState, props: ById) =>
  buildDashboardRoute(getProductItemById(state, props)?.type ?? "");
