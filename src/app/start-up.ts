import { goToPath, processUniversalLink } from "@/navigation/links";
import { backgroundTasks } from "@/phone/background-tasks";
import { noteUser } from "@/phone/last-user";
import { hasLine } from "@/phone/line";
import { isIos } from "@/phone/profile";
import { splashGone } from "@/phone/splash";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { getConfigText } from "@/state/config/selectors";
import { firstScreenShown, reduxPersistRehydrationCompleted } from "@/state/persistence/actions";
import { sessionStarted } from "@/state/session-start";
import { type AppStore, createStore } from "./store";

/**
 * Brings the last session back, if there is one, and resolves when that attempt has ended. It fails for a signed-in user
 * who can't be shown the home, and who must not be asked to sign in again.
 */
export async function prepareApp(store: AppStore): Promise<void> {
  await new Promise<void>((resolve, reject) => {
    const callback = (error?: Error) => (error ? reject(error) : resolve());
    store.dispatch(reduxPersistRehydrationCompleted({ callback }));
  });
}

let opening: Promise<AppStore> | undefined;

/** The one store of the process, with the last session back in it. Whoever comes second waits for the first. */
export function openApp(): Promise<AppStore> {
  opening ??= (async () => {
    const store = createStore();
    await prepareApp(store);
    noteUser(getIsAppReadyLoggedIn(store.getState()));
    return store;
  })();
  return opening;
}

type Task = (data: unknown) => Promise<void>;
export type TaskFactory = (store: AppStore) => () => Task;

/**
 * Has the phone run a task while no screen shows, for a widget or at a geofence. If there is a user, all workflows of the
 * session hear what the task dispatches.
 */
export function registerHeadlessTask(taskName: string, taskFactory: TaskFactory): void {
  backgroundTasks.register(taskName, async (data) => {
    const store = await openApp();
    if (getIsAppReadyLoggedIn(store.getState())) await sessionStarted();
    await taskFactory(store)()(data);
  });
}

/** Chooses the first screen: the home of a signed-in user, else the sign-in screen. */
export const chooseFirstScreen = (store: AppStore) => goToPath("/", getIsAppReadyLoggedIn(store.getState()));

/** No browser speaks to a watch, so only a simulated iPhone has one. */
async function serveWatch(store: AppStore): Promise<void> {
  // If this code can't be loaded, the watch goes on showing what it has.
  const link = await import("@/state/watch-companion/connect").catch(() => undefined);
  link?.connectWatch(store);
}

/** Lets everything begin that can wait until the user sees the first screen. */
export async function finishStart(store: AppStore): Promise<void> {
  await splashGone();
  store.dispatch(firstScreenShown());
  if (isIos() && hasLine()) void serveWatch(store);
}

/** Follows a link that the phone has given to the app. */
export function openIncomingLink(store: AppStore, link: string): Promise<void> {
  const state = store.getState();
  const site = getConfigText(state, "webAccount");
  return processUniversalLink(link, { site, isSignedIn: getIsAppReadyLoggedIn(state) });
}
