import type { Dispatch } from "@reduxjs/toolkit";
import { devConsole, TAGS } from "@/log/dev-console";
import { type ActivationState, type WatchMessage, watchConnectivity } from "@/phone/watch";
import * as actions from "./actions";
import { WatchMessageKey } from "./watch-messages";

/** What may come from the watch. It can start nothing else in the app. */
const types: readonly unknown[] = Object.values(actions).map(({ type }) => type);

/** Makes actions of what the phone tells about its watch. */
export class WatchSessionController {
  private subscriptions: (() => void)[] = [];

  constructor(private readonly dispatch: Dispatch) {}

  setup(): void {
    this.subscribeToWatchEvents();
  }

  subscribeToWatchEvents(): void {
    this.subscriptions.push(
      watchConnectivity.followMessages(this.receiveMessage),
      watchConnectivity.followActivationState(this.receiveWatchActivationState),
    );
  }

  unsubscribeFromWatchEvents(): void {
    for (const end of this.subscriptions.splice(0)) end();
  }

  receiveMessage = (error: unknown, message: WatchMessage): void => this.handleAsyncMessage(error, message);

  handleAsyncMessage(error: unknown, message: WatchMessage): void {
    if (error) {
      devConsole.error(TAGS.WATCH, "Error receiving message", error);
      return;
    }
    const type = message[WatchMessageKey.TYPE];
    if (types.includes(type)) this.dispatch({ type: String(type), payload: message });
  }

  receiveWatchActivationState = (error: unknown, state?: ActivationState): void => {
    if (error) devConsole.error(TAGS.WATCH, "Error receiving activation state", error);
    else this.dispatch(actions.activationStateChange(state));
  };
}
