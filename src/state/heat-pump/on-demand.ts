/*
 * Names the requests that heatPumpSagas answer, and imports these sagas when load is called.
 */
import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "heatPumpSagas",
  answers: actions.measurementRequests.map(({ type }) => ({
    type,
    // The reducer takes a request out of `awaited` by this action alone.
    fail: (_: Error, request: actions.MeasurementRequest) =>
      actions.measurementRequestEnded({ request, hasFailed: true }),
  })),
  load: async () => (await import("./workflows")).heatPumpSagas,
} satisfies WorkflowsOnDemand;
