import { buffers, eventChannel } from "redux-saga";
import { call, put, select, takeLatest } from "typed-redux-saga";
import { log } from "@/log/log";
import { type Connection, isUsable, phoneConnection } from "@/phone/network";
import { getIsAppReadyLoggedIn } from "@/state/application/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { setConnectionType, setIsOnline, updateWiFiPassword } from "./actions";
import { getCurrentNetworkPassword, getIsOnline } from "./selectors";

/** What happened at home while the phone had no network is read as soon as it has one. */
export function* updateNetworkData(connection: Connection) {
  yield* call(log.info, `connectionData=${JSON.stringify(connection)}`);
  const isOnline = isUsable(connection);
  if (isOnline !== (yield* select(getIsOnline))) {
    yield* put(setIsOnline(isOnline));
    if (isOnline && (yield* select(getIsAppReadyLoggedIn))) {
      yield* put(refreshNodes());
      // Belongs to the code that only a signed-in user needs.
      const { refreshNodes65, refreshNodes66 } = yield* call(() => import("@/state/nodes/nodes-api"));
      yield* put(refreshNodes65());
      yield* put(refreshNodes66());
    }
  }
  yield* put(setConnectionType(connection.type));
}

/** Gives the password of the chosen network to whoever hands it over to a device. The store forgets it with that. */
export function* takeWiFiPassword() {
  const password = yield* select(getCurrentNetworkPassword);
  yield* put(updateWiFiPassword(""));
  return password;
}

/** Keeps the store's idea of the network that of the phone. */
export function* watchNetwork() {
  const follow = (emit: (connection: Connection) => void) => phoneConnection.subscribe(emit);
  const changes = yield* call(() => eventChannel(follow, buffers.sliding<Connection>(1)));
  yield* call(updateNetworkData, phoneConnection.get());
  yield* takeLatest(changes, updateNetworkData);
}

export const networkSagas = [watchNetwork];
