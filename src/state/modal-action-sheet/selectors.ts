import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

/** Tours and tips hold back while a sheet covers the screen. */
export const getVisibleSheetIds = (state: RootState) =>
  (state.modalActionSheet ?? initialState).visibleActionSheetIds;
