import { expect, it, vi } from "vitest";
import { changeHeld } from "@/api/held";
import { configureAuth, storeSession } from "@/api/identity/identity-client";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { Secret } from "@/log/secret";
import { openSealedKeyValueStore } from "@/phone/key-value-store";
import { pushClient } from "@/phone/push-client";
import { getEnv, identityPoolOf } from "@/state/config/environments";
import { createTestStore } from "@/state/nodes/test-store";
import { deleteRegistration } from "@/state/push-notifications/registration-workflows";
import { changeUserType, userTypeChanged } from "@/state/security/people-actions";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { logOutRN } from "./actions";
import { getIsLoggedIn } from "./selectors";
import { logOutRNSaga } from "./sign-out-workflows";

vi.mock("@/api/token-refresh", { spy: true });
vi.mock("@/state/push-notifications/registration-workflows", { spy: true });

it("ends only once somebody who changes their role has their access again", async () => {
  const store = createTestStore();
  store.signIn();
  store.dispatch(changeUserType({ userId: "adam", userType: "GUEST", smsCopy: "" }));
  const end = store.runWorkflow(logOutRNSaga, logOutRN());
  await vi.waitUntil(() => vi.mocked(deleteRegistration).mock.lastCall);
  expect(getIsLoggedIn(store.getState())).toBe(true);
  store.dispatch(userTypeChanged());
  await end;
  expect(getIsLoggedIn(store.getState())).toBe(false);
});

it.each([
  { service: "slow", delay: 500 },
  { service: "silent", delay: 60_000 },
])("sends what was chosen right before to a $service service, while the session holds", async ({ delay }) => {
  const store = createTestStore();
  store.signIn();
  const answer = <T>(value: T) =>
    new Promise<[T, null]>((resolve) => setTimeout(() => resolve([value, null]), delay));
  const written: [value: string, isInSession: boolean][] = [];
  const place = {
    name: "alerts",
    known: "none",
    read: () => answer("none"),
    write(wanted: string) {
      written.push([wanted, getIsLoggedIn(store.getState())]);
      return answer({});
    },
  };
  void changeHeld(place, () => "email");
  void changeHeld(place, () => "sms");
  const start = Date.now();
  await store.runWorkflow(logOutRNSaga, logOutRN());
  expect(written.at(-1)).toEqual(["sms", true]);
  expect(Date.now() - start).toBeLessThan(3000);
});

it("lets nothing ring any more before it asks anybody, and ends when nobody answers", async () => {
  vi.mocked(hasTokenExpired).mockReturnValue(true);
  vi.mocked(refreshTokens).mockReturnValue(new Promise(() => {}));
  const deleteToken = vi.spyOn(pushClient, "deleteToken");
  const store = createTestStore();
  await store.runWorkflow(logOutRNSaga, logOutRN());
  expect(deleteToken).toHaveBeenCalledBefore(vi.mocked(refreshTokens));
  expect(getIsLoggedIn(store.getState())).toBe(false);
});

it("has taken the session off the disk before its mark goes, as the app may be closed in between", async () => {
  vi.stubGlobal("fetch", async () => Response.json({}));
  configureAuth(identityPoolOf(getEnv()));
  const token = new Secret(`.${btoa(JSON.stringify({ "cognito:username": "olivia" }))}.`);
  storeSession({ token, accessToken: token, refreshToken: new Secret("refresh") });
  const readSession = () =>
    openSealedKeyValueStore(StorageInstanceId.AUTH, (error) => expect.fail(`${error}`));
  await PersistenceManager.instanceOf(StorageInstanceId.AUTH).flush();
  const isThere = async () => (await readSession()).getAllKeys().some((key) => key.endsWith(".refreshToken"));
  expect(await isThere()).toBe(true);

  const clear = vi.spyOn(PersistenceManager, "clearAllStorage");
  let isLeft: Promise<boolean> | undefined;
  clear.mockImplementation(() => {
    isLeft = isThere();
  });
  await createTestStore().runWorkflow(logOutRNSaga, logOutRN());
  expect(await isLeft).toBe(false);
  clear.mockRestore();
});
