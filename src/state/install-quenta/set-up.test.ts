/*
 * Plays the set-up of an audio hub from the search to the finished page, with the real workflows,
 * store and journey against a simulated home. The phone line, the permissions and the platform's
 * answers are simulated. Before each test the user signs in to an empty home, one hub is put
 * within reach and the set-up opens at the search. The helpers then act as the user and move a
 * faked clock, so that long waits pass at once. Most checks compare the page that the journey has
 * come to.
 */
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
import { installQuentaJourney } from "./journey";
import * as selectors from "./selectors";
import type { QuentaInstallStage } from "./stages";
import { installQuentaSagas } from "./workflows";

// Vitest lifts this call above the imports, so the factory has to import the test line itself.
vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const EMPTY_HOME = "mill-lane";
const WIFI = { name: "Marsh Home", password: "simulated-wifi" };

let home: SimulatedHome;
let store: TestStore;
let homeId: string;

/** Lasts until the user signs out. */
function* runSession() {
  const watchers = [...bluetoothSagas, ...installQuentaSagas, ...installUpgradeQuentaSagas];
  // Signing out wins the race, which cancels the watchers and what they're doing. Otherwise the
  // workflows of one test would go on beside those of the next.
  yield* race([all(watchers.map((watcher) => call(watcher))), take(logOut.type)]);
}

/**
 * Plays the platform. A request with an identifier gets one empty node for each online hub of that
 * code, a POST for a user's hub claims it for the current home, and anything else gets an empty
 * success.
 */
async function answer(asked: string, body: unknown) {
  // From "identifier=ORB-001" this takes "ORB-001". Without a match the code stays empty, and the
  // request is looked at as a claim.
  const [, code = ""] = /identifier=([\w-]+)/.exec(asked) ?? [];
  if (code) return Response.json({ nodes: home.hubs.findOnline(code).map(() => ({})) });
  // Looked up at the time of the request, so a later openHome changes which home gets the hub.
  const claiming = home.homes.find(({ id }) => id === homeId);
  if (!/POST .*user.*\/hub\?/.test(asked) || !claiming) return Response.json({});
  try {
    return Response.json({ id: home.hubs.claim((body as { code: string }).code, claiming) });
  } catch (refusal) {
    // What the simulator throws carries a status, which becomes that of the response.
    return Response.json({}, { status: (refusal as { status: number }).status });
  }
}

/**
 * The async variant lets promises settle between the timers, without which the workflows wouldn't
 * get on.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

/**
 * The platform's mocks read homeId when they're asked, so it has to change before the store goes
 * to the home and signs in.
 */
async function openHome(id: string) {
  homeId = id;
  store.goTo(id);
  store.signIn();
  await wait(2);
}

const { send } = installQuentaJourney;
/** Opens the set-up at a page. */
async function open(first: QuentaInstallStage = "BLUETOOTH_DISCOVERY") {
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  await stackHost.commands.showModal({ id: screenIds.installQuenta });
  installQuentaJourney.create({ dispatch: store.dispatch, getState: store.getState }, first);
}
async function close() {
  await stackHost.commands.dismissModal(screenIds.installQuenta);
  // This resets the slice and ends connectQuentaSaga, which lets go of the link. Doing it twice
  // does no harm, as when a test has closed the set-up before afterEach does.
  store.dispatch(actions.cancelInstallation());
}

beforeEach(async () => {
  // Comes before the workflows start, so that their delays run on the faked clock.
  vi.useFakeTimers();
  home = new SimulatedHome();
  openTestLine(home.phones);
  vi.spyOn(permissions, "permissionService").mockReturnValue(grantingService);
  store = createTestStore();
  store.platform.answer.mockImplementation(answer);
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: home.graph.snapshot(homeId) }),
  );
  // Not awaited, because it ends only with the sign-out.
  void store.runWorkflow(runSession);
  await openHome(EMPTY_HOME);
  home.wireless.putOut([{ kind: "audioHub" }]);
  await open();
});
afterEach(async () => {
  await close();
  store.dispatch(logOut());
  vi.useRealTimers();
});

const stage = () => selectors.getInstallStage(store.getState());

async function find() {
  store.dispatch(startPeripheralDiscovery("audioHub"));
  await wait(2);
  return getBluetoothQuentaDevices(store.getState());
}
/** Picks the hub that the phone has found. */
async function connect(seconds = 30) {
  // From a failure.
  if (stage() !== "BLUETOOTH_DISCOVERY") send("NEXT");
  // If nothing is found, the id and name are empty strings and the test fails later, by its page.
  const [{ id = "", name = "" } = {}] = await find();
  store.dispatch(actions.setBluetoothDeviceIdentifiers({ id, name }));
  // The default of 30 seconds outlasts the 5 of getting ready and the 15 allowed for connecting,
  // so that a silent hub has failed by then too.
  await wait(seconds);
}
/**
 * The default of 60 seconds equals LONGEST_JOIN, so a hub that says nothing about the credentials
 * has been given up when this returns.
 */
async function join({ name, password } = WIFI, seconds = 60) {
  // From the introduction, or from a failure.
  send("NEXT");
  // A network is picked only where the journey shows the list. Elsewhere the credentials go out
  // directly.
  if (stage() === "WIFI_DISCOVERY") store.dispatch(actions.showWifiForm({ name, isSecure: true }));
  store.dispatch(actions.sendWiFiCredentials({ name, password }));
  await wait(seconds);
}
const discover = () => store.dispatch(actions.startNetworkDiscovery(""));

it("takes a hub from its box to the home's Wi-Fi, account and dashboard", async () => {
  // Begins to listen before the hub is connected, since a take hears only what is dispatched after
  // it.
  const added = store.runWorkflow(function* () {
    return yield* take(dashboardAddProduct);
  });
  await connect();
  expect(stage()).toBe("WIFI_CONNECT_INTRO");
  discover();
  await wait(2);
  // The BSSID is made up by toEntries from the place in the hub's list. Fields that aren't named
  // here go unchecked, but the number of networks counts.
  expect(getNetworksInRange(store.getState())).toMatchObject([
    { SSID: "Marsh Home", BSSID: "BSSID-0", isSecure: true, level: 88 },
    { SSID: "Café Città" },
    { SSID: "Library", isSecure: false },
    { SSID: "Garden Shed" },
  ]);
  await join({ ...WIFI, password: "wrong" });
  // The chosen network is kept after a wrong password, because sendWiFiCredentialsSaga notes it
  // before it asks the hub.
  expect([stage(), getCurrentNetworkId(store.getState())]).toEqual(["WIFI_INCORRECT_PASSWORD", "Marsh Home"]);
  // This network isn't among the four. Any result but connected or a wrong password counts as not
  // joined.
  await join({ ...WIFI, name: "Elsewhere" });
  expect(stage()).toBe("WIFI_CONNECTION_FAILED");
  await join();
  expect(stage()).toBe("ONBOARDING_COMPLETE");
  expect((await added)?.payload).toMatchObject({ id: `${EMPTY_HOME}-hub-audio` });
  // The right password has gone to the hub twice by now, in the second and the third attempt.
  expect(JSON.stringify(home.log)).not.toContain(WIFI.password);
});

/**
 * The fault strikes once unless told otherwise, so that the next attempt in the same test meets a
 * working hub.
 */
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

  // Silence runs into the limit of 60 seconds and a refusal is a result other than connected; both
  // leave the link in place. A dropped link is reported by followLink, so that this case has to
  // connect anew before it joins.
  it.each<[string, Fault]>([
    ["WIFI_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { silent: true })],
    ["WIFI_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { refuse: "NO_ADDRESS" })],
    ["BLUETOOTH_CONNECTION_FAILED", refuse("WIFI_CREDENTIALS", { drop: true })],
  ])("%s while it joins the Wi-Fi, by %o", async (expected, fault) => {
    await connect();
    home.setFaults([fault]);
    await join();
    expect(stage()).toBe(expected);
    if (expected === "BLUETOOTH_CONNECTION_FAILED") await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_COMPLETE");
  });

  it("when the platform doesn't come to know the hub, or somebody else has it", async () => {
    await connect();
    // No node ever turns up for the code, so findHub gives up within the 130 seconds waited here,
    // and claim ends before it asks for the hub.
    store.platform.answer.mockImplementation(async () => Response.json({ nodes: [] }));
    await join();
    await wait(70);
    expect(stage()).toBe("ONBOARDING_FAILED");
    await close();
    await open();
    // Here the hub is found, but the claim meets a conflict and the home hasn't got the hub
    // afterwards.
    store.platform.answer.mockImplementation(async (asked, body) =>
      asked.startsWith("POST") ? Response.json({}, { status: 409 }) : answer(asked, body),
    );
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_FAILED");
  });

  it.each<[string, () => Response]>([
    ["another phone was faster", () => Response.json({}, { status: 409 })],
    [
      "the answer gets lost",
      () => {
        throw new TypeError("The connection was lost");
      },
    ],
  ])("unless the home has got the hub, though %s", async (_, getAnswer) => {
    store.platform.answer.mockImplementation(async (asked, body) => {
      // Claims first and spoils only the answer, so the home has the hub although the app is told
      // otherwise.
      const claimed = await answer(asked, body);
      return asked.startsWith("POST") ? getAnswer() : claimed;
    });
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_COMPLETE");
  });

  it("when the home has another audio hub already", async () => {
    await openHome("elm-road");
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_FAILED");
  });

  it.each([
    ["the phone is without a network", () => Promise.reject(new TypeError("There is no network"))],
    ["the service is in trouble", async () => Response.json({}, { status: 503 })],
  ])("but not at once when %s for a moment", async (_, fail) => {
    // claimInPatience allows four tries with pauses of 10 seconds, so two failures leave room for
    // a success within the 60 seconds of join.
    let failures = 2;
    // Only a POST counts down, thanks to the order of the operands.
    store.platform.answer.mockImplementation(async (asked, body) =>
      asked.startsWith("POST") && failures-- > 0 ? fail() : answer(asked, body),
    );
    await connect();
    await join();
    expect(stage()).toBe("ONBOARDING_COMPLETE");
  });

  it("with an empty list of networks when the hub doesn't tell them", async () => {
    await connect();
    home.setFaults([refuse("WIFI_INTERFACES_AVAILABLE_REQUEST", { silent: true })]);
    discover();
    // The hub has 30 seconds for its answer: after 29 the search is still on, after 31 it has
    // ended with an empty list.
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
  // After 1 second the workflow is still in its pause of 5 seconds before connecting. After 30 the
  // hub is linked, and the set-up is closed 5 seconds after the credentials were sent.
  await connect(seconds);
  if (seconds > 10) await join(WIFI, 5);
  await close();
  // Outlasts the 60 seconds for joining, so that a late result would have shown.
  await wait(100);
  expect(stage()).toBe("GET_STARTED");
  expect(home.graph.all(EMPTY_HOME)).toEqual([]);
  expect(await find()).toHaveLength(1);
});

describe("another Wi-Fi for the hub of a home", () => {
  // Runs after the outer beforeEach, whose set-up stays open at the search while the home beneath
  // it changes.
  beforeEach(async () => {
    home.reset();
    await openHome("elm-road");
    home.wireless.holdButton("audio-hub");
    // With this flag, connect has the hub tell who it is before it reports success.
    store.dispatch(actions.updateChangingWiFiPassword(true));
  });

  it("brings it back online", async () => {
    home.networks.putUp([{ ssid: "New", password: "router" }]);
    const isOnline = () =>
      physicalDeviceReaders.presence(home.graph.get("elm-road-hub")?.featureAttributes) === "PRESENT";
    // The hub has to be offline first, or the last check would prove nothing.
    expect(isOnline()).toBe(false);
    await connect();
    await join({ name: "New", password: "router" });
    expect([stage(), isOnline()]).toEqual(["WIFI_CHANGE_PASSWORD_COMPLETE", true]);
  });

  it("doesn't go to the hub of a neighbour", async () => {
    // The hub belongs to elm-road, so getHubOfHome finds nothing in this home and connect answers
    // OTHER_HUB.
    await openHome("harbour-view");
    await connect();
    expect(stage()).toBe("OTHER_HUB");
  });
});

it("has a home with an older hub move to the new one, once both are online", async () => {
  await openHome("harbour-view");
  store.dispatch(actions.updateUpgradingHub());
  const moves: unknown[] = [];
  let isOffline = false;
  store.platform.answer.mockImplementation(async (asked, body) => {
    // Requests that aren't about migrations are answered as usual, so that the new hub can be
    // found and claimed.
    if (!asked.includes("migrations")) return answer(asked, body);
    if (isOffline) return Response.json({ errors: [{ code: "SOURCE_HUB_OFFLINE" }] }, { status: 409 });
    // Reached only while the hubs count as online, so a refused start isn't noted.
    if (asked.startsWith("POST")) moves.push(body);
    return Response.json({ migrations: [{}] });
  });
  await connect();
  isOffline = true;
  await join();
  expect(stage()).toBe("TRANSFER_NOT_STARTED");
  isOffline = false;
  // The screen leads the journey to the page that the store was asked for.
  send(stage());
  send("NEXT");
  expect(stage()).toBe("CONNECTING_TO");
  await wait(30);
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
  // followDiscovery ignores a search made for a camera.
  end("camera");
  expect(stage()).toBe("BLUETOOTH_DISCOVERY");
  end("audioHub");
  expect(stage()).toBe(expected);
  store.dispatch(actions.setBluetoothDeviceIdentifiers({ id: "", name: "" }));
  // Whatever page the choice of a hub has led to, an outcome that comes late may not change it.
  const next = stage();
  end("audioHub");
  expect(stage()).toBe(next);
});

it("asks whether Bluetooth is on before it searches", async () => {
  const check = async () => {
    // Leaves the search and enters it again, which sets off the check.
    send("BACK");
    send("NEXT");
    await wait(1);
    return stage();
  };
  expect(await check()).toBe("BLUETOOTH_DISCOVERY");
  // If this route were absent, the optional call would do nothing and the last check would fail.
  home.phones.routes["POST /control/phone"]?.(request({ bluetooth: false }));
  expect(await check()).toBe("BLUETOOTH_ENABLE");
});
