import { call } from "typed-redux-saga";
import { observedValue } from "@/phone/observed-value";

/** Whether the workflows of a signed-in user hear what is dispatched. */
const isSessionRunning = observedValue(false);

/** The session's last workflow: once it runs, all do. */
export function* holdSession() {
  isSessionRunning.set(true);
  try {
    yield* call(() => new Promise(() => undefined));
  } finally {
    isSessionRunning.set(false);
  }
}

const LONGEST_START = 30_000;

/** For whoever has something done without a screen. Fails if the workflows don't come. */
export async function sessionStarted(): Promise<void> {
  if (isSessionRunning.get()) return;
  await new Promise<void>((resolve, reject) => {
    const timer = setTimeout(() => {
      unfollow();
      reject(new Error("The session has not started"));
    }, LONGEST_START);
    const unfollow = isSessionRunning.subscribe(() => {
      clearTimeout(timer);
      unfollow();
      resolve();
    });
  });
}
