/*
 * Runs the Bluetooth and camera set-up workflows from end to end, with a simulated home in place
 * of the phone's radio, the camera and the platform. A test dispatches what the user would do,
 * moves the fake clock on, and reads the stage that the workflows have reached. Faults given to
 * the simulated home make a chosen step fail. The setup starts a session and a journey for each
 * test, and the teardown ends both, so the helpers rely on the shared home, store and journey.
 */
import { all, call, race, take } from "typed-redux-saga";
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import * as crashReports from "@/log/crash-reports";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { physicalDeviceReaders } from "@/nodes/readers";
import { testHome } from "@/nodes/test-home";
import * as dialogs from "@/phone/dialogs";
import * as permissions from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";
import { grantingService, openTestLine, requestOfPhone as request } from "@/phone/test-line";
import { logOut } from "@/state/application/actions";
import {
  type DiscoveryOutcome,
  endPeripheralDiscovery,
  type SearchingJourney,
  startPeripheralDiscovery,
} from "@/state/bluetooth/actions";
import { getBluetoothCorvelCameraDevices } from "@/state/bluetooth/selectors";
import { bluetoothSagas } from "@/state/bluetooth/workflows";
import { loadConfig } from "@/state/config/actions";
import { getEnv } from "@/state/config/environments";
import { dashboardAddProduct } from "@/state/dashboard/actions";
import { refreshNodes } from "@/state/hub/actions";
import { getNetworksInRange } from "@/state/network/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import type { Fault } from "../../../simulator/types";
import * as actions from "./actions";
import { installCameraJourney } from "./journey";
import * as selectors from "./selectors";
import { cameraOnboardingSagas } from "./workflows";

// Vitest lifts this call above the imports, so the factory loads the test line itself instead of
// using an imported name.
vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const HOME = "mill-lane";
/**
 * These are accepted by the simulated network; the same name with another password ends on
 * INVALID_PASSWORD.
 */
const WIFI = { name: "Marsh Home", password: "simulated-wifi" };

let home: SimulatedHome;
let store: TestStore;
let journey: ReturnType<typeof installCameraJourney.create>;

/** Lasts until the user signs out. */
function* runSession() {
  const watchers = [...bluetoothSagas, ...cameraOnboardingSagas];
  // Signing out wins the race, which cancels the watchers and whatever they are in the middle of.
  yield* race([all(watchers.map((watcher) => call(watcher))), take(logOut.type)]);
}

beforeEach(async () => {
  vi.useFakeTimers();
  home = new SimulatedHome();
  openTestLine(home.phones);
  vi.spyOn(permissions, "permissionService").mockReturnValue(grantingService);
  store = createTestStore();
  const account = { homes: { [HOME]: "OWNER" } } as never;
  const profile = phoneProfile.get();
  // Some tests turn the phone into another one, so the profile is put back afterwards.
  onTestFinished(() => phoneProfile.set(profile));
  const { session } = home.wireless;
  store.platform.answer.mockImplementation(async (asked, body) => {
    // Only the first group becomes the uuid. A path with cameras/abc/reservation gives "abc",
    // while a settings path matches the second alternative, leaves the uuid empty and gets a plain
    // empty answer.
    const [, uuid = ""] = /cameras\/([^/]+)\/reservation|settings\/v2\/settings\/(.+)$/.exec(asked) ?? [];
    const reserve = session["POST /mordell/ostrel/cameras/:uuid/reservation"];
    if (!uuid) return Response.json({});
    try {
      return Response.json(reserve?.(account, request(body, { uuid }, { homeId: HOME })));
    } catch (refusal) {
      // The simulated route throws its refusals, and the app has to see them as HTTP statuses.
      return Response.json({}, { status: (refusal as { status: number }).status });
    }
  });
  // The snapshot is taken at each request, so a camera that has joined meanwhile is in the next
  // answer.
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: home.graph.snapshot(HOME) }),
  );
  store.goTo(HOME);
  store.signIn();
  store.dispatch(loadConfig({ config: getEnv("local") }));
  // Starts after the home, the user and the config are in the store, and isn't awaited because it
  // lasts until the logout.
  void store.runWorkflow(runSession);
  home.wireless.putOut([{ kind: "camera" }]);
  const { dispatch, getState } = store;
  journey = installCameraJourney.create({ dispatch, getState });
});
// The logout ends the session's race while the clock is still fake; real timers come back last.
afterEach(() => {
  journey.leave();
  store.dispatch(logOut());
  vi.useRealTimers();
});

const stage = () => selectors.getInstallStage(store.getState());
/**
 * The async variant also lets promises settle between timers, which the workflows need to get
 * ahead.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

async function find() {
  store.dispatch(startPeripheralDiscovery("camera"));
  // Two simulated seconds are enough for the search to list a camera.
  await wait(2);
  return getBluetoothCorvelCameraDevices(store.getState());
}
async function connect() {
  const [camera] = await find();
  store.dispatch(actions.connectToCamera(camera?.id ?? ""));
  // Covers the 15 seconds that the handler waits for a link, so a silent camera has failed by then
  // as well.
  await wait(30);
}
async function join(given = WIFI) {
  store.dispatch(actions.sendWifiCredentials(given));
  await wait(30);
}

it("takes a camera from its box to the home's Wi-Fi and dashboard", async () => {
  const reported = vi.spyOn(crashReports, "captureException");
  // Listens before the set-up begins, or the action could pass unnoticed and the await below would
  // never end.
  const added = store.runWorkflow(function* () {
    return yield* take(dashboardAddProduct);
  });
  await connect();
  expect(stage()).toBe("CONNECT_TO_WIFI");
  expect(selectors.getFirmwareVersion(store.getState())).toBe("3.4.1");
  store.dispatch(actions.requestWifiList());
  await wait(2);
  // The accented letters show that a network's name survives its way through the camera's
  // protocol.
  expect(getNetworksInRange(store.getState()).map(({ SSID, level }) => [SSID, level])).toContainEqual([
    "Café Città",
    61,
  ]);
  await join();
  expect(stage()).toBe("FIND_A_GOOD_SPOT");
  const [camera] = home.graph.all(HOME);
  expect((await added)?.payload).toMatchObject({ id: camera?.id });
  // The password must reach neither the simulator's log nor a crash report, which is why the
  // reports are spied on from the start.
  expect(JSON.stringify(home.log) + JSON.stringify(reported.mock.calls)).not.toContain(WIFI.password);
});

it("puts nothing on the dashboard but the camera, whatever the user has taken from it", async () => {
  // Adds the devices of a furnished home, none of which the user has on the dashboard.
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [...testHome(), ...home.graph.snapshot(HOME)] }),
  );
  await connect();
  await join();
  expect(stage()).toBe("FIND_A_GOOD_SPOT");
  const [camera] = home.graph.all(HOME);
  // A change without an id becomes false here, so it would break the comparison instead of being
  // overlooked.
  const placed = store.getState().dashboard.changes.map((change) => "id" in change && change.id);
  expect(placed).toEqual([camera?.id]);
});

it("puts a camera on the dashboard also when the user leaves while it joins the Wi-Fi", async () => {
  // The screens have to be open for the dismissal below to count as leaving the set-up.
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  await stackHost.commands.showModal({ id: screenIds.installCamera });
  await connect();
  store.dispatch(actions.sendWifiCredentials(WIFI));
  // One second is long enough for the joining to begin and too short for it to end.
  await wait(1);
  expect(stage()).toBe("CONNECTING_TO_CORVEL");
  await stackHost.commands.dismissModal(screenIds.installCamera);
  await wait(30);
  const [camera] = home.graph.all(HOME);
  expect(store.getState().dashboard.changes).toMatchObject([{ id: camera?.id }]);
});

it("lets go of a camera that is finished, so that nothing that happens to Bluetooth concerns the user", async () => {
  await connect();
  await join();
  // Switches the phone's Bluetooth off once the camera is finished. A link still being watched
  // would now lead to the page for a lost connection.
  home.phones.routes["POST /control/phone"]?.(request({ bluetooth: false }));
  await wait(10);
  expect([stage(), selectors.getHardwareId(store.getState())]).toEqual([
    "FIND_A_GOOD_SPOT",
    home.wireless.list().at(-1)?.id,
  ]);
});

it("needs no Bluetooth any more for a camera that has reported all of its connections", async () => {
  const switchBluetooth = (bluetooth: boolean) =>
    home.phones.routes["POST /control/phone"]?.(request({ bluetooth }));
  await connect();
  // The camera reports its connections, but its registration stays out, so the workflow is still
  // waiting when Bluetooth goes.
  home.setFaults([refuse("registration", { silent: true })]);
  store.dispatch(actions.sendWifiCredentials(WIFI));
  // After four seconds the camera has reported its config server, as the next line makes sure;
  // switching off earlier would test a lost link instead.
  await wait(4);
  expect(home.log.map(({ name }) => name)).toContain("configServerStatus");
  switchBluetooth(false);
  // Long enough for the wait for the registration to give up. The stage then names the missing
  // registration, not the lost Bluetooth.
  await wait(150);
  expect(stage()).toBe("CORVEL_VISTEL_NOT_REGISTERED");

  switchBluetooth(true);
  await connect();
  store.dispatch(actions.sendWifiCredentials(WIFI));
  await wait(4);
  // The fault was used up by the first attempt, so this time the registration arrives although
  // Bluetooth is off again.
  switchBluetooth(false);
  await wait(30);
  expect(stage()).toBe("FIND_A_GOOD_SPOT");
});

/**
 * A fault strikes once unless told otherwise, so a second attempt meets a camera that works. The
 * given fields come last and can override the defaults.
 */
const refuse = (match: string, fault: Partial<Fault>): Fault => ({
  on: "bluetooth",
  match,
  times: 1,
  ...fault,
});

describe("a set-up that fails has its page, and the next one succeeds", () => {
  it.each<[string, Fault]>([
    ["BLUETOOTH_PAIRING_FAILED", refuse("connect", { refuse: true })],
    ["BLUETOOTH_PAIRING_FAILED", refuse("connect", { silent: true })],
    ["CAMERA_NOT_RESPONDING", refuse("getDeviceInfo", { silent: true })],
    ["CAMERA_NOT_RESPONDING", refuse("setTimeZone", { refuse: true })],
    ["BLUETOOTH_CONNECTION_LOST", refuse("setCountryCode", { drop: true })],
  ])("%s while it connects, by %o", async (expected, fault) => {
    home.setFaults([fault]);
    await connect();
    expect(stage()).toBe(expected);
    // No fault is cleared here: the single one has been spent, and the failed attempt must have
    // left nothing that hinders the next.
    await connect();
    expect(stage()).toBe("CONNECT_TO_WIFI");
  });

  // The rows follow the joining, from the password over the address and the internet to the
  // registration. Each page has to name the step that failed.
  it.each<[string, Fault]>([
    ["INVALID_PASSWORD", refuse("setWiFi", { refuse: "authenticationError" })],
    ["WIFI_NOT_FOUND", refuse("wiFiStatus", { refuse: "noSuchNetwork" })],
    ["CONNECTING_ERROR_WIFI", refuse("wiFiStatus", { refuse: "noAddress" })],
    ["NO_INTERNET_ERROR", refuse("mqttServerStatus", { refuse: "noInternet" })],
    ["BLUETOOTH_CONNECTION_LOST", refuse("tlsStatus", { drop: true })],
    ["TIMEOUT_ERROR", refuse("configServerStatus", { refuse: true })],
    ["CORVEL_VISTEL_NOT_REGISTERED", refuse("registration", { silent: true })],
  ])("%s while it joins the Wi-Fi, by %o", async (expected, fault) => {
    await connect();
    // Set after connecting, so that the fault meets the joining and not the steps before it.
    home.setFaults([fault]);
    await join();
    // Some failures show only when a long wait runs out, as that for a silent registration does.
    await wait(150);
    expect(stage()).toBe(expected);
    await connect();
    await join();
    expect(stage()).toBe("FIND_A_GOOD_SPOT");
  });
});

it("tells of a wrong password and of one that no network can have, and takes the right one over the same link", async () => {
  await connect();
  await join({ ...WIFI, password: "wrong" });
  expect(stage()).toBe("INVALID_PASSWORD");
  // A Wi-Fi passphrase has at most 63 characters. This one has 64 symbols of four UTF-8 bytes
  // each, 256 bytes in all.
  await join({ ...WIFI, password: "\u{1F511}".repeat(64) });
  expect(stage()).toBe("INVALID_PASSWORD");
  // There is no new connect before this, so the link must have outlived both wrong passwords.
  await join();
  expect(stage()).toBe("FIND_A_GOOD_SPOT");
});

it("doesn't blame the camera when the phone has no internet", async () => {
  // Kept so that the platform can answer normally again in the second half.
  const answer = store.platform.answer.getMockImplementation();
  // The kind of error with which fetch rejects when there is no network, as opposed to an answer
  // with a bad status.
  const lost = new TypeError("Failed to fetch");
  store.platform.answer.mockRejectedValue(lost);
  await connect();
  expect(stage()).toBe("CANT_CONNECT_CORVEL");
  // One lost answer is no reason to begin again.
  store.platform.answer.mockImplementation(answer as NonNullable<typeof answer>).mockRejectedValueOnce(lost);
  // One request is rejected and the later ones are answered, so this succeeds only if a lost
  // request doesn't end the set-up.
  await connect();
  expect(stage()).toBe("CONNECT_TO_WIFI");
});

// A 403 is a refusal of this camera, while 429 and 500 say something of the service alone, hence
// the two pages.
it.each([
  [403, "CORVEL_VISTEL_NOT_RESERVED"],
  [429, "SERVER_ERROR"],
  [500, "SERVER_ERROR"],
])(
  "blames neither the user's internet nor a good camera when the service answers %i",
  async (status, end) => {
    const answer = store.platform.answer.getMockImplementation();
    // Makes a new response for each call, because the body of a response can be read only once.
    store.platform.answer.mockImplementation(async () => new Response("{}", { status }));
    await connect();
    // A busy one is asked again for half a minute.
    await wait(10);
    expect(stage()).toBe(end);
    store.platform.answer.mockImplementation(answer as NonNullable<typeof answer>);
    // From the error page the user goes on to choose a device again.
    installCameraJourney.send("NEXT");
    expect(stage()).toBe("BLUETOOTH_SELECT_DEVICE");
    await connect();
    expect(stage()).toBe("CONNECT_TO_WIFI");
  },
);

it("doesn't take a camera that another home has", async () => {
  // The helper takes the first camera it finds, so the one put out by the setup has to go first.
  home.reset();
  home.wireless.putOut([{ kind: "camera", homeId: "oak-farm" }]);
  await connect();
  expect(stage()).toBe("CORVEL_VISTEL_ALREADY_REGISTERED");
});

// With three ways of leaving, this gives six cases. After 0.2 seconds the link is still being
// made; after 30 it is stored.
describe.each([
  ["connects", 0.2],
  ["is connected", 30],
])("a set-up that %s", (_, seconds) => {
  it.each<[string, () => unknown]>([
    ["is closed", () => stackHost.commands.dismissModal(screenIds.installCamera)],
    ["is quit", () => store.dispatch(actions.resetBluetooth({ shouldResetInstallationAfter: true }))],
    ["ends with the session", () => store.dispatch(logOut())],
  ])("lets go of the camera when it %s, and nothing of it comes later", async (__, leave) => {
    await stackHost.commands.setRoot({ id: screenIds.postAuth });
    await stackHost.commands.showModal({ id: screenIds.installCamera });
    const [camera] = await find();
    store.dispatch(actions.connectToCamera(camera?.id ?? ""));
    // The second tap of two.
    store.dispatch(actions.connectToCamera(camera?.id ?? ""));
    await wait(seconds);
    await leave();
    // The stage at the moment of leaving is the measure: half a minute later it must be the same,
    // and no link may be stored.
    const left = stage();
    await wait(30);
    expect([stage(), selectors.getStoredConnection(store.getState())]).toEqual([left, undefined]);
    // Two taps were dispatched, but the camera may be connected only once.
    expect(home.log.filter(({ name }) => name === "connect")).toHaveLength(1);

    // After a logout nothing watches any more, so a session is needed for the next search. Finding
    // the camera again shows that the old link no longer holds it.
    void store.runWorkflow(runSession);
    expect(await find()).toHaveLength(1);
  });
});

describe("another Wi-Fi for a camera", () => {
  const connectTo = async (id: string) => {
    // Makes a camera that is already installed open to Bluetooth, so that the search can find it.
    home.wireless.holdButton(id);
    const [camera] = await find();
    store.dispatch(actions.connectToCameraToChangeWifi(camera?.id ?? ""));
    await wait(10);
  };

  beforeEach(() => {
    home.reset();
    // The set-up compares the camera it reaches with this id. It belongs to the hallway camera,
    // which is the one that may get the new Wi-Fi.
    store.dispatch(actions.setWifiChangeHardwareId("hallway-camera-serial"));
  });

  it("brings it back online", async () => {
    home.networks.putUp([{ ssid: "New", password: "router" }]);
    // Reads the graph at each call, so the same function serves before and after the change.
    const isOnline = () =>
      physicalDeviceReaders.presence(home.graph.get("hallway-camera")?.featureAttributes) === "PRESENT";
    expect(isOnline()).toBe(false);
    await connectTo("hallway-camera");
    const readAgain = vi.fn();
    // Waits for the refresh from before the joining, since the action would otherwise be missed.
    void store.runWorkflow(function* () {
      readAgain(yield* take(refreshNodes.type));
    });
    await join({ name: "New", password: "router" });
    expect([stage(), isOnline()]).toEqual(["FIND_A_GOOD_SPOT", true]);
    expect(readAgain).toHaveBeenCalled();
  });

  it("doesn't go to another camera", async () => {
    await connectTo("garden-camera");
    expect(stage()).toBe("OTHER_CAMERA");
    // The credentials must not go to the wrong camera, so it isn't enough that the page is right.
    expect(home.log.map(({ name }) => name)).not.toContain("setWiFi");
  });

  it("ends with a dialog when the link is lost", async () => {
    // Answers the dialog at once; nobody is there to press a button.
    const showDialog = vi.spyOn(dialogs, "showDialog").mockResolvedValue(0);
    await connectTo("hallway-camera");
    expect(stage()).toBe("CONNECT_TO_WIFI");
    const reported = vi.spyOn(crashReports, "captureException");
    home.phones.routes["POST /control/phone"]?.(request({ bluetooth: false }));
    await wait(1);
    expect(stage()).toBe("SELECT_CAMERA_TYPE");
    expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title: "Bluetooth connection lost" }));
    // The report carries the id of the camera whose Wi-Fi is changed, so a lost link can be traced
    // to it.
    expect(reported.mock.calls[0]?.[1]?.tags).toMatchObject({ hardware_id: "hallway-camera-serial" });
  });
});

describe("a phone that can't search", () => {
  // Turns the phone into one with the given system, version and permissions. A permission that
  // isn't held is blocked, and asking for it changes nothing, because request is the same function
  // as check.
  const holdPhone = (system: "android" | "ios", version: number, held: permissions.PermissionName[]) => {
    phoneProfile.set({ ...phoneProfile.get(), system, version });
    const check = async (name: permissions.PermissionName) => (held.includes(name) ? "granted" : "blocked");
    const service = { check, request: check, openSettings: async () => undefined };
    vi.spyOn(permissions, "permissionService").mockReturnValue(service);
    // Denies the place for good.
    vi.spyOn(dialogs, "showDialog").mockResolvedValue(0);
  };
  // Hides the saga effect of the same name within this group.
  const all: permissions.PermissionName[] = ["location", "nearbyDevices", "bluetooth"];
  const switchOff = (body: object) => home.phones.routes["POST /control/phone"]?.(request(body));

  // The system and its version decide which permission counts: version 34 without permissions
  // lacks Bluetooth, while version 30 lacks the location. The last two rows hold them all and have
  // a service switched off instead.
  it.each<[string, () => void, string]>([
    ["Android 14 without its permission", () => holdPhone("android", 34, []), "BLUETOOTH_UNAUTHORIZED"],
    ["Android 11 without the place", () => holdPhone("android", 30, []), "LOCATION_SERVICE_DISABLED"],
    ["an iPhone without its permission", () => holdPhone("ios", 17, []), "BLUETOOTH_UNAUTHORIZED"],
    [
      "Android without location services",
      () => {
        holdPhone("android", 34, all);
        switchOff({ locationServices: false });
      },
      "LOCATION_SERVICE_DISABLED",
    ],
    [
      "a phone whose Bluetooth is off",
      () => {
        holdPhone("ios", 17, all);
        switchOff({ bluetooth: false });
      },
      "BLUETOOTH_DISCONNECTED",
    ],
  ])("as %s leads to its page", async (_, make, expected) => {
    // Starts from the page where a user searches, before the phone is changed.
    journey.send("BLUETOOTH_SELECT_DEVICE");
    make();
    expect(await find()).toEqual([]);
    expect(stage()).toBe(expected);
  });

  // Walks through the checks in their order: first the permission, then whether Bluetooth is on,
  // and then the choice of a device.
  it("asks for Bluetooth before it begins", async () => {
    holdPhone("android", 34, []);
    store.dispatch(actions.checkBluetoothEnabled());
    await wait(1);
    expect(stage()).toBe("BLUETOOTH_UNAUTHORIZED");
    holdPhone("android", 34, all);
    switchOff({ bluetooth: false });
    store.dispatch(actions.checkBluetoothEnabled());
    await wait(1);
    expect(stage()).toBe("TURN_BLUETOOTH_ON");
    switchOff({ bluetooth: true });
    store.dispatch(actions.checkBluetoothEnabled());
    await wait(1);
    expect(stage()).toBe("BLUETOOTH_SELECT_DEVICE");
  });
});

describe("the end of a search", () => {
  // Dispatches the end of a search directly, so these tests need neither a camera nor time to
  // pass.
  const end = (
    result: DiscoveryOutcome["result"],
    isBluetoothEnabled = true,
    journey: SearchingJourney = "camera",
  ) => store.dispatch(endPeripheralDiscovery({ journey, result, isBluetoothEnabled }));

  it.each<[DiscoveryOutcome["result"], string]>([
    ["found", "BLUETOOTH_SELECT_DEVICE"],
    ["stopped", "BLUETOOTH_SELECT_DEVICE"],
    ["nothingFound", "BLUETOOTH_CANT_FIND_CORVEL_VISTEL"],
    ["unauthorized", "BLUETOOTH_UNAUTHORIZED"],
    ["noLocation", "LOCATION_SERVICE_DISABLED"],
  ])("as %s leads to %s", (result, expected) => {
    journey.send("BLUETOOTH_SELECT_DEVICE");
    // A search of another journey ends first. If the set-up listened to it, the stage would
    // already have left the page when the camera's own result comes.
    end("nothingFound", true, "audioHub");
    end(result);
    expect(stage()).toBe(expected);
  });

  it("doesn't pull back a user who has gone on", () => {
    // The user is on another page by the time the search ends, and an empty result must not change
    // that.
    journey.send("BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL");
    end("nothingFound");
    expect(stage()).toBe("BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL");
  });

  it("asks for Bluetooth when it was lost twice and is off", () => {
    const lose = (isOn: boolean) => {
      end("disconnected", isOn);
      return stage();
    };
    // The four calls run from left to right and build on one another. The first loss only tells of
    // it, the second with Bluetooth off asks to turn it on, and losses with Bluetooth on merely
    // tell again.
    expect([lose(false), lose(false), lose(true), lose(true)]).toEqual([
      "BLUETOOTH_DISCONNECTED",
      "TURN_BLUETOOTH_ON",
      "BLUETOOTH_DISCONNECTED",
      "BLUETOOTH_DISCONNECTED",
    ]);
  });
});
