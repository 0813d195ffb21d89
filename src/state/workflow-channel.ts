import type { Action } from "@reduxjs/toolkit";
import { stdChannel } from "redux-saga";

type Deliver = (action: Action) => void;
/** May hold an action back to deliver it later. Returns whether it does. */
type Keeper = (action: Action, deliver: Deliver) => boolean;

let keeper: Keeper | undefined;

/** Lets the keeper decide from now on which actions reach the workflows at once. Returns a function that ends that. */
export function keepActions(next: Keeper): () => void {
  keeper = next;
  return () => {
    if (keeper === next) keeper = undefined;
  };
}

/** Brings every action to the workflows, once the store has taken it. */
export function createWorkflowChannel() {
  const channel = stdChannel<Action>();
  const deliver = channel.put;
  channel.put = (action) => {
    if (!keeper?.(action as Action, deliver)) deliver(action);
  };
  return channel;
}
