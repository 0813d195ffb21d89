import { goToPath, processUniversalLink } from "@/navigation/links";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { getConfig } from "@/state/config/selectors";
import { firstScreenShown, reduxPersistRehydrationCompleted } from "@/state/persistence/actions";
import type { AppStore } from "./store";

/** Brings the last session back, if there is one, and resolves when that attempt has ended. */
export async function prepareApp(store: AppStore): Promise<void> {
  await new Promise<void>((callback) => {
    store.dispatch(reduxPersistRehydrationCompleted({ callback }));
  });
}

/** Shows the first screen in place of the splash screen. */
export async function showFirstScreen(store: AppStore): Promise<void> {
  await goToPath("/", getIsAppReadyLoggedIn(store.getState()));
  store.dispatch(firstScreenShown());
}

/** Follows a link that the phone has given to the app. */
export function openIncomingLink(store: AppStore, link: string): Promise<void> {
  const state = store.getState();
  const site = String(getConfig(state, "webAccount") ?? "");
  return processUniversalLink(link, { site, isSignedIn: getIsAppReadyLoggedIn(state) });
}
