import { injectAsyncSagas, type WorkflowsOnDemand } from "@/state/feature-workflows";
import { receivedHubMigrationPushNotification } from "@/state/push-notifications/actions";
import { checkMigration, migrationFinished } from "./actions";

/** A notification may come before any journey that moves a home was opened. It needs them all. */
export default {
  key: "hubMigrationSagas",
  answers: [checkMigration, migrationFinished, receivedHubMigrationPushNotification],
  async load() {
    const { default: lists } = await import("./set-up-workflows");
    injectAsyncSagas(lists);
    return lists.hubMigrationSagas;
  },
} satisfies WorkflowsOnDemand;
