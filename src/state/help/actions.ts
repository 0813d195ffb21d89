import { createAction } from "@reduxjs/toolkit";
import type { StatusSummary } from "@/api/service-status";

export const requestStatusSummary = createAction("corvel/status-page/REQUEST_STATUS_SUMMARY");
export const receiveStatusSummary = createAction<StatusSummary>("corvel/status-page/RECEIVE_STATUS_SUMMARY");
export const receiveStatusSummaryError = createAction<Error>(
  "corvel/status-page/RECEIVE_STATUS_SUMMARY_ERROR",
);
