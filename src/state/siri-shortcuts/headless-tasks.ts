import type { Store } from "@reduxjs/toolkit";
import { endInteraction, type Launch, SiriShortcutsEvent } from "@/phone/siri-shortcuts";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { mayBlindCamera } from "@/state/automations/blinding";
import { wishMessages } from "@/state/pin/messages";
import { passLock } from "@/state/pin/outside-wishes";
import type { RootState } from "@/state/root-reducer";
import { siriShortcutCILaunched } from "./actions";
import { startSiriShortcuts } from "./home-watcher";

export default {
  /** The phrase of a quick action was said. The user sees nothing of the app, unless that takes the PIN. */
  runQuickAction: (store: Store<RootState>) => () => async (data: unknown) => {
    const { id } = data as { id: string };
    if (!getIsAppReadyLoggedIn(store.getState())) {
      await endInteraction(id, false);
      return;
    }
    await startSiriShortcuts();
    const isOpen = await passLock(store, {
      task: "runQuickAction",
      data,
      isGuarded: () => mayBlindCamera(store, id),
      wish: wishMessages.quickAction,
      refuse: () => endInteraction(id, false),
    });
    if (isOpen) store.dispatch(siriShortcutCILaunched({ id }));
  },

  /** The phrase of a camera was said, which opens the app. */
  openActivity: () => () => async (data: unknown) =>
    SiriShortcutsEvent.emit("SiriShortcutListener", data as Launch),
};
