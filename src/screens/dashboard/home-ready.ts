import { getDashboard, getIsDashboardReceived } from "@/state/dashboard/selectors";
import { getHasNoHome, getIsSwitching } from "@/state/homes/selectors";
import { getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

/** Whether the home's products and their layout are there to be shown. */
export const getIsHomeReady = (state: RootState) =>
  !getIsSwitching(state) &&
  ((getProductsIsLoaded(state) && getIsDashboardReceived(state)) ||
    getDashboard(state).areCellsReady ||
    getHasNoHome(state));
