import { goToPath, processUniversalLink } from "@/navigation/links";
import { splashGone } from "@/phone/splash";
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

/** Chooses the first screen: the home of a signed-in user, else the sign-in screen. */
export const chooseFirstScreen = (store: AppStore) => goToPath("/", getIsAppReadyLoggedIn(store.getState()));

/** Lets everything begin that can wait until the user sees the first screen. */
export async function finishStart(store: AppStore): Promise<void> {
  await splashGone();
  store.dispatch(firstScreenShown());
}

/** Follows a link that the phone has given to the app. */
export function openIncomingLink(store: AppStore, link: string): Promise<void> {
  const state = store.getState();
  const site = String(getConfig(state, "webAccount") ?? "");
  return processUniversalLink(link, { site, isSignedIn: getIsAppReadyLoggedIn(state) });
}
