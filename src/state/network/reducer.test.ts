import { configureStore } from "@reduxjs/toolkit";
import { runSaga } from "redux-saga";
import { expect, it } from "vitest";
import { logOut } from "@/state/application/actions";
import { rootReducer } from "@/state/root-reducer";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { takeWiFiPassword } from "./workflows";

const openStore = () => configureStore({ reducer: rootReducer });

it("follows a search whose result comes before its end, and a chosen network", () => {
  const store = openStore();
  const read = () =>
    [selectors.getIsSearching, selectors.getHasMoreToDiscover].map((select) => select(store.getState()));
  store.dispatch(actions.startNetworkDiscovery());
  expect(read()).toEqual([true, true]);
  const network = { SSID: "Home", BSSID: "BSSID-0", isSecure: false, level: 3, capabilities: [] };
  store.dispatch(actions.networkDiscoveryResult([network]));
  expect(read()).toEqual([false, true]);
  store.dispatch(actions.stopNetworkDiscovery());
  expect(read()).toEqual([false, false]);
  store.dispatch(actions.setWifiCredentials({ name: "Home", isSecure: false }));
  expect(selectors.getCurrentNetworkLevel(store.getState())).toBe(3);
  expect(selectors.getCurrentNetworkIsSecure(store.getState())).toBe(false);
  expect(selectors.getCurrentNetworkPassword(store.getState())).toBe("");
});

it("forgets the password with its handing over, and at sign-out", async () => {
  const store = openStore();
  const read = () => selectors.getCurrentNetworkPassword(store.getState());
  store.dispatch(actions.setWifiCredentials({ name: "Home", password: "secret" }));
  const taken = await runSaga(store, takeWiFiPassword).toPromise();
  expect([taken, read()]).toEqual(["secret", ""]);
  store.dispatch(actions.updateWiFiPassword("secret"));
  store.dispatch(logOut());
  expect(read()).toBe("");
});
