type Task = (data: unknown) => Promise<void>;

const tasks = new Map<string, Task>();
const running = new Set<number>();
let lastId = 0;

/** What the phone runs while no screen shows: for a widget, or when the user crosses a geofence. */
export const backgroundTasks = {
  register(name: string, task: Task): void {
    tasks.set(name, task);
  },

  /** The phone's own call. The run ends when the task has ended, also with a failure. */
  async run(name: string, data: unknown): Promise<void> {
    const task = tasks.get(name);
    if (!task) throw new Error(`There is no background task ${name}`);
    await task(data);
  },

  /** Asks an iPhone to let the app finish something when its user turns away. */
  async begin(): Promise<number> {
    lastId += 1;
    running.add(lastId);
    return lastId;
  },

  async end(id: number): Promise<void> {
    running.delete(id);
  },

  get runningCount(): number {
    return running.size;
  },
};
