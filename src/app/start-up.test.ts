import { expect, it, vi } from "vitest";
import { configureAuth, getStoredSession, storeSession } from "@/api/identity/identity-client";
import { Secret } from "@/log/secret";
import { backgroundTasks } from "@/phone/background-tasks";
import { getIsSignedOut } from "@/state/application/selectors";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import { setHomePartLoader } from "@/state/home-part-loader";
import { PersistenceManager } from "@/storage/persistence-manager";
import { signOutMark } from "@/storage/sign-out-mark";
import { openApp, prepareApp, registerHeadlessTask } from "./start-up";
import { createStore } from "./store";

function session() {
  const token = new Secret(`.${btoa(JSON.stringify({ "cognito:username": "olivia" }))}.`);
  return { token, accessToken: token, refreshToken: new Secret("refresh") };
}

it("runs background tasks in the one store once the last session is back, and ends with their failure", async () => {
  await PersistenceManager.open();
  const stores = new Set<unknown>();
  registerHeadlessTask("widget", (store) => () => async (data) => {
    expect(store.getState().persistence.rehydrationCompleted).toBe(true);
    if (data === "broken") throw new Error("no widget");
    stores.add(store);
  });
  await Promise.all([backgroundTasks.run("widget", 1), backgroundTasks.run("widget", 2)]);
  expect([...stores]).toEqual([await openApp()]);
  await expect(backgroundTasks.run("widget", "broken")).rejects.toThrow("no widget");
});

it("fails the launch of a signed-in user when nothing brings the home, and keeps the session", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  await PersistenceManager.open();
  configureAuth(identityPoolOf(getEnv()));
  storeSession(session());
  const store = createStore();
  setHomePartLoader(() => Promise.reject(new Error("Failed to fetch")));

  await expect(prepareApp(store)).rejects.toThrow("The code of the home has not arrived");
  expect(getStoredSession()).toEqual(session());
  expect(getStoredSession()?.refreshToken.reveal()).toBe("refresh");
  expect(store.getState().persistence.rehydrationCompleted).toBe(true);
});

it.each([
  { part: "the session", leave: () => storeSession(session()) },
  { part: "what belongs to it", leave: () => undefined },
])("ends a sign-out that was cut short before $part had gone", async ({ leave }) => {
  vi.stubGlobal("fetch", async () => Response.json({}));
  await PersistenceManager.open();
  configureAuth(identityPoolOf(getEnv()));
  leave();
  signOutMark.set("user");
  const shared = PersistenceManager.instanceOf("shared");
  shared.set("home", "Elm Road");
  const store = createStore();
  await prepareApp(store);
  expect(getStoredSession()).toBeUndefined();
  expect([signOutMark.get(), shared.getString("home")]).toEqual([undefined, undefined]);
  expect(getIsSignedOut(store.getState())).toBe(true);
});
