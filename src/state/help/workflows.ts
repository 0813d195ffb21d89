import { call, put } from "typed-redux-saga";
import { getStatusSummary } from "@/api/service-status";
import { watchLatest } from "@/state/workflow-runner";
import { receiveStatusSummary, receiveStatusSummaryError, requestStatusSummary } from "./actions";

export function* getStatusSummarySaga() {
  const [summary, error] = yield* call(getStatusSummary);
  yield* put(error ? receiveStatusSummaryError(error) : receiveStatusSummary(summary));
}

export const watchGetStatusSummarySaga = watchLatest(requestStatusSummary, getStatusSummarySaga);

export const serviceStatusSagas = [watchGetStatusSummarySaga];
