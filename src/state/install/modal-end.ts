import { eventChannel } from "redux-saga";
import { call, take } from "typed-redux-saga";
import type { ScreenId } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";

/** Waits until one of the modals is closed, in whatever way. */
export function* untilClosed(...modals: ScreenId[]) {
  const closed = yield* call(() =>
    eventChannel<true>((emit) =>
      stackHost.onScreenEvent(({ type, id }) => {
        if (type === "modalDismissed" && modals.includes(id as ScreenId)) emit(true);
      }),
    ),
  );
  try {
    return yield* take(closed);
  } finally {
    closed.close();
  }
}
