/*
 * Puts a provisional layout into the store when the products are loaded but the user's arrangement
 * still hasn't come after half a second. It is built from the loaded products and the sorted quick
 * actions, with an empty customisation.
 */
import { useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { getIsDashboardReceived } from "@/state/dashboard/selectors";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

const PATIENCE_MS = 500;

const getIsWaitingForLayout = (state: RootState) =>
  getProductsIsLoaded(state) && !getIsDashboardReceived(state);

/** A home that is known shows, even when the platform is slow to tell how the user has arranged it. */
export function useStandInLayout(): void {
  const { dispatch, getState } = useStore<RootState>();
  const isWaiting = useSelector(getIsWaitingForLayout);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => {
      // Products and actions are read when the timer fires, so changes made during the wait are
      // included.
      const products = getProductItems(getState());
      const actions = getQuickActionsListSortedByName(getState());
      dispatch(receiveDashboardCustomisation({ products, actions, customisation: {}, isUnknown: true }));
    }, PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, getState, isWaiting]);
}
