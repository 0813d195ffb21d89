import { hasOfflineHelp } from "@/parts/support/offline-steps";
import { getIsProductOnline, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

/** Whether a product can't be reached, and there are steps that help. */
export const getNeedsOfflineHelp = (state: RootState, id: string) =>
  hasOfflineHelp(getTypeForProduct(state, { id })) && !getIsProductOnline(state, { id });
