import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { BluetoothError, bluetoothManager, bluetoothReasons, type Peripheral } from "@/phone/bluetooth";
import * as dialogs from "@/phone/dialogs";
import * as permissions from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import {
  endPeripheralDiscovery,
  peripheralDiscoveryResult,
  startPeripheralDiscovery,
  stopPeripheralDiscovery,
} from "./actions";
import { holdLink } from "./link";
import { checkHasAndroidBluetoothPermissions } from "./permissions";
import {
  getBluetoothCorvelCameraDevices,
  getBluetoothDevices,
  getBluetoothDiscoveryResult,
  getBluetoothHeatSageDevices,
  getBluetoothQuentaDevices,
  getIsDiscovering,
} from "./selectors";
import { bluetoothSagas } from "./workflows";

const indoor = { id: "1", name: "Vistel 4F2A" };
const outdoor = { id: "2", name: "Vistel Outdoor 11" };
const hub = { id: "3", name: "New Hub Orbit" };
const boiler = { id: "4", name: "Heat Sage Wi-Fi 7" };
const nameless = { id: "5" };

const { DISCONNECTED, LOCATION_OFF, POWERED_OFF, UNAUTHORIZED } = bluetoothReasons;

let store: TestStore;
const statuses: Partial<Record<permissions.PermissionName, permissions.PermissionStatus>> = {};
const request = vi.fn<permissions.PermissionService["request"]>();
const openSettings = vi.fn(async () => undefined);

function usePhone(system: "android" | "ios", version: number) {
  const before = phoneProfile.get();
  phoneProfile.set({ ...before, system, version });
  onTestFinished(() => phoneProfile.set(before));
}

beforeEach(() => {
  store = createTestStore();
  for (const name of ["location", "nearbyDevices"] as const) statuses[name] = "granted";
  request.mockReset().mockImplementation(async (name) => statuses[name] ?? "denied");
  const check = async (name: permissions.PermissionName) => statuses[name] ?? "denied";
  vi.spyOn(permissions, "permissionService").mockReturnValue({ check, request, openSettings });
});

it("tells devices apart by their names", () => {
  store.dispatch(peripheralDiscoveryResult([hub, outdoor, nameless, indoor, boiler]));
  const read = [getBluetoothCorvelCameraDevices, getBluetoothQuentaDevices, getBluetoothHeatSageDevices];
  expect(read.map((select) => select(store.getState()))).toEqual([[outdoor, indoor], [hub], [boiler]]);
});

describe("a search", () => {
  let tell: { found: (found: readonly Peripheral[]) => void; fail: (error: Error) => void };
  const end = vi.fn();
  const outcome = () => getBluetoothDiscoveryResult(store.getState());

  beforeEach(async () => {
    vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
    onTestFinished(() => void vi.useRealTimers());
    end.mockReset();
    vi.spyOn(bluetoothManager, "state").mockResolvedValue(true);
    vi.spyOn(bluetoothManager, "search").mockImplementation((found, fail) => {
      tell = { found, fail };
      return end;
    });
    store.dispatch(peripheralDiscoveryResult([indoor]));
    void store.runWorkflow(startWatcherLists, [bluetoothSagas]);
  });
  const search = async () => {
    store.dispatch(startPeripheralDiscovery("camera"));
    await vi.advanceTimersByTimeAsync(0);
  };

  it("begins with an empty list and without a link, and ends after 15 seconds", async () => {
    const link = { disconnect: vi.fn() };
    holdLink(link);
    await search();
    expect(link.disconnect).toHaveBeenCalledOnce();
    expect([getBluetoothDevices(store.getState()), getIsDiscovering(store.getState())]).toEqual([[], true]);
    tell.found([hub]);
    tell.found([hub, outdoor]);
    await vi.advanceTimersByTimeAsync(15_000);
    expect(getBluetoothDevices(store.getState())).toEqual([hub, outdoor]);
    expect(outcome()).toEqual({ journey: "camera", result: "found", isBluetoothEnabled: true });
    expect(end).toHaveBeenCalledOnce();
  });

  it("that finds only devices of others has found nothing", async () => {
    await search();
    tell.found([hub]);
    await vi.advanceTimersByTimeAsync(15_000);
    expect(outcome().result).toBe("nothingFound");
  });

  it.each([
    [UNAUTHORIZED, "unauthorized"],
    [LOCATION_OFF, "noLocation"],
    [POWERED_OFF, "disconnected"],
    [DISCONNECTED, "disconnected"],
  ])("that fails with %j ends at once as %s", async (reason, result) => {
    await search();
    tell.fail(new BluetoothError(reason));
    await vi.advanceTimersByTimeAsync(0);
    expect(outcome().result).toBe(result);
    expect(end).toHaveBeenCalledOnce();
  });

  it("ends with its page", async () => {
    await search();
    store.dispatch(stopPeripheralDiscovery("camera"));
    await vi.advanceTimersByTimeAsync(20_000);
    expect([end.mock.calls.length, outcome().result]).toEqual([1, "stopped"]);
  });

  it("asks for the place first, and goes on without it when the user insists", async () => {
    statuses.location = "blocked";
    const showDialog = vi.spyOn(dialogs, "showDialog").mockResolvedValueOnce(1).mockResolvedValueOnce(0);
    await search();
    expect([showDialog.mock.calls.length, openSettings.mock.calls.length]).toEqual([2, 1]);
    expect(bluetoothManager.search).toHaveBeenCalledOnce();
    await search();
    expect([showDialog.mock.calls.length, vi.mocked(bluetoothManager.search).mock.calls.length]).toEqual([
      2, 2,
    ]);
  });
});

it.each<
  ["android" | "ios", number, permissions.PermissionStatus, permissions.PermissionStatus, boolean, number]
>([
  ["ios", 17, "denied", "denied", true, 0],
  ["android", 30, "denied", "denied", true, 0],
  ["android", 31, "granted", "denied", true, 0],
  ["android", 31, "denied", "granted", true, 1],
  ["android", 31, "denied", "denied", false, 1],
  ["android", 31, "blocked", "blocked", false, 1],
])(
  "on %s %i with nearby devices %s, then %s, says %s",
  async (system, version, held, answer, expected, asked) => {
    usePhone(system, version);
    statuses.nearbyDevices = held;
    request.mockResolvedValue(answer);
    expect(await checkHasAndroidBluetoothPermissions()).toBe(expected);
    expect(request).toHaveBeenCalledTimes(asked);
  },
);

it("has every outcome belong to the latest search", () => {
  const outcome = { journey: "audioHub", result: "found", isBluetoothEnabled: true } as const;
  store.dispatch(peripheralDiscoveryResult([hub]));
  store.dispatch(endPeripheralDiscovery(outcome));
  expect([getBluetoothDevices(store.getState()), getBluetoothDiscoveryResult(store.getState())]).toEqual([
    [hub],
    outcome,
  ]);
  store.dispatch(peripheralDiscoveryResult([]));
  expect(getBluetoothDiscoveryResult(store.getState())).toEqual({});
});
