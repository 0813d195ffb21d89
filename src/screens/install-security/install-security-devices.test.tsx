import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { nodeClassType } from "@/nodes/features";
import { typeNames } from "@/nodes/profile";
import { reported, testHome } from "@/nodes/test-home";
import { getDeviceById } from "@/state/devices/selectors";
import workflows from "@/state/install-security/set-up-workflows";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { InstallSecurityDevices } from "./install-security-devices";

const newDevice = (id: string, productType: string) => ({
  id,
  nodeType: nodeClassType(id),
  parentNodeId: "hub",
  createdOn: Date.now(),
  featureAttributes: reported({
    "device_management_v1.deviceName": id,
    "device_management_v1.productType": productType,
    "physical_device_v1.presence": "PRESENT",
  }),
});

let store: TestStore;
const old = [...testHome(), testAlarm()].map((node) => ({ ...node, createdOn: 1 }));
const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const press = async (...names: (string | RegExp)[]) => {
  for (const name of names) {
    fireEvent.click(screen.getByRole("button", { name }));
    await wait(1);
  }
};
const title = () => screen.getAllByRole("heading")[0]?.textContent;

beforeEach(async () => {
  store = await openTestHome(old);
  vi.useFakeTimers();
  void store.runWorkflow(startWatcherLists, Object.values(workflows));
  renderOnScreen(store, <InstallSecurityDevices journeyType={typeNames.SIREN} />);
  await wait(1);
  await press("Get started", "Next", "Skip");
});
afterEach(() => void vi.useRealTimers());

function join(...devices: ReturnType<typeof newDevice>[]) {
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: [...old, ...devices] }));
}

it("says what keeps the search from finding anything, if that isn't the device", async () => {
  store.platform.readNodes.mockRejectedValue(new TypeError("There is no network"));
  await wait(60);
  expect(title()).toBe("We can't reach your home");
});

it("sets up all that has joined, one after the other, and each under its own name", async () => {
  expect(title()).toBe("Pairing Siren to Hub");
  join(newDevice("siren", "SIREN"), newDevice("keypad", "KEYPAD"));
  await wait(6);
  expect(title()).toMatch(/successfully paired$/);
  await press("Next", /^Siren/, "Garage");
  expect(title()).toBe("Your Siren is ready");
  await press("Install another device", /^Keypad/, "Hallway");
  expect(title()).toBe("Let's get your Keypad fitted");
  const names = ["siren", "keypad"].map((id) => getDeviceById(store.getState(), { id })?.state.name);
  expect(names).toEqual(["Garage", "Hallway"]);
  expect(getIsDeviceInSecurity(store.getState(), { id: "keypad" })).toBe(true);
});

it("asks for the place again when the home refuses it", async () => {
  join(newDevice("siren", "SIREN"));
  await wait(6);
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  await press("Next", "Garage");
  expect(title()).toBe("What location have you chosen for your Siren?");
  expect(screen.queryByText("Your Siren is ready")).toBeNull();
});

it("helps when nothing joins, and goes on searching from there", async () => {
  await wait(180);
  expect(title()).toBe("We couldn't find your device");
  await press("Try again");
  join(newDevice("siren", "SIREN"));
  await wait(6);
  expect(title()).toBe("Siren successfully paired");
});
