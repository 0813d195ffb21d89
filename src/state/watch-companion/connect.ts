import { startWatcherLists } from "@/state/workflow-runner";
import { WatchSessionController } from "./session-controller";
import { updateAppleWatchTask, type WatchedStore } from "./update-task";
import { watchCompanionSagas } from "./workflows";

interface RunningStore extends WatchedStore {
  runWorkflow: (
    workflow: typeof startWatcherLists,
    lists: Parameters<typeof startWatcherLists>[0],
  ) => unknown;
}

let controller: WatchSessionController | undefined;

/** Links the app with the phone's watch, for as long as it runs. That outlives each session, since the watch shows its end. */
export function connectWatch(store: RunningStore): void {
  if (controller) return;
  // First, or the first actions go unheard.
  store.runWorkflow(startWatcherLists, [watchCompanionSagas]);
  controller = new WatchSessionController(store.dispatch);
  controller.setup();
  updateAppleWatchTask(store);
}
