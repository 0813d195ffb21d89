import { createAction } from "@reduxjs/toolkit";

/** What reports say of a live chat: the screen from which it was opened. */
interface ChatReport {
  screenId?: string;
}

export const chatStart = createAction<ChatReport>("corvel/live-chat/START");
/** Nobody was free, and the user tries again later. */
export const chatTryLater = createAction<ChatReport>("corvel/live-chat/TRY_LATER");
/** Nobody was free, and the user calls. */
export const chatCallUs = createAction<ChatReport>("corvel/live-chat/CALL_US");
