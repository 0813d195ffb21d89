import { createReducer } from "@reduxjs/toolkit";
import { modalActionSheetDismissed, modalActionSheetShown } from "./actions";

export interface ModalActionSheetState {
  /** The sheets that are open now, in the order in which they opened. */
  visibleActionSheetIds: string[];
}

export const initialState: ModalActionSheetState = { visibleActionSheetIds: [] };

export const modalActionSheet = createReducer(initialState, (builder) => {
  builder
    .addCase(modalActionSheetShown, ({ visibleActionSheetIds: ids }, { payload }) => {
      if (!ids.includes(payload.modalSheetId)) ids.push(payload.modalSheetId);
    })
    .addCase(modalActionSheetDismissed, (state, { payload }) => {
      state.visibleActionSheetIds = state.visibleActionSheetIds.filter((id) => id !== payload.modalSheetId);
    });
});
