import { captureException } from "@/log/crash-reports";
import { backgroundTasks } from "@/phone/background-tasks";
import { askLine } from "@/phone/line";
import { registerHeadlessTask, type TaskFactory } from "./start-up";

/** Each feature's tasks, by the names under which the phone calls them. */
const tables = import.meta.glob<Record<string, TaskFactory>>("../state/*/headless-tasks.ts", {
  import: "default",
});

let registering: Promise<void> | undefined;
async function registerTasks(): Promise<void> {
  for (const table of await Promise.all(Object.values(tables).map((load) => load())))
    for (const [name, factory] of Object.entries(table)) registerHeadlessTask(name, factory);
}

export interface OutsideCall {
  id: string;
  task: string;
  data: unknown;
}

/** Does what the phone asks of the app: for its widgets, voice assistant, watch and geofences. */
export async function answerCall({ id, task, data }: OutsideCall): Promise<void> {
  // A call that comes as the user closes the app begins anew in a closed one.
  void askLine("task", { id, hasBegun: true }).catch(() => undefined);
  try {
    registering ??= registerTasks();
    await registering;
    await backgroundTasks.run(task, data);
  } catch (error) {
    captureException(error, { tags: { background_task: task } });
  } finally {
    // Some time after its last task, the phone lets a closed app sleep again.
    await askLine("task", { id }).catch(() => undefined);
  }
}
