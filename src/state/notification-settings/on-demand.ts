import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

const end = (_: Error, { payload }: { payload: { onEnd?: (isDone: boolean) => void } }) => {
  payload.onEnd?.(false);
  return actions.notificationsError();
};

export default {
  key: "deviceNotificationSagas",
  answers: [orElse(actions.getNotifications, end), orElse(actions.setNotifications, end)],
  load: async () => (await import("./workflows")).deviceNotificationSagas,
} satisfies WorkflowsOnDemand;
