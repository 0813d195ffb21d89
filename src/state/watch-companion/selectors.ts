import { createSelector, lruMemoize, weakMapMemoize } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { deviceModes } from "@/nodes/vocabulary";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getQuickActionsSortedNameWithId } from "@/state/automations/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

interface WatchProduct {
  id: string;
  name: string;
  type: string;
  /** For heating and hot water, whether it is boosting. */
  isOn: boolean;
  isOnline: boolean;
}

/** What the watch lists. It is empty while nobody is signed in. */
export interface ApplicationContext {
  products?: readonly WatchProduct[];
  quickActions?: readonly { id: string; name: string }[];
}

export const SIGNED_OUT: ApplicationContext = {};

/** What goes on and off with a press. */
export const switchedTypes: readonly string[] = [
  typeNames.BULB,
  typeNames.COLOR_LIGHT,
  typeNames.COLOR_TUNEABLE_LIGHT,
  typeNames.TUNEABLE_LIGHT,
  typeNames.WARM_WHITE_LIGHT,
  typeNames.ACTIVE_PLUG,
  typeNames.PRODUCT_GROUP,
];
const boostedTypes: readonly string[] = [typeNames.HEATING, typeNames.HOT_WATER];

const listedTypes = [...switchedTypes, ...boostedTypes];

/** Of many products mostly one has changed. */
const describeProduct = weakMapMemoize(
  ({ id, type, props, state }: ProductItem): WatchProduct => ({
    id,
    name: state.name ?? "",
    type,
    isOn: boostedTypes.includes(type) ? state.mode === deviceModes.BOOST : state.status === "ON",
    isOnline: props.online === true,
  }),
);

const isSameList = (one: readonly object[] = [], other: readonly object[] = []) =>
  one.length === other.length && one.every((item, place) => shallowEqual(item, other[place]));
const isSame = (one: ApplicationContext, other: ApplicationContext) =>
  isSameList(one.products, other.products) && isSameList(one.quickActions, other.quickActions);

const getContext = createSelector(
  [getProductItems, getQuickActionsSortedNameWithId],
  (products, quickActions): ApplicationContext => ({
    products: products
      .filter(({ type }) => listedTypes.includes(type))
      // Its memory would count what `map` adds.
      .map((product) => describeProduct(product)),
    quickActions,
  }),
  { memoize: lruMemoize, memoizeOptions: { resultEqualityCheck: isSame } },
);

/** The same object for as long as the watch has nothing else to show. */
export const getApplicationContext = (state: RootState): ApplicationContext =>
  getIsLoggedIn(state) ? getContext(state) : SIGNED_OUT;
