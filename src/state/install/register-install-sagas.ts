import { getEnv } from "@/state/config/environments";
import { injectAsyncSagas } from "@/state/feature-workflows";
import type { Watcher } from "@/state/workflow-runner";

/** What the set-ups bring: lists of workflows, each by the name under which it starts once. */
const lists = Object.values(
  import.meta.glob<Record<string, readonly Watcher[]>>("../*/set-up-workflows.ts", {
    eager: true,
    import: "default",
  }),
);

/** Starts the workflows of all set-ups. The menu that leads to them asks for it, and so does whoever opens one by itself. */
export function registerInstallSagas(): void {
  if (getEnv()?.DISABLE_SAGAS) return;
  for (const list of lists) injectAsyncSagas(list);
}
