import type { RootState } from "@/state/root-reducer";

export const getIsContactSheetOpen = (state: RootState) => state.ui.isContactSheetOpen;
export const getIsLandscapeDimension = (state: RootState) => state.ui.windowWidth > state.ui.windowHeight;
