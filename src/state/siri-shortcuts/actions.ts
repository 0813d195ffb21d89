import { createAction } from "@reduxjs/toolkit";

const PREFIX = "corvel/siri-shortcuts";

/** A spoken phrase has asked for the live picture of a camera, given by the id of its product. */
export const goLiveWhenAvailable = createAction<{ id: string }>(`${PREFIX}/GO_LIVE_WHEN_AVAILABLE`);
export const goLiveWhenAvailableCompleted = createAction(`${PREFIX}/GO_LIVE_WHEN_AVAILABLE_COMPLETED`);
