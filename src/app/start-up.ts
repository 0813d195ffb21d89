import { captureException } from "@/log/crash-reports";
import { goToPath } from "@/navigation/links";
import { hideSplash } from "@/phone/splash";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { reduxPersistRehydrationCompleted } from "@/state/persistence/actions";
import type { AppStore } from "./store";

/** Brings the last session back, if there is one, and resolves when that attempt has ended. */
export async function prepareApp(store: AppStore): Promise<void> {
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
