import { endInteraction, type Launch, SiriShortcutsEvent } from "@/phone/siri-shortcuts";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import type { RootState } from "@/state/root-reducer";
import { siriShortcutCILaunched } from "./actions";
import { startSiriShortcuts } from "./home-watcher";

interface Store {
  getState: () => RootState;
  dispatch: (action: ReturnType<typeof siriShortcutCILaunched>) => unknown;
}

export default {
  /** The phrase of a quick action was said. The user sees nothing of the app. */
  runQuickAction: (store: Store) => () => async (data: unknown) => {
    const { id } = data as { id: string };
    if (!getIsAppReadyLoggedIn(store.getState())) {
      await endInteraction(id, false);
      return;
    }
    await startSiriShortcuts();
    store.dispatch(siriShortcutCILaunched({ id }));
  },

  /** The phrase of a camera was said, which opens the app. */
  openActivity: () => () => async (data: unknown) =>
    SiriShortcutsEvent.emit("SiriShortcutListener", data as Launch),
};
