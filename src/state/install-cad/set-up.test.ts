import { afterEach, beforeEach, expect, it, vi } from "vitest";
import * as displayApi from "@/api/energy-display";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import * as permissions from "@/phone/permissions";
import { phoneWifi } from "@/phone/wifi";
import { getNetworksInRange } from "@/state/network/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import type { BoxedBridge } from "../../../simulator/wifi/bridges";
import { dismissPermissionPrompt, sendWifiCredentials } from "./actions";
import { installCadMachine } from "./journey";
import { getFirmwareVersion, getNetworkSsid, getShowPermissionPrompt } from "./selectors";
import { installCADSagas } from "./workflows";

vi.mock("@/api/energy-display");

const { send } = installCadMachine;
const HOME = "harbour-view";
const own = Object.values(screenIds).filter((id) => /-install-cad-|-cad-device-info/.test(id));

let simulated: SimulatedHome;
let store: TestStore;
let location: permissions.PermissionStatus;

const getState = () => installCadMachine.create().getState().value;
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const getBridgeNetwork = () => "GEO CAD 0417";

/** What the phone's own Wi-Fi asks of the world around it. */
const ask = async (request: string, content: object = {}) =>
  simulated.phones.routes["POST /phone/:id"]?.({
    params: { id: "phone" },
    query: new URLSearchParams(),
    headers: {},
    body: { service: "wifi", content: { request, ...content } },
  }) as never;
let network: string | undefined;
async function join(ssid?: string) {
  await ask(ssid ? "choose" : "leave", { ssid });
  network = ssid;
}

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse("2026-08-31T10:00:00+01:00") });
  simulated = new SimulatedHome();
  location = "granted";
  network = undefined;
  vi.spyOn(phoneWifi, "getNetwork").mockImplementation(() => network);
  vi.spyOn(phoneWifi, "leave").mockImplementation(() => join());
  vi.spyOn(phoneWifi, "request").mockImplementation(async (request) => {
    const { status, body } = await ask("send", request);
    return Response.json(body ?? null, { status });
  });
  vi.spyOn(permissions, "permissionService").mockReturnValue({
    check: async () => location,
    request: async () => location,
    openSettings: async () => undefined,
  });
  vi.mocked(displayApi.register).mockImplementation(async () => {
    const { status, body } = simulated.bridges.register(HOME);
    return status === 200 ? [body, null] : [null, body];
  });
});
afterEach(async () => {
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of own) screens.delete(id);
  vi.useRealTimers();
});

/** Comes to the page on which the phone joins the bridge's network by hand. */
async function begin(bridge: BoxedBridge = {}) {
  simulated.bridges.putOut([{ code: "0417", ...bridge }]);
  store = await openTestHome(simulated.graph.all(HOME));
  void store.runWorkflow(startWatcherLists, [installCADSagas]);
  for (const id of own) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await corvelNavigate.push(screenIds.installCADIntro);
  installCadMachine.create({ dispatch: store.dispatch }, "CONNECT_TO_BRIDGE");
  send("CONNECT_MANUALLY");
  await wait(0);
}

async function giveWifi(password = "simulated-wifi") {
  await join(getBridgeNetwork());
  await wait(7);
  expect(getState()).toBe("SEARCHING_WIFI_NETWORKS");
  for (const _ of ["CONNECT_WIFI", "CONNECT_WIFI_FORM"]) send("NEXT");
  store.dispatch(sendWifiCredentials({ name: "Marsh Home", password }));
  await wait(1.1);
}

it("leads from the bridge's network to the home's, and lets the app have its internet back", async () => {
  await begin();
  await giveWifi();
  expect(getFirmwareVersion(store.getState())).toBe("2.1.0");
  expect(getNetworkSsid(store.getState())).toBeNull();
  expect(getState()).toBe("CONNECTING_TO_WIFI");
  await wait(1);
  expect([phoneWifi.isBound(), network]).toEqual([false, undefined]);
  // The bridge needs a while to get online.
  await wait(6);
  expect(getState()).toBe("CONNECT_COMPLETE");
  // Nor is its display there at once.
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: simulated.graph.all(HOME) }),
  );
  await wait(70);
  const isPlaced = { type: "add", id: "energy-display-0417" };
  expect(store.getState().dashboard.changes).toContainEqual(expect.objectContaining(isPlaced));
});

it.each(["2.0.0", "1.4.2"])("lists each network once, as firmware %s tells them", async (version) => {
  await begin({ version });
  await join(getBridgeNetwork());
  await wait(7);
  const networks = getNetworksInRange(store.getState());
  expect(networks.map(({ SSID }) => SSID)).toEqual([
    "Marsh Home",
    "Café Città",
    "Library",
    "Garden Shed",
    "100% Net",
  ]);
  expect(networks.at(-1)).toMatchObject({ BSSID: "BSSID-5", level: 3 });
});

it.each<[string, prepare: () => unknown, state: string]>([
  ["a wrong password", () => undefined, "CONNECTING_ERROR_PASSWORD"],
  [
    "a bridge that doesn't answer",
    () => vi.mocked(phoneWifi.request).mockRejectedValue(new Error("Silent")),
    "CONNECTING_ERROR_UNKNOWN",
  ],
  ["a phone that has left its network", () => join("Library"), "CONNECTING_ERROR_UNKNOWN"],
])("tells of %s, and stays for the next try", async (_, prepare, state) => {
  await begin();
  await join(getBridgeNetwork());
  await wait(7);
  for (const _ of ["CONNECT_WIFI", "CONNECT_WIFI_FORM"]) send("NEXT");
  await prepare();
  vi.mocked(phoneWifi.request).mockClear();
  store.dispatch(sendWifiCredentials({ name: "Marsh Home", password: "wrong" }));
  await wait(1.1);
  expect(getState()).toBe(state);
  // Nobody but the bridge may hear the password.
  const methods = vi.mocked(phoneWifi.request).mock.calls.map(([{ method }]) => method);
  expect(methods.filter((method) => method !== "GET")).toHaveLength(network === getBridgeNetwork() ? 1 : 0);
});

it("goes on with a bridge that has joined the network, though its answer got lost", async () => {
  await begin();
  simulated.setFaults([{ on: "http", match: "PUT http", loseAnswer: true }]);
  await giveWifi();
  expect(getState()).toBe("CONNECTING_TO_WIFI");
  await wait(7);
  expect(getState()).toBe("CONNECT_COMPLETE");
});

it("tells no later set-up what became of a password", async () => {
  await begin();
  await join(getBridgeNetwork());
  await wait(7);
  for (const _ of ["CONNECT_WIFI", "CONNECT_WIFI_FORM"]) send("NEXT");
  store.dispatch(sendWifiCredentials({ name: "Marsh Home", password: "simulated-wifi" }));
  await corvelNavigate.popToRoot();
  await corvelNavigate.push(screenIds.installCADIntro);
  installCadMachine.create({ dispatch: store.dispatch });
  await wait(2);
  expect(getState()).toBe("INTRO");
});

it("tells of a bridge that belongs to others", async () => {
  await begin({ isTaken: true });
  await giveWifi();
  await wait(7);
  expect(getState()).toBe("ALREADY_REGISTERED");
});

it("gives up on a bridge that doesn't come online, and takes the next try", async () => {
  vi.mocked(displayApi.register).mockResolvedValue([null, { reason: "NOT_FOUND" }]);
  await begin();
  await giveWifi();
  await wait(121);
  expect(getState()).toBe("SYNC_UNSUCCESSFUL");
  vi.mocked(displayApi.register).mockResolvedValue([null, null]);
  send("RESTART");
  send("SKIP_WIFI_SETUP");
  await wait(2);
  expect(getState()).toBe("CONNECT_COMPLETE");
});

it("says why it wants the location, and goes on whatever the user says to that", async () => {
  location = "denied";
  await begin();
  await join(getBridgeNetwork());
  await wait(30);
  expect([getShowPermissionPrompt(store.getState()), getState()]).toEqual([true, "CONNECT_ACCESS_POINT"]);
  store.dispatch(dismissPermissionPrompt());
  await wait(5);
  expect(getState()).toBe("SEARCHING_WIFI_NETWORKS");
});

it("waits no longer than a minute for a bridge that was scanned, or for its list", async () => {
  await begin();
  for (const event of ["BACK", "NEXT", "CONNECT_AUTOMATICALLY"]) send(event);
  await wait(61);
  expect(getState()).toBe("CONNECT_ACCESS_POINT");
  simulated.networks.putUp([]);
  vi.spyOn(simulated.networks, "listHeard").mockReturnValue([]);
  await join(getBridgeNetwork());
  await wait(68);
  const { isSearching, hasMoreToDiscover } = store.getState().network;
  expect([getState(), isSearching, hasMoreToDiscover]).toEqual(["CONNECT_WIFI", false, false]);
});

it("leaves the bridge alone while another page needs the internet", async () => {
  await begin();
  await join(getBridgeNetwork());
  await wait(2);
  screens.set(screenIds.devices, async () => () => null);
  await corvelNavigate.showModal(screenIds.devices);
  await wait(20);
  expect([phoneWifi.isBound(), getState()]).toEqual([false, "CONNECT_ACCESS_POINT"]);
  await corvelNavigate.dismissModal();
  await wait(5);
  expect(getState()).toBe("SEARCHING_WIFI_NETWORKS");
});

it("goes on from the page that tells of the supplier's account, once", async () => {
  await begin();
  for (const _ of ["CONNECT_TO_BRIDGE", "PAIRING", "POWER", "PLACEMENT", "PRIVACY_POLICY"]) send("BACK");
  const supplier = [screenIds.qvAccountLink, screenIds.qvAccountSuccess];
  for (const id of supplier) screens.set(id, async () => () => null);
  send("OPEN_QV_ACCOUNT_LINKING");
  await wait(0);
  await corvelNavigate.push(screenIds.qvAccountSuccess);
  for (const _ of ["a press", "a double tap"]) installCadMachine.sendFrom(screenIds.qvAccountSuccess, "NEXT");
  await wait(0);
  expect([getState(), corvelNavigate.currentScreenId]).toEqual(["PLACEMENT", screenIds.installCADPlacement]);
  send("BACK");
  await wait(0);
  expect(corvelNavigate.currentScreenId).toBe(screenIds.installCADPrivacyPolicy);
  for (const id of supplier) screens.delete(id);
});
