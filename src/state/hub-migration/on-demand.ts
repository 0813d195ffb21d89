import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { receivedHubMigrationPushNotification } from "@/state/push-notifications/actions";
import { checkMigration, migrationFinished } from "./actions";

/** A notification may come before any set-up was opened. It needs them all. */
export default {
  key: "hubMigrationSagas",
  answers: [checkMigration, migrationFinished, receivedHubMigrationPushNotification],
  async load() {
    const { registerInstallSagas } = await import("@/state/install/register-install-sagas");
    registerInstallSagas();
    return (await import("./workflows")).hubMigrationSagas;
  },
} satisfies WorkflowsOnDemand;
