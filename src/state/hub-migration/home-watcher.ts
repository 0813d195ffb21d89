import { put, select } from "typed-redux-saga";
import { getIsDevicesLoaded } from "@/state/devices/selectors";
import { waitUntil } from "@/state/waiting";
import { checkMigration } from "./actions";
import { getMove } from "./selectors";

/** Asks how a home's move has gone whenever its devices have first been read: at launch, and after a switch. */
function* watchHomes() {
  while (true) {
    yield* waitUntil(getIsDevicesLoaded);
    if (yield* select(getMove)) yield* put(checkMigration());
    yield* waitUntil(getIsDevicesLoaded, (isLoaded) => !isLoaded);
  }
}

export default [watchHomes];
