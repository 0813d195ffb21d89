import { act, fireEvent, render, screen, within } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { loadSettings } from "@/parts/device-settings/setting-table";
import { getAlertItems } from "@/state/alerts/selectors";
import { QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { getDeviceById } from "@/state/devices/selectors";
import { holidayModeSettingsMessages } from "@/state/holiday-mode/messages";
import { receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { selectNodeById } from "@/state/nodes/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { membershipSagas } from "@/state/security/membership-workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { ChangeWifiSetting } from "./change-wifi-setting";
import { InformationSetting } from "./information-setting";
import { ManageDevices } from "./manage-devices";
import { MembershipSetting } from "./membership-setting";
import { PrimarySettings } from "./primary-settings";
import { RenameSetting } from "./rename-setting";
import { SecondarySettings } from "./secondary-settings";

const { nameChangeError, nameChanged, deviceRemoved, deviceRemoveError } = deviceFeedbackMessages;

let store: TestStore;
beforeEach(async () => {
  await loadSettings();
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
});

/** Shows a page as the one that the user looks at. */
const show = (page: ReactNode) => renderOnScreen(store, page);
const buttons = () =>
  screen.getAllByRole("button").map((button) => button.getAttribute("aria-label") ?? button.textContent);
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const told = () => getAlertItems(store.getState()).map(({ text }) => text);
const refuse = () =>
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));

const heating = ["Holiday mode", "Ready By"];

it.each([
  ["downstairs-heating", "Downstairs", ["Rename device", ...heating, "Heat On Demand"]],
  ["hot-water", "Downstairs", ["Rename device", ...heating, "Heat On Demand"]],
  ["annexe-thermostat", "Annexe", ["Rename device", ...heating, "Remove device"]],
  [
    "study-valve-control",
    "Study",
    ["Rename device", "Heat On Demand", "Holiday mode", "Child lock", "Position", "Remove device"],
  ],
  ["bedroom-valve-control", "Bedroom", ["Heat On Demand", "Holiday mode", "Edit group", "Remove group"]],
  ["lamp-plug", "Lamp", ["Rename device", "Keepward. Off", "Upgrade firmware", "Remove device"]],
  ["hue-bridge-desk-light", "Desk light", ["Keepward. Off", "Remove device"]],
  ["keypad", "Keypad", ["Rename device", "Keepward. On", "Remove device"]],
  ["elm-road-hub", "Hub", ["Rename device", "Notifications", "Change Wi-Fi", "Data sharing", "Reboot hub"]],
  ["audio-hub", "Hub", ["Rename device", "Notifications", "Change Wi-Fi", "Data sharing", "Reboot hub"]],
  [
    "garden-camera",
    "Garden",
    [
      "Video",
      "Motion and sound detection",
      "Lights, sounds and time",
      "Fitting guide",
      "Notifications",
      "Change Wi-Fi",
      "Rename device",
      "Keepward. On",
      "Reset camera",
      "Reboot camera",
      "Remove device",
    ],
  ],
  // Without its siren, the light is nothing.
  ["siren-light", "Siren", []],
])("lists the settings of %s, which opens as %s", (id, name, rows) => {
  show(<PrimarySettings id={id} />);
  expect(screen.getByText(name)).toBeTruthy();
  const shown = buttons().filter((text) => !["Back", "Schedule Assist"].includes(text ?? ""));
  // A group has nothing to tell of itself.
  expect(shown.filter((text) => text !== "Device information")).toEqual(rows);
  expect(shown.includes("Device information")).toBe(!rows.includes("Remove group"));
});

it.each([
  ["lamp-plug", "Mains"],
  ["study-valve", "Battery"],
  ["front-door-sensor", "Battery"],
])("names the power source of %s as that of all others", (id, source) => {
  show(<InformationSetting id={id} />);
  expect(screen.getByText("Power source").parentElement?.parentElement?.textContent).toBe(
    `Power source${source}`,
  );
});

it("says of a device that somebody else has removed that it's no longer there", () => {
  show(<PrimarySettings id="removed-light" />);
  expect(screen.getByText("This device is no longer in your home.")).toBeTruthy();
  expect(buttons()).toEqual(["Back"]);
});

it("lists every device once, and leads to the settings of each", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  show(<ManageDevices />);
  await vi.waitFor(() => expect(buttons().join()).toContain("Heat pump"));
  const rows = buttons().map((text) => text?.split(".")[0]);
  expect(rows.filter((name) => name === "Downstairs")).toHaveLength(1);
  expect(rows).not.toContain("Electricity");
  // A group has its row in the other tab alone.
  expect(rows.filter((name) => name === "Landing lights")).toHaveLength(1);
  const isLight = (name = "") => /^(Bedroom|Kitchen|Living room) light$/.test(name);
  expect(rows.filter(isLight)).toEqual(["Bedroom light", "Kitchen light", "Living room light"]);
  press(/^Spare valve\. Offline/);
  expect(push).toHaveBeenLastCalledWith(screenIds.trvSettings, { deviceId: "spare-valve" });
  press(/^Upstairs\./);
  expect(push).toHaveBeenLastCalledWith(screenIds.heatingSettings, { deviceId: "upstairs-thermostat" });
  press(/^Heat pump/);
  expect(push).toHaveBeenLastCalledWith(screenIds.heatPumpSettings, { deviceId: "heat-pump" });
});

it("says why it lists nothing: the home couldn't be read, or there is none", () => {
  const { dispatch } = renderInHome(<ManageDevices />);
  act(() => void dispatch(receiveNodesFailure(new Error("no answer"))));
  expect(buttons()).toEqual(["Back", "Try again"]);
  act(() => void dispatch(receiveNodesSuccess({ userData: { user: { id: "user" } }, homes: { homes: [] } })));
  expect(buttons()).toEqual(["Back", "Add new home"]);
});

const type = (name: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value: name } });
const nameOf = (id: string) =>
  selectNodeById(store.getState(), id)?.featureAttributes.find(({ attribute }) => attribute === "deviceName")
    ?.value;

it.each([
  ["downstairs-thermostat", ["downstairs-thermostat", "downstairs-receiver", "downstairs-heating"]],
  ["kitchen-valve", ["kitchen-valve", "kitchen-valve-control"]],
  ["bedroom-door-valve", ["bedroom-door-valve"]],
  ["audio-hub", ["elm-road-hub"]],
])("renames %s with all that carries its name", async (id, nodes) => {
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  show(<RenameSetting id={id} />);
  type("Café");
  press("Save");
  expect(screen.getByText(/use only letters and numbers/)).toBeTruthy();
  type("Attic");
  press("Save");
  await vi.waitFor(() => expect(pop).toHaveBeenCalled());
  expect(nodes.map(nameOf)).toEqual(nodes.map(() => "Attic"));
  expect(store.platform.writeNode.mock.calls.map(([node]) => node).sort()).toEqual([...nodes].sort());
  expect(told()).toEqual([nameChanged]);
});

it("makes a camera watch when it joins the alarm, and lets a sensor's place be chosen only there", async () => {
  const alarm = () => selectNodeById(store.getState(), "elm-road-hub-alarm")?.featureAttributes ?? [];
  const watching = () =>
    alarm().flatMap(({ featureName, attribute, value }) =>
      attribute === "monitoringCameras" && (value as string[]).includes("hallway-camera") ? featureName : [],
    );
  void store.runWorkflow(startWatcherLists, [membershipSagas]);
  const { unmount } = show(<MembershipSetting id="hallway-camera" />);
  fireEvent.click(screen.getByRole("switch"));
  await vi.waitFor(() =>
    expect(watching().sort()).toEqual(["asleep_mode_configuration_v1", "away_mode_configuration_v1"]),
  );
  expect(screen.queryByRole("radio")).toBeNull();
  unmount();

  show(<MembershipSetting id="front-door-sensor" />);
  const door = () => screen.getByRole("radio", { name: "Door" });
  expect(door().getAttribute("aria-checked")).toBe("true");
  fireEvent.click(screen.getByRole("switch"));
  await vi.waitFor(() => expect(door().getAttribute("aria-disabled")).toBe("true"));
  expect(screen.queryByRole("button", { name: "Other location" })).toBeNull();
});

it("keeps the typed name when the home refuses it, and says so once", async () => {
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  refuse();
  show(<RenameSetting id="downstairs-thermostat" />);
  type("Attic");
  press("Save");
  await vi.waitFor(() => expect(told()).toEqual([nameChangeError]));
  expect(screen.getByRole("textbox")).toHaveProperty("value", "Attic");
  expect(nameOf("downstairs-thermostat")).toBe("Downstairs");
  expect(pop).not.toHaveBeenCalled();
});

it("asks before a light of another maker goes with its bridge, and leaves once the home has answered", async () => {
  const leave = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  show(<PrimarySettings id="hue-bridge-desk-light" />);
  press("Remove device");
  expect(await screen.findByText(/can't be removed one by one/)).toBeTruthy();
  press("Remove Philips Hue");
  // The home has lost it at once, but the page still shows what is being removed.
  await vi.waitFor(() => expect(getDeviceById(store.getState(), { id: "hue-bridge" })).toBeUndefined());
  expect(screen.getAllByText("Desk light")).not.toHaveLength(0);
  await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce());
  expect(told()).toEqual([deviceRemoved]);
});

it("leaves the page of a group together with its settings when the group is removed there", async () => {
  const leave = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  show(<PrimarySettings id="upstairs-lights" />);
  press("Remove group");
  await screen.findByText(/This removes the group "Upstairs lights"/);
  fireEvent.click(within(screen.getByRole("dialog")).getByRole("button", { name: "Remove group" }));
  await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce());
});

it("leaves the page of what is removed also if the phone is locked before the home answers", async () => {
  await corvelNavigate.goHome();
  onTestFinished(() => corvelNavigate.goToAuth());
  const leave = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  const answers: (() => void)[] = [];
  store.platform.answer.mockImplementation(
    () => new Promise((resolve) => answers.push(() => resolve(Response.json({})))),
  );
  const id = corvelNavigate.currentScreenId;
  const onPage = (isVisible: boolean) => (
    <Provider store={store}>
      <ScreenContext value={{ id, key: 1, isVisible }}>
        <PrimarySettings id="upstairs-lights" />
      </ScreenContext>
    </Provider>
  );
  const { rerender } = render(onPage(true));
  press("Remove group");
  await screen.findByText(/This removes the group "Upstairs lights"/);
  fireEvent.click(within(screen.getByRole("dialog")).getByRole("button", { name: "Remove group" }));
  await vi.waitUntil(() => answers.length > 0);

  await corvelNavigate.enqueueModal(screenIds.enterPin);
  rerender(onPage(false));
  await vi.waitUntil(() => !screen.queryByRole("dialog"));
  for (const answer of answers) answer();
  await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce());
});

it("stays where a removal has failed", async () => {
  const leave = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  refuse();
  show(<PrimarySettings id="button" />);
  press("Remove device");
  await screen.findByText(/This removes the device "Button"/);
  await act(async () => press("Remove from account"));
  await vi.waitFor(() => expect(told()).toEqual([deviceRemoveError]));
  expect(leave).not.toHaveBeenCalled();
  const sheet = within(screen.getByRole("dialog"));
  expect(sheet.getByText(/This removes the device "Button"/)).toBeTruthy();
  // The banner lies behind the sheet.
  expect((await sheet.findByRole("alert")).textContent).toBe(deviceRemoveError.defaultMessage);
  expect(screen.getByRole("button", { name: "Device information" })).toBeTruthy();
});

it.each([
  ["garden-camera", screenIds.changeCameraWifi, /plug it in again/],
  ["hallway-camera", screenIds.changeCameraWifi, /power button on the underside/],
  ["audio-hub", screenIds.wifiUpdateQuenta, /Press and hold the reset button/],
  ["leak-sensor", screenIds.changeCameraWifi, undefined],
])("offers %s another Wi-Fi once the app has the journey for it", async (id, journey, text) => {
  const row = () => screen.queryByRole("button", { name: "Change Wi-Fi" });
  const known = screens.get(journey);
  screens.delete(journey);
  const { unmount } = show(<PrimarySettings id={id} />);
  expect(row()).toBeNull();
  unmount();
  screens.set(journey, async () => () => null);
  onTestFinished(() => void (known ? screens.set(journey, known) : screens.delete(journey)));
  show(<PrimarySettings id={id} />);
  expect(row() !== null).toBe(text !== undefined);
  if (!text) return;
  const open = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  show(<ChangeWifiSetting id={id} />);
  expect(screen.getByText(text)).toBeTruthy();
  press("Start");
  const answer = document.querySelector<HTMLElement>("dialog button:last-child");
  answer?.click();
  await vi.waitFor(() => expect(open).toHaveBeenCalledWith(journey, expect.anything()));
});

it("says why a setting doesn't open while a heating zone can't be reached", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const offline = reported({ "physical_device_v1.presence": "ABSENT" }, 2000);
  show(<PrimarySettings id="downstairs-thermostat" />);
  await act(async () => {
    store.dispatch(changeNodes("home", ["upstairs-heating"], (node) => withAttributes(node, offline)));
  });
  press("Ready By");
  expect(push).toHaveBeenCalledOnce();
  press("Holiday mode");
  expect(push).toHaveBeenCalledOnce();
  expect(told()).toEqual([holidayModeSettingsMessages.heatingZoneOffline]);
});

it("lets a product be picked in the frame, and renamed in a second one above it", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const componentId = screenIds.secondarySettings;
  show(<SecondarySettings id="annexe-thermostat" item="MULTI_PRODUCT_RENAME" componentId={componentId} />);
  expect(screen.getByRole("heading", { name: "Rename devices" })).toBeTruthy();
  // The page's code comes with it, which may take a while.
  fireEvent.click(await screen.findByRole("button", { name: "Hot Water" }));
  const next = { id: "hot-water", item: "RENAME", componentId: screenIds.secondarySettings2 };
  expect(push).toHaveBeenCalledExactlyOnceWith(screenIds.secondarySettings2, next);
});

it("has an audio hub begin with all of its sensors, and tries again when that was refused", async () => {
  const isDone = () => getAppSetting(store.getState(), QUENTA_SENSORS_FIRST_TIME_UNMUTE_DONE);
  const valuesOf = (id: string) =>
    selectNodeById(store.getState(), id)?.featureAttributes.map(({ value }) => value);
  show(<PrimarySettings id="audio-hub" />);
  const toggle = () => fireEvent.click(screen.getByRole("switch", { name: "Sound monitoring" }));
  refuse();
  toggle();
  await vi.waitFor(() => expect(told()).toHaveLength(1));
  expect(isDone()).toBeUndefined();
  expect(valuesOf("audio-hub-dog-bark")).toContain("OFF");
  store.platform.writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  toggle();
  await vi.waitFor(() => expect(isDone()).toBe(true));
  expect(valuesOf("audio-hub-dog-bark")).toContain("ON");
  toggle();
  await vi.waitFor(() => expect(screen.getByRole("switch").getAttribute("aria-checked")).toBe("false"));
});
