import { afterEach, beforeEach, expect, it, vi } from "vitest";
import * as api from "@/api/leak-sensor-setup";
import { APIError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import * as dialogs from "@/phone/dialogs";
import * as permissions from "@/phone/permissions";
import { phoneWifi } from "@/phone/wifi";
import { devicesSagas } from "@/state/devices/workflows";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { requestWifiList, sendWifiCredentials, showWifiForm } from "./actions";
import { createInstallLeakSensorService, installLeakSensorMachine } from "./journey";
import { getInstalledDeviceId, getLeakConnectionStatus } from "./selectors";
import { installLeakSensorSagas, transformWifiList } from "./workflows";

vi.mock("@/api/leak-sensor-setup");

const NOW = Date.parse("2026-08-31T10:00:00+01:00");
const UID = "LDS-000417";
const { send } = installLeakSensorMachine;
const own = Object.values(screenIds).filter((id) => id.startsWith("Corvel-install-leak-sensor"));

const answer = <T>(data: T) => [data, null, Response.json({})] as [T, null, Response];
const refuse = (code?: number) => [null, new APIError({ code }, "Refused")] as [null, Error];

let store: TestStore;
let network: string;
let location: permissions.PermissionStatus;
const openSettings = vi.fn(async () => undefined);

const getState = () => installLeakSensorMachine.create().getState().value;
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(async () => {
  vi.useFakeTimers({ now: NOW });
  network = "QLK_ABC123";
  location = "granted";
  vi.spyOn(phoneWifi, "getNetwork").mockImplementation(() => network);
  vi.spyOn(permissions, "permissionService").mockReturnValue({
    check: async () => location,
    request: async () => location,
    openSettings,
  });
  vi.mocked(api.getDeviceInfo).mockResolvedValue(answer({ UID }));
  vi.mocked(api.handlePostUserId).mockResolvedValue(answer<true>(true));
  vi.mocked(api.handleGetDeviceWifiList).mockResolvedValue(answer({ SSID: [] }));
  vi.mocked(api.postWifiCredentials).mockResolvedValue(answer<true>(true));
  vi.mocked(api.handleGetNodeReservation).mockResolvedValue(refuse(404));
});
afterEach(async () => {
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of own) screens.delete(id);
  vi.useRealTimers();
  vi.clearAllMocks();
});

/** Comes to the page on which the phone joins the sensor's network. */
async function begin(changeWifi = false, values: Record<string, unknown> = {}) {
  const home = new SimulatedHome();
  home.graph.report("leak-sensor", toReport(values));
  store = await openTestHome(home.graph.all("elm-road"));
  void store.runWorkflow(startWatcherLists, [devicesSagas, installLeakSensorSagas]);
  for (const id of [...own, screenIds.secondarySettings]) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await openFirstPage(changeWifi);
}

async function openFirstPage(changeWifi: boolean) {
  await corvelNavigate.push(
    anyScreen(changeWifi ? screenIds.secondarySettings : screenIds.installLeakSensor),
  );
  createInstallLeakSensorService({ dispatch: store.dispatch, changeWifi });
  for (const event of ["CHECK_SUPPORT", "NEXT", ...(changeWifi ? [] : ["NEXT", "NEXT"])]) {
    send(event);
    await wait(0);
  }
}

async function giveWifi() {
  store.dispatch(requestWifiList());
  await wait(0);
  store.dispatch(showWifiForm({ name: "Marsh Home", isSecure: true }));
  await wait(0);
  store.dispatch(sendWifiCredentials({ name: "Marsh Home", password: "sesame" }));
  await wait(0);
}

it("leads from the sensor's network to its place in the home, and lets the app have its internet back", async () => {
  await begin();
  expect(getState()).toBe("CONNECT_ACCESS_POINT");
  await wait(4);
  expect(phoneWifi.isBound()).toBe(true);
  expect(getState()).toBe("CONNECT_WIFI");
  await giveWifi();
  expect(getState()).toBe("CONNECTING_INFO_WIFI");
  expect(phoneWifi.isBound()).toBe(false);
  await wait(5);
  expect(getState()).toBe("CONNECTING_COMPLETE");
  expect(getInstalledDeviceId(store.getState())).toBe("leak-sensor");
});

it("pauses while another page is in front, and ends with its first page", async () => {
  await begin();
  await wait(4);
  screens.set(screenIds.devices, async () => () => null);
  await corvelNavigate.showModal(screenIds.devices);
  expect(phoneWifi.isBound()).toBe(false);
  await corvelNavigate.dismissModal();
  phoneWifi.bind();
  await corvelNavigate.popToRoot();
  expect(phoneWifi.isBound()).toBe(false);
  await corvelNavigate.push(screenIds.installLeakSensor);
  expect(createInstallLeakSensorService({ dispatch: store.dispatch }).getState().value).toBe(
    "START_INSTALLATION",
  );
});

it.each<[string, prepare: () => void, state: string]>([
  [
    "a refused registration",
    () => vi.mocked(api.handlePostUserId).mockResolvedValue(refuse()),
    "ERROR_NO_WIFI",
  ],
  [
    "a registration without an end",
    () => vi.mocked(api.handlePostUserId).mockReturnValue(new Promise(() => undefined)),
    "CONNECTING_ERROR_RECONNECT",
  ],
])("tells of %s, and takes the next try", async (_, prepare, state) => {
  prepare();
  await begin();
  await wait(130);
  expect(getState()).toBe(state);
  vi.mocked(api.handlePostUserId).mockResolvedValue(answer<true>(true));
  send("NEXT");
  await wait(4);
  expect(getState()).toBe("CONNECT_WIFI");
});

it("registers the sensor anew after a set-up that was left while that went on", async () => {
  vi.mocked(api.handlePostUserId).mockReturnValueOnce(new Promise(() => undefined));
  await begin();
  await wait(4);
  expect(getState()).toBe("CONNECT_WIFI_INTRO");
  await corvelNavigate.popToRoot();
  await openFirstPage(false);
  await wait(4);
  expect(getState()).toBe("CONNECT_WIFI");
});

it("takes a password once, and tells no later set-up what became of it", async () => {
  vi.mocked(api.postWifiCredentials).mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve(answer<true>(true)), 1000)),
  );
  await begin();
  await wait(4);
  await giveWifi();
  store.dispatch(sendWifiCredentials({ name: "Marsh Home", password: "sesame" }));
  await wait(0);
  expect(api.postWifiCredentials).toHaveBeenCalledOnce();
  await corvelNavigate.popToRoot();
  await openFirstPage(false);
  network = "Marsh Home";
  await wait(2);
  expect(getState()).toBe("CONNECT_ACCESS_POINT");
});

it.each([
  ["password", "ERROR_INCORRECT_PASSWORD"],
  ["network", "ERROR_CANT_FIND_WIFI"],
])("says after a failed attempt that the %s was wrong", async (reason, state) => {
  // What another journey has left doesn't count.
  vi.mocked(api.getDeviceInfo).mockResolvedValue(answer({ UID, reason }));
  vi.mocked(api.handleGetNodeReservation).mockResolvedValue(refuse(500));
  await begin();
  await wait(4);
  expect(getState()).toBe("CONNECT_WIFI");
  await giveWifi();
  await wait(125);
  expect(getState()).toBe("CONNECTING_ERROR_RECONNECT");
  send("NEXT");
  await wait(4);
  expect(getState()).toBe(state);
});

it("finds a sensor that has got into the home after the time for that was over", async () => {
  vi.mocked(api.handleGetNodeReservation).mockResolvedValue(refuse(500));
  await begin();
  await wait(4);
  await giveWifi();
  // Its own one is closed.
  network = "Marsh Home";
  await wait(125);
  expect(getState()).toBe("CONNECTING_ERROR_RECONNECT");
  send("NEXT");
  await wait(2);
  expect(getState()).toBe("CONNECTING_COMPLETE");
  expect(getInstalledDeviceId(store.getState())).toBe("leak-sensor");
});

it("goes by the platform when the sensor joins the network before its answer is here", async () => {
  vi.mocked(api.postWifiCredentials).mockResolvedValueOnce(refuse());
  await begin();
  await wait(4);
  await giveWifi();
  expect(getState()).toBe("CONNECTING_INFO_WIFI");
  await wait(5);
  expect(getState()).toBe("CONNECTING_COMPLETE");
});

it("gives the password of the home's network to nobody but the sensor", async () => {
  await begin();
  await wait(4);
  network = "Neighbour";
  await giveWifi();
  expect(api.postWifiCredentials).not.toHaveBeenCalled();
  expect(getState()).toBe("CONNECTING_ERROR_RECONNECT");
});

it("tells of a sensor that belongs to others, and sets up the next one", async () => {
  vi.mocked(api.handleGetNodeReservation).mockResolvedValueOnce(refuse(403));
  await begin();
  await wait(4);
  await giveWifi();
  await wait(3);
  expect(getState()).toBe("ERROR_ALREADY_REGISTERED");
  await corvelNavigate.popToRoot();
  await openFirstPage(false);
  await wait(4);
  await giveWifi();
  await wait(5);
  expect(getState()).toBe("CONNECTING_COMPLETE");
});

it("leads to the phone's settings when the place was refused for good", async () => {
  location = "blocked";
  vi.spyOn(dialogs, "showDialog").mockResolvedValue(0);
  await begin();
  await wait(2);
  expect(openSettings).toHaveBeenCalledOnce();
  expect(getLeakConnectionStatus(store.getState())).toBe("NO_PERMISSION");
  expect(getState()).toBe("CONNECTING_ERROR_RECONNECT");
});

it.each([
  [90, "CHANGE_WIFI_COMPLETE"],
  [150, "CONNECTING_INFO_WIFI"],
])("takes a sensor for one with a new network that has reported %i seconds ago: %s", async (age, state) => {
  const lastSeen = new Date(NOW + 10_000 - age * 1000).toISOString();
  await begin(true, { "physical_device_v1.lastSeen": lastSeen });
  await wait(4);
  await giveWifi();
  await wait(3);
  expect(getState()).toBe(state);
});

it("doesn't go by what the app held before, while the home can't be read", async () => {
  await begin(true, { "physical_device_v1.lastSeen": new Date(NOW).toISOString() });
  await wait(4);
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
  await giveWifi();
  await wait(4);
  expect(getState()).toBe("CONNECTING_INFO_WIFI");
});

it("lists each network once, whatever it is called", () => {
  const networks = [
    { name: "Caf%C3%A9", prot: "WPA2", rssi: 61 },
    { name: "100% Net", prot: "", rssi: 20 },
    { name: "Caf%C3%A9", prot: "", rssi: 30 },
  ];
  expect(transformWifiList(networks)).toEqual([
    { SSID: "Café", BSSID: "BSSID-0", isSecure: true, capabilities: [], level: 61 },
    { SSID: "100% Net", BSSID: "BSSID-1", isSecure: false, capabilities: [], level: 20 },
  ]);
});
