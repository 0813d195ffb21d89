import { createAction } from "@reduxjs/toolkit";

const withSheetId = (modalSheetId: string) => ({ payload: { modalSheetId } });

export const modalActionSheetShown = createAction("corvel/modal/MODAL_ACTION_SHEET_SHOWN", withSheetId);
export const modalActionSheetDismissed = createAction(
  "corvel/modal/MODAL_ACTION_SHEET_DISMISSED",
  withSheetId,
);
