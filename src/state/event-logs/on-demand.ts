import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { eventLogActions } from "./actions";

export default {
  key: "eventLogSagas",
  answers: eventLogActions.flatMap(({ loadPage, changeSelectedDay, receiveEventsError }) => [
    loadPage,
    orElse(changeSelectedDay, (_, { payload: { id } }) => receiveEventsError({ id })),
  ]),
  load: async () => (await import("./workflows")).eventLogSagas,
} satisfies WorkflowsOnDemand;
