import { all, call, race, take } from "typed-redux-saga";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { physicalDeviceReaders } from "@/nodes/readers";
import * as permissions from "@/phone/permissions";
import { grantingService, openTestLine, requestOfPhone as request } from "@/phone/test-line";
import { logOut } from "@/state/application/actions";
import {
  type DiscoveryOutcome,
  endPeripheralDiscovery,
  startPeripheralDiscovery,
} from "@/state/bluetooth/actions";
import { getBluetoothQuentaDevices } from "@/state/bluetooth/selectors";
import { bluetoothSagas } from "@/state/bluetooth/workflows";
import { dashboardAddProduct } from "@/state/dashboard/actions";
import { installUpgradeQuentaSagas } from "@/state/hub-migration/workflows";
import { getCurrentNetworkId, getIsSearching, getNetworksInRange } from "@/state/network/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import type { Fault } from "../../../simulator/types";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { installQuentaSagas } from "./workflows";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const EMPTY_HOME = "mill-lane";
const WIFI = { name: "Marsh Home", password: "simulated-wifi" };

let home: SimulatedHome;
let store: TestStore;
let homeId: string;

/** Lasts until the user signs out. */
function* runSession() {
  const watchers = [...bluetoothSagas, ...installQuentaSagas, ...installUpgradeQuentaSagas];
  yield* race([all(watchers.map((watcher) => call(watcher))), take(logOut.type)]);
}

async function answer(asked: string, body: unknown) {
  const [, code = ""] = /identifier=([\w-]+)/.exec(asked) ?? [];
  if (code) return Response.json({ nodes: home.hubs.findOnline(code).map(() => ({})) });
  const claiming = home.homes.find(({ id }) => id === homeId);
  if (!/POST .*user.*\/hub\?/.test(asked) || !claiming) return Response.json({});
  try {
    return Response.json({ id: home.hubs.claim((body as { code: string }).code, claiming) });
  } catch (refusal) {
    return Response.json({}, { status: (refusal as { status: number }).status });
  }
}

const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

async function openHome(id: string) {
  homeId = id;
  store.goTo(id);
  store.signIn();
  await wait(2);
}

beforeEach(async () => {
  vi.useFakeTimers();
  home = new SimulatedHome();
  openTestLine(home.phones);
  vi.spyOn(permissions, "permissionService").mockReturnValue(grantingService);
  store = createTestStore();
  store.platform.answer.mockImplementation(answer);
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: home.graph.snapshot(homeId) }),
  );
  void store.runWorkflow(runSession);
  await openHome(EMPTY_HOME);
  home.wireless.putOut([{ kind: "audioHub" }]);
});
afterEach(() => {
  store.dispatch(logOut());
  vi.useRealTimers();
});

const stage = () => selectors.getInstallStage(store.getState());

async function find() {
  store.dispatch(startPeripheralDiscovery("audioHub"));
  await wait(2);
  return getBluetoothQuentaDevices(store.getState());
}
async function connect() {
  const [{ id = "", name = "" } = {}] = await find();
  store.dispatch(actions.setBluetoothDeviceIdentifiers({ id, name }));
  store.dispatch(actions.connectQuenta({ id }));
  await wait(30);
}
async function join(given = WIFI) {
  store.dispatch(actions.sendWiFiCredentials(given));
  await wait(60);
}
const discover = () => store.dispatch(actions.startNetworkDiscovery(""));

it("takes a hub from its box to the home's Wi-Fi, account and dashboard", async () => {
  const added = store.runWorkflow(function* () {
    return yield* take(dashboardAddProduct);
  });
  await connect();
  expect(stage()).toBe("WIFI_CONNECT_INTRO");
  discover();
  await wait(2);
  expect(getNetworksInRange(store.getState())).toMatchObject([
    { SSID: "Marsh Home", BSSID: "BSSID-0", isSecure: true, level: 88 },
    { SSID: "Café Città" },
    { SSID: "Library", isSecure: false },
    { SSID: "Garden Shed" },
  ]);
  await join({ ...WIFI, password: "wrong" });
  expect([stage(), getCurrentNetworkId(store.getState())]).toEqual(["WIFI_INCORRECT_PASSWORD", "Marsh Home"]);
  await join({ ...WIFI, name: "Elsewhere" });
  expect(stage()).toBe("WIFI_CONNECTION_FAILED");
  await join();
  expect(stage()).toBe("ONBOARDING_COMPLETE");
  expect((await added)?.payload).toMatchObject({ id: `${EMPTY_HOME}-hub-audio` });
  expect(JSON.stringify(home.log)).not.toContain(WIFI.password);
});

const refuse = (match: string, fault: Partial<Fault>): Fault => ({
  on: "bluetooth",
  match,
  times: 1,
  ...fault,
});

describe("a set-up that fails has its page, and the next one succeeds", () => {
  it.each<[string, Fault]>([
    ["when the hub refuses", refuse("connect", { refuse: true })],
    ["when it doesn't answer", refuse("connect", { silent: true })],
  ])("%s to connect", async (_, fault) => {
    home.setFaults([fault]);
    await connect();
    expect(stage()).toBe("BLUETOOTH_CONNECTION_FAILED");
    await connect();
    expect(stage()).toBe("WIFI_CONNECT_INTRO");
  });

  it.each<[string, Fault]>([
    ["WIFI_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { silent: true })],
    ["WIFI_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { refuse: "NO_ADDRESS" })],
    ["BLUETOOTH_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { drop: true })],
  ])("%s while it joins the Wi-Fi, by %o", async (expected, fault) => {
    await connect();
    home.setFaults([fault]);
    await join();
    expect(stage()).toBe(expected);
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_COMPLETE");
  });

  it("when the platform doesn't come to know the hub, or somebody else has it", async () => {
    await connect();
    store.platform.answer.mockImplementation(async () => Response.json({ nodes: [] }));
    await join();
    await wait(70);
    expect(stage()).toBe("ONBOARDING_FAILED");
    store.platform.answer.mockImplementation(async (asked, body) =>
      asked.startsWith("POST") ? Response.json({}, { status: 409 }) : answer(asked, body),
    );
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_FAILED");
  });

  it("with an empty list of networks when the hub doesn't tell them", async () => {
    await connect();
    home.setFaults([refuse("WIFI_INTERFACES_AVAILABLE_REQUEST", { silent: true })]);
    discover();
    await wait(29);
    expect(getIsSearching(store.getState())).toBe(true);
    await wait(2);
    expect([getIsSearching(store.getState()), getNetworksInRange(store.getState())]).toEqual([false, []]);
    discover();
    await wait(2);
    expect(getNetworksInRange(store.getState())).toHaveLength(4);
  });
});

it.each([
  ["connects", 1],
  ["is connected", 30],
])("lets go of a hub when a set-up that %s is closed, and nothing of it comes later", async (_, seconds) => {
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  await stackHost.commands.showModal({ id: screenIds.installQuenta });
  const [{ id = "" } = {}] = await find();
  store.dispatch(actions.connectQuenta({ id }));
  await wait(seconds);
  if (seconds > 10) {
    store.dispatch(actions.sendWiFiCredentials(WIFI));
    await wait(5);
  }
  await stackHost.commands.dismissModal(screenIds.installQuenta);
  store.dispatch(actions.cancelInstallation());
  await wait(100);
  expect(stage()).toBe("GET_STARTED");
  expect(home.graph.all(EMPTY_HOME)).toEqual([]);
  expect(await find()).toHaveLength(1);
});

describe("another Wi-Fi for the hub of a home", () => {
  beforeEach(async () => {
    home.reset();
    await openHome("elm-road");
    home.wireless.holdButton("audio-hub");
    store.dispatch(actions.updateChangingWiFiPassword(true));
  });

  it("brings it back online", async () => {
    home.networks.putUp([{ ssid: "New", password: "router" }]);
    const isOnline = () =>
      physicalDeviceReaders.presence(home.graph.get("elm-road-hub")?.featureAttributes) === "PRESENT";
    expect(isOnline()).toBe(false);
    await connect();
    await join({ name: "New", password: "router" });
    expect([stage(), isOnline()]).toEqual(["WIFI_CHANGE_PASSWORD_COMPLETE", true]);
  });

  it("doesn't go to the hub of a neighbour", async () => {
    await openHome("harbour-view");
    await connect();
    expect(stage()).toBe("BLUETOOTH_CONNECTION_FAILED");
  });
});

it("has a home with an older hub move to the new one", async () => {
  await openHome("harbour-view");
  store.dispatch(actions.updateUpgradingHub());
  const moves: unknown[] = [];
  store.platform.answer.mockImplementation(async (asked, body) => {
    if (!asked.includes("migrations")) return answer(asked, body);
    if (asked.startsWith("POST")) moves.push(body);
    return Response.json({ migrations: [{}] });
  });
  await connect();
  await join();
  expect(stage()).toBe("TRANSFERRING_HUB");
  expect(moves).toEqual([{ migrations: [{ source: "harbour-view-hub", destination: "ORB-001" }] }]);
});

it.each<[DiscoveryOutcome["result"], string]>([
  ["found", "BLUETOOTH_DISCOVERY"],
  ["stopped", "BLUETOOTH_DISCOVERY"],
  ["nothingFound", "BLUETOOTH_CANT_FIND_DEVICE"],
  ["unauthorized", "BLUETOOTH_UNAUTHORIZED"],
  ["noLocation", "LOCATION_SERVICE_ENABLE"],
  ["disconnected", "BLUETOOTH_ENABLE"],
])("a search that ends as %s leads to %s, but no user who has gone on", (result, expected) => {
  const end = (journey: DiscoveryOutcome["journey"]) =>
    store.dispatch(endPeripheralDiscovery({ journey, result, isBluetoothEnabled: true }));
  end("audioHub");
  expect(stage()).toBe("GET_STARTED");
  store.dispatch(actions.progressInstallStage("BLUETOOTH_DISCOVERY"));
  end("camera");
  expect(stage()).toBe("BLUETOOTH_DISCOVERY");
  end("audioHub");
  expect(stage()).toBe(expected);
});

it("asks whether Bluetooth is on before it searches", async () => {
  const check = async () => {
    store.dispatch(actions.checkBluetooth());
    await wait(1);
    return stage();
  };
  expect(await check()).toBe("BLUETOOTH_DISCOVERY");
  home.phones.routes["POST /control/phone"]?.(request({ bluetooth: false }));
  expect(await check()).toBe("BLUETOOTH_ENABLE");
});
