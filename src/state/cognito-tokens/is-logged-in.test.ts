/*
 * Walks isLoggedIn through its three cases on a real store: nobody logged in, a login without a
 * session, and a login whose session lies in the phone's storage. The steps build on each other,
 * so their order matters.
 */
import { configureStore } from "@reduxjs/toolkit";
import { beforeEach, expect, it, vi } from "vitest";
import { configureAuth, storeSession } from "@/api/identity/identity-client";
import { Secret } from "@/log/secret";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import { phoneReducer } from "@/state/phone-reducer";
import { PersistenceManager } from "@/storage/persistence-manager";
import { isLoggedIn } from "./is-logged-in";
import { getAccessToken } from "./selectors";

/**
 * The tokens are Secret objects, not plain data, which the toolkit's serializability check would
 * complain about.
 */
const createStore = () =>
  configureStore({ reducer: phoneReducer, middleware: (defaults) => defaults({ serializableCheck: false }) });
let store: ReturnType<typeof createStore>;
const check = () => isLoggedIn(store as never);

beforeEach(async () => {
  await PersistenceManager.open();
  store = createStore();
});

it("takes a session for one only with its tokens, which the phone may still have", async () => {
  const report = vi.spyOn(console, "warn").mockReturnValue();
  expect(await check()).toBe(false);
  expect(report).not.toHaveBeenCalled();
  // Sets the login flag alone, so the check has to look for a stored session and finds none.
  store.dispatch(rehydrationCompletedWhenLoggedIn());
  expect(await check()).toBe(false);

  configureAuth(identityPoolOf(getEnv()));
  // Shaped like a JWT with an empty header and signature; only the claims in the middle are
  // filled.
  const token = new Secret(`.${btoa(JSON.stringify({ "cognito:username": "olivia" }))}.`);
  storeSession({ token, accessToken: token, refreshToken: new Secret("refresh") });
  expect(await check()).toBe(true);
  // The check has also copied the token from storage to the store.
  expect(getAccessToken(store.getState() as never)).toBe(token.reveal());
});
