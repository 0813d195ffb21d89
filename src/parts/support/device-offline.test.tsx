/*
 * Opens the help for unreachable devices on a simulated home and checks which guide appears, what
 * a refresh tells the user and what can be removed. Each test starts with a fresh home, and open
 * marks devices as absent, fills a store from the home and renders the page with it. A test can
 * change the home afterwards and press Refresh to see the page follow. The last table checks plain
 * functions and needs no page.
 */
import { cleanup, fireEvent, render, screen, within } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { typeNames } from "@/nodes/profile";
import * as links from "@/phone/open-link";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getIsProductOnline } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { DeviceOffline, ProductOffline } from "./device-offline";
import { getOfflineScreenId, mapDeviceTypeToTrackingType } from "./offline-item";
import { RemoveDeviceActionSheet } from "./remove-device-action-sheet";

const PLUG = "lamp-plug";
let home: SimulatedHome;
/**
 * Set by open, so told and the mocks on store.platform can be used only after it.
 */
let store: TestStore;

/**
 * Changes the simulated home and not the store; a page that is already open needs a refresh to
 * show it.
 */
const setPresence = (id: string, presence: "PRESENT" | "ABSENT") =>
  home.graph.report(id, toReport({ "physical_device_v1.presence": presence }));

/**
 * The absences have to be reported first, because the store is filled with the nodes as they are
 * at the time of the call. A test may call this twice, and then store is the latest one.
 */
async function open(page: React.ReactNode, ...absent: string[]) {
  for (const id of absent) setPresence(id, "ABSENT");
  store = await openTestHome(home.graph.all("elm-road"));
  render(<Provider store={store}>{page}</Provider>);
}
beforeEach(() => {
  home = new SimulatedHome();
});

/**
 * Fails when no heading or more than one ends in "Offline", so it also proves that a single guide
 * is shown.
 */
const heading = () => screen.getByRole("heading", { name: /Offline$/ }).textContent;
const refresh = () => fireEvent.click(screen.getByRole("button", { name: "Refresh" }));
/**
 * Formats the alerts, so that the tests compare the words a user reads, in the order in which the
 * store lists them.
 */
const told = () => getAlertItems(store.getState()).map(({ text }) => formatMessage(text));

// Each row names a page, the ids that are absent, the title and the start of one step. When a plug
// and its hub are both absent, the guide is about the hub, since the plug can't be reached without
// it. The camera and the valve keep their own guides in the same situation. A page can take a
// product's id while the absence is reported for a device: the valve's page gets
// kitchen-valve-control, but kitchen-valve is absent.
it.each([
  ["a plug", <ProductOffline key="" id={PLUG} />, [PLUG], "Plug Offline", /^Check the plug has power/],
  [
    "a plug while its hub is offline",
    <ProductOffline key="" id={PLUG} />,
    [PLUG, "elm-road-hub"],
    "Hub Offline",
    /^Unplug your hub/,
  ],
  [
    "a camera, which needs no hub",
    <DeviceOffline key="" id="garden-camera" />,
    ["garden-camera", "elm-road-hub"],
    "Camera Offline",
    /^Check the affected camera/,
  ],
  [
    "a group of lights, by its name",
    <ProductOffline key="" id="landing-lights" />,
    ["landing-lights", "siren-light"],
    "Landing lights Offline",
    /^Turn the lights of this group off/,
  ],
  [
    "a light of another maker",
    <ProductOffline key="" id="hue-bridge-desk-light" />,
    ["hue-bridge-desk-light"],
    "Light Offline",
    /^Check your Philips Hue Bridge/,
  ],
  [
    "a motion sensor",
    <ProductOffline key="" id="hallway-motion-sensor" />,
    ["hallway-motion-sensor"],
    "Motion sensor Offline",
    /^On the sensor press the side markings/,
  ],
  [
    "an audio hub",
    <ProductOffline key="" id="audio-hub" />,
    ["elm-road-hub"],
    "Hub Offline",
    /^Confirm your Hub Orbit has power/,
  ],
  [
    "a valve, also while its hub is offline",
    <ProductOffline key="" id="kitchen-valve-control" />,
    ["kitchen-valve", "elm-road-hub"],
    "Radiator valve Offline",
    /^Tap the button below the screen/,
  ],
  [
    "a keypad, which has no steps of its own",
    <DeviceOffline key="" id="keypad" />,
    ["keypad"],
    "Keypad Offline",
    /^If you have other/,
  ],
])("helps with %s", async (_, page, absent, title, step) => {
  await open(page, ...absent);
  expect(heading()).toBe(title);
  expect(screen.getByText(step)).toBeTruthy();
});

it("says of a device that somebody else has removed that it's no longer there", async () => {
  await open(<ProductOffline id="removed-light" />);
  expect(screen.getByText("This device is no longer in your home.")).toBeTruthy();
  // A single button rules out that the page offers both a refresh and a removal for something that
  // no longer exists.
  expect(screen.getAllByRole("button")).toHaveLength(1);
});

// The mock keeps the link from really being opened. Only the end of the address is compared, so
// the part before it may differ.
it("leads to the guide for the hub's place", async () => {
  const openLink = vi.spyOn(links, "openLink").mockReturnValue(true);
  await open(<DeviceOffline id={PLUG} />, PLUG);
  fireEvent.click(screen.getByRole("link", { name: "here" }));
  expect(openLink).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/help\/hub-placement$/));
});

/**
 * Plays a product's page, which gives way to the help while the product is offline. Its plain text
 * appears only once the store knows that the plug is back.
 */
function PlugPage() {
  return useStored(getIsProductOnline, { id: PLUG }) ? "The plug's page" : <ProductOffline id={PLUG} />;
}

// The first refresh finds the plug still absent and tells so. The second finds it present, and the
// count must stay at one, because success shows the page and adds no alert.
it("says after a refresh that the device is still offline, until it is back", async () => {
  await open(<PlugPage />, PLUG);
  refresh();
  await vi.waitFor(() => expect(told()).toEqual(["Lamp is still offline. Try the next step."]));
  setPresence(PLUG, "PRESENT");
  refresh();
  await screen.findByText("The plug's page");
  expect(told()).toHaveLength(1);
});

it("doesn't claim that a device is still offline when the home couldn't be read", async () => {
  await open(<PlugPage />, PLUG);
  // Fails the reading only now, as the store and its platform exist only once open has finished.
  store.platform.readNodes.mockImplementation(async () => Response.json({}, { status: 500 }));
  refresh();
  await vi.waitFor(() => expect(told()).toHaveLength(1));
  // Waits for the refresh to end, because a wrong "still offline" alert could follow the error.
  // Without this wait the last check might pass too early.
  await vi.waitFor(() =>
    expect(screen.getByRole("button", { name: "Refresh" }).getAttribute("aria-busy")).toBe("false"),
  );
  expect(told()).toEqual(["Oops, something went wrong."]);
});

// The first press must only open the sheet, so no alert may exist until the removal is confirmed
// there. The search within the sheet keeps the page's own Remove button out of the way.
it("removes a plug once the user has confirmed it, and offers that for no camera", async () => {
  await open(<DeviceOffline id={PLUG} />, PLUG);
  fireEvent.click(screen.getByRole("button", { name: "Remove" }));
  const sheet = within(await screen.findByRole("dialog"));
  expect(sheet.getByText(/'Lamp' \(Plug\)/)).toBeTruthy();
  expect(told()).toEqual([]);
  fireEvent.click(sheet.getByRole("button", { name: "Remove from account" }));
  await vi.waitFor(() => expect(told()).toEqual(["Device successfully removed"]));
  // Takes the plug's page away; otherwise its Remove button would still be found when the camera's
  // page is checked for having none.
  cleanup();
  await open(<DeviceOffline id="garden-camera" />, "garden-camera");
  expect(screen.queryByRole("button", { name: "Remove" })).toBeNull();
  expect(screen.queryByText(/removing and re-installing/)).toBeNull();
});

// Mounts the sheet by itself with mocks as its handlers, so nothing is really removed. The
// comparison of texts also fixes the order, with the dashboard before the account.
it("offers to remove a device from the dashboard only, where that is possible", async () => {
  const onRemoveFromDashboard = vi.fn();
  await open(
    <RemoveDeviceActionSheet
      isOpen
      onCancel={vi.fn()}
      onRemoveFromDashboard={onRemoveFromDashboard}
      onRemoveFromAccount={vi.fn()}
      deviceType={typeNames.ACTIVE_PLUG}
      deviceName="Kitchen plug"
    />,
  );
  const buttons = screen.getAllByRole("button", { name: /^Remove/ });
  expect(buttons.map(({ textContent }) => textContent)).toEqual([
    "Remove from dashboard",
    "Remove from account",
  ]);
  fireEvent.click(screen.getByRole("button", { name: "Remove from dashboard" }));
  expect(onRemoveFromDashboard).toHaveBeenCalledOnce();
});

// The two mappings are independent. Hot water and the heat sage have a type for reports but share
// the general screen "offline", and a keypad has that screen and no type at all, so the result for
// the type can be null.
it.each([
  [typeNames.SMART_PLUG, "plug", "plug.offline"],
  [typeNames.TUNEABLE_LIGHT, "light", "light.offline"],
  [typeNames.HOT_WATER, "hotWater", "offline"],
  [typeNames.THERMOSTAT_UI, "heating", "heating.offline"],
  [typeNames.HEAT_SAGE, "heatsage", "offline"],
  [typeNames.KEYPAD, null, "offline"],
])("reports %s as %s, and the talk about it on the screen %s", (type, trackedType, screenId) => {
  expect(mapDeviceTypeToTrackingType(type)).toBe(trackedType);
  expect(getOfflineScreenId(type)).toBe(screenId);
});
