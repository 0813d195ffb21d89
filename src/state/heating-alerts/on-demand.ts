import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "heatingFailureAlertSagas",
  answers: [
    actions.getLatestHeatingEvent,
    actions.trackHeatingFailureInteraction,
    orElse(actions.getHeatingNotifications, (error, { payload }) => {
      payload.onEnd?.(false);
      return actions.receiveHeatingNotificationsError(error);
    }),
    orElse(actions.setHeatingNotifications, (error) => actions.confirmSetHeatingNotificationsError(error)),
    actions.remindMeLater,
    orElse(actions.fetchReminders, () => actions.fetchRemindersError()),
    actions.acknowledgeHeatingAlert,
    actions.requestAcceptTerms,
    actions.checkUserPermissions,
  ],
  load: async () => (await import("./workflows")).heatingFailureAlertSagas,
} satisfies WorkflowsOnDemand;
