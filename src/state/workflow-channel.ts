import type { Action } from "@reduxjs/toolkit";
import { stdChannel } from "redux-saga";

type Deliver = (action: Action) => void;
/** Takes an action into keeping, and answers whether it has. */
type Keeper = (action: Action, deliver: Deliver) => boolean;

let keeper: Keeper | undefined;

/** From now on, the keeper decides whether an action reaches the workflows at once. Answers what ends that. */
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
