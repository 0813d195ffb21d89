import { createAction } from "@reduxjs/toolkit";

interface StartRequest {
  id: string;
  /** Starts the tour even if the user has seen it. */
  force?: boolean;
}

export const startGuide = createAction<StartRequest>("corvel/guide/START_GUIDE");
export const startGuideIfNotSeen = createAction<StartRequest>("corvel/guide/START_GUIDE_IF_NOT_SEEN");
/** Asks for the tour of the alarm that fits the home and the user's rights. */
export const startSecurityGuide = createAction<{ force?: boolean }>("corvel/guide/START_SECURITY_GUIDE");
export const nextTip = createAction("corvel/guide/NEXT_TIP");
export const prevTip = createAction("corvel/guide/PREV_TIP");
export const closeGuide = createAction<{ id: string }>("corvel/guide/CLOSE_GUIDE");
