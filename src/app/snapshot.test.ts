import { List } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { appState } from "@/phone/app-state";
import { setAppSettings } from "@/state/app-settings/actions";
import { attemptLogIn, loginSuccess } from "@/state/application/actions";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { keepSnapshot, readSnapshot } from "./snapshot";
import { createStore } from "./store";

const idle = function* () {};
const storage = () => PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT);

beforeEach(async () => {
  await PersistenceManager.open();
  storage().clearAll();
  appState.set("active");
});

it("brings records, lists and settings back, but no secret and no flag of the last run", () => {
  const store = createStore({}, idle);
  keepSnapshot(store);
  store.dispatch(loginSuccess({ isMFAEnabled: false, user: { id: "1", firstName: "Olivia", pin: "1234" } }));
  store.dispatch(attemptLogIn({ username: "a", password: "b" }));
  store.dispatch(setAppSettings({ seen: ["tour"] }));
  appState.set("background");

  expect(storage().getString("persist:root")).not.toContain("1234");
  const { application, user, appSettings } = createStore(readSnapshot(), idle).getState();
  expect(user.userDetails).toMatchObject({ firstName: "Olivia", pin: "", country: "GB" });
  expect(appSettings.settings.get("seen")).toEqual(List(["tour"]));
  expect(application).toMatchObject({ readyState: "INITIALIZING", loggingIn: false });
});

it("gives fields that are new since their initial values, and starts afresh from what can't be read", () => {
  storage().set("persist:root", JSON.stringify({ homes: '{"currentHomeId":"home"}', nodes: "{}" }));
  const { homes } = createStore(readSnapshot(), idle).getState();
  expect(homes).toMatchObject({ currentHomeId: "home", homeItems: [] });

  storage().set("persist:root", JSON.stringify({ homes: "{damaged" }));
  vi.spyOn(console, "warn").mockReturnValue();
  expect(readSnapshot()).toEqual({});
});
