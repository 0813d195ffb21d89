import { List } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { Secret } from "@/log/secret";
import { hubReaders } from "@/nodes/hub/readers";
import { withAttributes } from "@/nodes/nodes-adapter";
import { deviceManagementReaders } from "@/nodes/readers";
import { reported, testHome } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { appState } from "@/phone/app-state";
import { setAppSettings } from "@/state/app-settings/actions";
import { attemptLogIn, loginSuccess, rehydrationCompletedWhenLoggedOut } from "@/state/application/actions";
import { attemptTriggerQuickAction } from "@/state/automations/actions";
import { quickActionStatus } from "@/state/automations/selectors";
import {
  dashboardEditOn,
  deleteCell,
  receiveDashboardCustomisation,
  saveDashboardEdit,
  updateCellPosition,
} from "@/state/dashboard/actions";
import { loadHomePart } from "@/state/home-part-loader";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes, nodesApi } from "@/state/nodes/nodes-api";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import { getUserPin } from "@/state/user/selectors";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { createStore } from "./store";

const idle = function* () {};
const storage = () => PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT);

/** The store as it is when a session begins. */
async function launch() {
  const store = createStore(idle);
  await loadHomePart();
  return store;
}

beforeEach(async () => {
  await PersistenceManager.open();
  storage().clearAll();
  appState.set("active");
});

it("brings records, lists and settings back, but no secret and no flag of the last run", async () => {
  const store = await launch();
  const user = { id: "1", firstName: "Olivia", pin: new Secret("1234") };
  // Somebody may forget to give a secret its type.
  const alerts = { sms: true, keypad: { passphrase: "1234" }, links: [{ id: "eyJ1234.eyJ1234" }] };
  store.dispatch(loginSuccess({ isMFAEnabled: false, user, alerts }));
  expect(getUserPin(store.getState())?.reveal()).toBe("1234");
  store.dispatch(attemptLogIn({ username: "a", password: "b" }));
  store.dispatch(setAppSettings({ seen: ["tour"] }));
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home" }] }, homeId: "home" }));
  store.dispatch(attemptTriggerQuickAction({ actionId: "lamp", isWidgetRequest: false }));
  appState.set("background");

  expect(storage().getString("persist:root")).not.toContain("1234");
  const state = (await launch()).getState();
  const { application, appSettings } = state;
  expect(state.user.userDetails).toMatchObject({ firstName: "Olivia", pin: undefined, country: "GB" });
  expect(state.user.alerts).toEqual({ sms: true, keypad: {}, links: [{}] });
  expect(appSettings.settings.get("seen")).toEqual(List(["tour"]));
  expect(application).toMatchObject({ readyState: "INITIALIZING", loggingIn: false });
  expect(getCurrentHomeId(state)).toBe("home");
  expect(quickActionStatus(state, { actionId: "lamp" }).displayState).toBe("IDLE");
});

it("brings the home's nodes back with every change, but without keys and what the app doesn't know", async () => {
  const store = await launch();
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home" }] }, homeId: "home" }));
  const [hub, ...others] = testHome() as [Node, ...Node[]];
  const keys = reported({
    "homekit_integration_v1.setupCode": "key-1",
    "corvel_hub_v1.passphrase": "key-2",
    "corvel_hub_v1.connection": "WIFI",
  });
  const nodes = [withAttributes(hub, keys), ...others];
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", "home", nodes));
  appState.set("background");
  appState.set("active");

  const name = 'The "hub"\n in Ann\'s \\ hall 🏠';
  const rename = reported({ "device_management_v1.deviceName": name });
  store.dispatch(changeNodes("home", ["hub"], (node) => withAttributes(node, rename)));
  store.dispatch(nodesChanged());
  appState.set("background");

  expect(storage().getString("persist:root")).not.toMatch(/key-\d/);
  const state = (await launch()).getState();
  expect(selectAllNodes(state).map(({ id }) => id)).toEqual(nodes.map(({ id }) => id));
  const attributes = selectNodeById(state, "hub")?.featureAttributes;
  expect(deviceManagementReaders.deviceName(attributes)).toBe(name);
  expect(hubReaders.connection(attributes)).toBe("WIFI");
});

it("shows homes by their nodes after a version that kept lists of products, too", async () => {
  const store = await launch();
  const homes = { homes: ["home", "cottage"].map((id) => ({ id, name: id })) };
  store.dispatch(receiveNodesSuccess({ homes }));
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", "home", testHome()));
  appState.set("background");
  const left = JSON.parse(storage().getString("persist:root") ?? "");
  const product = { id: "old", type: "heating", sortOrder: 1, props: {}, state: {} };
  const products = { productItems: [product], singleReads: {}, previous: {}, saving: [], isLoaded: true };
  const held = JSON.parse(left.homes);
  const state = Object.fromEntries(["home", "cottage"].map((id) => [id, { ...held.state.home, products }]));
  storage().set("persist:root", JSON.stringify({ ...left, homes: JSON.stringify({ ...held, state }) }));

  const next = await launch();
  const shown = () => getProductItems(next.getState()).map(({ id }) => id);
  expect([shown(), getProductsIsLoaded(next.getState())]).toEqual([
    ["zone1-heating", "zone1-hot-water"],
    true,
  ]);
  next.dispatch(switchHome({ homeId: "cottage" }));
  expect([shown(), getProductsIsLoaded(next.getState())]).toEqual([[], false]);
  next.dispatch(switchHome({ homeId: "home" }));
  expect(shown()).toHaveLength(2);
});

it("speaks the phone's language of today, and waits for no code of the last run", () => {
  const last = { locale: "it-it", isMFALoginChallengeRequested: true, isMFAEnabled: true };
  storage().set("persist:root", JSON.stringify({ application: JSON.stringify(last) }));
  expect(createStore(idle).getState().application).toMatchObject({
    locale: "en-gb",
    isMFALoginChallengeRequested: false,
    isMFAEnabled: true,
  });
});

it("keeps the home of a launch that has no need of it", async () => {
  const home = '{"currentHomeId":"home"}';
  storage().set("persist:root", JSON.stringify({ homes: home }));
  createStore(idle).dispatch(attemptLogIn({ username: "a", password: "b" }));
  appState.set("background");
  expect(JSON.parse(storage().getString("persist:root") ?? "")).toMatchObject({ homes: home });
});

it("forgets the home of a user who is gone, also when the sign-out was cut short", async () => {
  const home = JSON.stringify({ homes: '{"currentHomeId":"home"}' });
  storage().set("persist:root", home);
  const store = createStore(idle);
  store.dispatch(rehydrationCompletedWhenLoggedOut());
  await loadHomePart();
  expect(store.getState().homes.currentHomeId).toBe("");

  storage().set("persist:root", home);
  createStore(idle).dispatch(rehydrationCompletedWhenLoggedOut());
  appState.set("background");
  expect(storage().getString("persist:root")).not.toContain("currentHomeId");
});

it("shows the last layout with what was being stored, but without an unfinished edit, and holds it for a stand-in", async () => {
  const pages = [{ position: 0, items: [{ id: "lamp", position: 3, type: "node" as const }] }];
  const store = await launch();
  store.dispatch(
    receiveDashboardCustomisation({ homeId: "home", products: [], actions: [], customisation: { pages } }),
  );
  store.dispatch(dashboardEditOn());
  store.dispatch(updateCellPosition({ id: "lamp", position: "0:5" }));
  store.dispatch(saveDashboardEdit(true));
  store.dispatch(deleteCell({ id: "lamp", position: "0:5" }));
  appState.set("background");
  const { dashboard } = (await launch()).getState();
  const moved = [{ position: 0, items: [{ id: "lamp", position: 5, type: "node" }] }];
  expect(dashboard).toMatchObject({ homeId: "home", customisation: { pages: moved }, isUnknown: true });
  expect(dashboard).toMatchObject({ isEditing: false, changes: [{ type: "move", id: "lamp" }] });
});

it("keeps no layout that only stands in for one that couldn't be read", async () => {
  const store = await launch();
  const products = [{ id: "lamp" }];
  store.dispatch(
    receiveDashboardCustomisation({
      homeId: "home",
      products,
      actions: [],
      customisation: {},
      isUnknown: true,
    }),
  );
  appState.set("background");
  expect((await launch()).getState().dashboard).toMatchObject({ homeId: "", customisation: {} });
});

it("gives fields that are new since their initial values, and starts afresh from what can't be read", async () => {
  storage().set("persist:root", JSON.stringify({ homes: '{"currentHomeId":"home"}', nodes: "{}" }));
  expect((await launch()).getState().homes).toMatchObject({ currentHomeId: "home", homeItems: [] });

  storage().set("persist:root", JSON.stringify({ homes: "{damaged" }));
  vi.spyOn(console, "warn").mockReturnValue();
  expect((await launch()).getState().homes).toMatchObject({ currentHomeId: "" });
});
