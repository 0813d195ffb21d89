import { goToPath } from "@/navigation/links";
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
export const showFirstScreen = (store: AppStore) => goToPath("/", getIsAppReadyLoggedIn(store.getState()));
