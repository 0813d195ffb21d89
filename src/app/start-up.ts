import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { goToPath } from "@/navigation/links";
import { hideSplash } from "@/phone/splash";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { reduxPersistRehydrationCompleted } from "@/state/persistence/actions";
import { CookieStore } from "@/storage/cookie-store";
import type { AppStore } from "./store";

/** Brings the last session back, if there is one, and resolves when that attempt has ended. */
export async function prepareApp(store: AppStore): Promise<void> {
  try {
    await CookieStore.load();
  } catch (error) {
    devConsole.warn(TAGS.APP_STARTUP, "AsyncStorage preloading failed with error:", error);
  }
  await new Promise<void>((callback) => {
    store.dispatch(reduxPersistRehydrationCompleted({ callback }));
  });
}

/** Shows the first screen in place of the splash screen. */
export async function showFirstScreen(store: AppStore): Promise<void> {
  try {
    await goToPath("/", getIsAppReadyLoggedIn(store.getState()));
    hideSplash();
  } catch (error) {
    captureException(error, { tags: { startup_error: "showFirstScreen" } });
  }
}
