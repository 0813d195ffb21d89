import { call } from "typed-redux-saga";
import { backgroundTasks } from "@/phone/background-tasks";
import { isIos } from "@/phone/profile";

/** Lets a workflow finish when the user turns away from the app. Only an iPhone has to be asked for that. */
export function BackgroundRequest<Args extends unknown[], Result>(
  workflow: (...args: Args) => Generator<unknown, Result, unknown>,
) {
  if (!isIos()) return workflow;
  return function* inBackground(...args: Args): Generator<unknown, Result, unknown> {
    const id = yield* call(backgroundTasks.begin);
    try {
      return yield* workflow(...args);
    } finally {
      yield* call(backgroundTasks.end, id);
    }
  };
}
