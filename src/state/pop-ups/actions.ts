import { createAction } from "@reduxjs/toolkit";

export const classicDashboardMFAPopUpName = "classicDashboardMFAPopUpShown";

export const setPopUpShown = createAction<{ popUpName: string; shown?: boolean }>(
  "state/pop-ups/SET_POP_UP_SHOWN",
);
