import { runSaga } from "redux-saga";
import { expect, test } from "vitest";
import type { Connection } from "@/phone/network";
import { readyStates } from "@/state/application/reducer";
import { updateNetworkData } from "./workflows";

const FRESH = [
  "corvel/network/SET_IS_ONLINE true",
  "corvel/hub/REFRESH_NODES",
  "nodes/invalidateTags",
  "nodes/invalidateTags",
];

test.each<[boolean, Connection, string[], boolean?]>([
  [true, { isConnected: true, type: "wifi" }, []],
  [true, { isConnected: false, type: "none" }, ["corvel/network/SET_IS_ONLINE false"]],
  [true, { isConnected: null, type: "unknown" }, ["corvel/network/SET_IS_ONLINE false"]],
  [false, { isConnected: true, type: "unknown" }, []],
  [false, { isConnected: true, type: "cellular" }, FRESH],
  [false, { isConnected: true, type: "wifi" }, FRESH.slice(0, 1), false],
])("online %s, then %o", async (isOnline, connection, expected, isSignedIn = true) => {
  const told: string[] = [];
  const readyState = isSignedIn ? readyStates.READY_LOGGED_IN : readyStates.READY_NOT_LOGGED_IN;
  const dispatch = ({ type, payload }: { type: string; payload?: unknown }) =>
    told.push(typeof payload === "boolean" ? `${type} ${payload}` : type);
  await runSaga(
    { dispatch, getState: () => ({ network: { isOnline }, application: { readyState } }) },
    updateNetworkData,
    connection,
  ).toPromise();
  expect(told).toEqual([...expected, "corvel/network/SET_CONNECTION_TYPE"]);
});
