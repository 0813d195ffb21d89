import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { receivedHubMigrationPushNotification } from "@/state/push-notifications/actions";
import { migrationFinished } from "./actions";

/** A notification may come before any set-up was opened. It needs them all. */
export default {
  key: "hubMigrationSagas",
  answers: [migrationFinished, receivedHubMigrationPushNotification],
  async load() {
    const { registerInstallSagas } = await import("@/state/install/register-install-sagas");
    registerInstallSagas();
    return (await import("./workflows")).hubMigrationSagas;
  },
} satisfies WorkflowsOnDemand;
