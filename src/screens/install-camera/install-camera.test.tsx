/*
 * Drives the camera set-up, the Wi-Fi change and the fitting guide through their rendered buttons,
 * then judges the outcome by the install stage in the store, the headings on the page and three
 * stubbed navigation calls. Store and spies are set anew before each test, and the helpers read
 * them at the moment they are called, so none of them can be used at module level. Many tests jump
 * to a stage by dispatching it, without walking there. As the stubs close nothing, a screen stays
 * mounted after an exit and can be pressed or read again.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { reported, testHome } from "@/nodes/test-home";
import * as application from "@/state/application/selectors";
import { cameraNode } from "@/state/cameras/test-camera";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import * as actions from "@/state/install-camera/actions";
import { getInstallStage, getIsOutdoor, getWifiChangeHardwareId } from "@/state/install-camera/selectors";
import type { CameraInstallStage } from "@/state/install-camera/stages";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { CameraFittingGuideSetting } from "./fitting-guide-setting";
import { ChangeCameraWifi, InstallCameraComponent } from "./install-camera";

let store: TestStore;
/**
 * The stub answers with a resolved promise, so code that awaits the navigation carries on although
 * no screen has moved.
 */
const watch = (way: "dismissModal" | "pushOrPopToRoute" | "pop") =>
  vi.spyOn(corvelNavigate, way).mockResolvedValue();
let close: ReturnType<typeof watch>;
let goHome: typeof close;
let leavePage: typeof close;

beforeEach(async () => {
  // Spreads make a copy, so the shared camera fixture stays as it is for other tests. The signal
  // strength of 40 is what the fitting guide later calls a weak signal.
  const node = {
    ...cameraNode,
    featureAttributes: [
      ...cameraNode.featureAttributes,
      ...reported({ "radio_device_v1.signalStrength": 40 }),
    ],
  };
  store = await openTestHome([...testHome(), node]);
  close = watch("dismissModal");
  goHome = watch("pushOrPopToRoute");
  leavePage = watch("pop");
});

/**
 * Reads the store afresh at each call, so it can be used before and after a press within one test.
 */
const stage = () => getInstallStage(store.getState());
/**
 * Writes the stage straight into the store, with no event sent to the journey. The void keeps the
 * dispatched result from act, which would otherwise get it as the callback's return value and wait
 * for it if it were a promise.
 */
const toStage = (next: CameraInstallStage) =>
  act(() => void store.dispatch(actions.progressInstallStage(next)));
/**
 * With several buttons of the same name, the last in document order is pressed. If there is none,
 * getAllByRole throws, so the cast never hides an undefined element.
 */
const press = (name: string) =>
  fireEvent.click(screen.getAllByRole("button", { name }).at(-1) as HTMLElement);
/**
 * Takes the last heading of the document, whereas the walk through the fitting guide below reads
 * the first.
 */
const heading = () => screen.getAllByRole("heading").at(-1)?.textContent;
/** Presses a button of the phone's own dialog. */
const answer = (name: string) =>
  act(async () => {
    // The dialog is looked up in the whole document, not in the rendered screen. A name that no
    // button bears clicks nothing and throws nothing. The async act also lets the promise that
    // waits for the answer go on before the test does.
    const buttons = [...document.querySelectorAll<HTMLElement>("dialog button")];
    buttons.find(({ textContent }) => textContent === name)?.click();
  });

it.each([
  [{ deviceModel: "KTX001" }, true, "SELECT_CAMERA_TYPE"],
  [{ deviceModel: "KTR001" }, false, "SELECT_CAMERA_TYPE"],
  [{ startingInstallStage: "ONBOARDING_INTRO" as const }, true, "ONBOARDING_INTRO"],
])("begins as it was opened, with %o, and leaves no step behind", (props, isOutdoor, first) => {
  // Puts remains of an earlier set-up into the store. The first row sets outdoor to true by its
  // model and the second to false; the third names no model, so the true written here must
  // survive. The hardware id has to be gone in all three.
  store.dispatch(actions.setIsOutdoor(true));
  store.dispatch(actions.setWifiChangeHardwareId("serial"));
  renderOnScreen(store, <InstallCameraComponent {...props} />);
  expect([stage(), getIsOutdoor(store.getState())]).toEqual([first, isOutdoor]);
  expect(getWifiChangeHardwareId(store.getState())).toBeUndefined();
  // Moves off the starting stage first; otherwise the two rows that begin at SELECT_CAMERA_TYPE
  // would pass the last check even if unmounting reset nothing.
  toStage("CONNECT_TO_WIFI");
  // Unmounts the screen, which runs the clean-up of its layout effect and thereby writes
  // SELECT_CAMERA_TYPE.
  cleanup();
  expect(stage()).toBe("SELECT_CAMERA_TYPE");
});

it("offers a way on at a step that it doesn't know", () => {
  renderOnScreen(store, <InstallCameraComponent />);
  // The cast gets a value past the type that no page table has as a key, so the host falls back to
  // its page for UNKNOWN_ERROR, whose heading is expected here.
  toStage("A_LATER_STEP" as CameraInstallStage);
  expect(heading()).toBe("Something went wrong");
});

it("has a screen reader begin at the top of a page without a heading", () => {
  renderOnScreen(store, <InstallCameraComponent startingInstallStage="PRIVACY_POLICY" />);
  toStage("INSTALL_PROCESS_OVERVIEW");
  expect(document.activeElement).toBe(screen.getByRole("button", { name: "Back" }));
});

it.each([
  [true, false, false, "INSTALL_PROCESS_OVERVIEW"],
  [false, true, true, "INSTALL_PROCESS_OVERVIEW"],
  [false, true, false, "SECURE_ACCOUNT"],
  [false, false, true, "SECURE_ACCOUNT"],
])("has accounts secured first: free of it %s, number proved %s, second factor %s", (isFree, ...rest) => {
  // The remaining columns are the proved number, the second factor and the expected stage. With
  // the flag on, both may be false and the overview still follows; with it off, both must be true,
  // and one alone leads to SECURE_ACCOUNT.
  const [isPhoneVerified, isMFAEnabled, next] = rest;
  store.dispatch(receiveFeatureFlags({ DisableUIMFARestrictions: isFree }));
  // Replacing the two selectors sets each proof on its own, without building an account state that
  // would yield it.
  vi.spyOn(application, "getIsPhoneVerified").mockReturnValue(isPhoneVerified);
  vi.spyOn(application, "getIsMFAEnabled").mockReturnValue(isMFAEnabled);
  renderOnScreen(store, <InstallCameraComponent startingInstallStage="PRIVACY_POLICY" />);
  // The button is found by its accessible name, which differs from the word shown on it.
  press("Accept button");
  expect(stage()).toBe(next);
});

it.each([
  ["Don't quit", 0],
  ["Quit", 1],
])("asks whether a failed set-up is to be given up: %s", async (wish, times) => {
  renderOnScreen(store, <InstallCameraComponent />);
  // Sets the stage after rendering, because the journey begins at SELECT_CAMERA_TYPE when no
  // starting stage is given.
  toStage("CAMERA_NOT_RESPONDING");
  press("Back");
  await answer(wish);
  // Quit is the dialog's second button and leads to one dismissal, Don't quit to none. The stage
  // is the same in both rows, since the stubbed dismissal doesn't unmount the screen and so
  // nothing resets it.
  expect([stage(), close.mock.calls.length]).toEqual(["CAMERA_NOT_RESPONDING", times]);
});

it("tells where a camera can be added that the alarm hasn't taken", () => {
  renderOnScreen(store, <InstallCameraComponent startingInstallStage="COMPLETE_SECURITY" />);
  // Needs no expect: getByText throws unless exactly one element matches. The pattern covers only
  // part of the sentence.
  screen.getByText(/Add it under “Devices you already have”/);
});

it("closes once, and leaves the list below it open, however often that is pressed", () => {
  renderOnScreen(store, <InstallCameraComponent startingInstallStage="COMPLETE_SECURITY" />);
  // No await stands between the two presses, so a dismissal begun by the first can't have settled
  // when the second arrives.
  press("Install another device");
  press("Install another device");
  expect(close).toHaveBeenCalledOnce();
});

it.each<[CameraInstallStage, boolean, CameraInstallStage]>([
  ["CORVEL_VISTEL_NOT_RESERVED", true, "BLUETOOTH_SELECT_DEVICE"],
  ["CANT_CONNECT_CORVEL", true, "BLUETOOTH_SELECT_DEVICE"],
  ["NO_INTERNET_ERROR", true, "CONNECT_WIFI"],
  ["GENERIC_ERROR", true, "CONNECT_WIFI"],
  // There is nobody who could look for networks.
  ["GENERIC_ERROR", false, "BLUETOOTH_SELECT_DEVICE"],
  ["WIFI_NOT_FOUND", true, "CONNECT_WIFI_FORM"],
  ["CONNECTING_ERROR_WIFI", true, "CONNECT_WIFI_FORM"],
])("leads on from %s, with a link: %s, to %s", (error, isLinked, next) => {
  renderOnScreen(store, <InstallCameraComponent />);
  if (isLinked) {
    // Its functions do nothing; what counts is that a connection is in the store. GENERIC_ERROR
    // shows the difference: with one, Try Again leads to CONNECT_WIFI, without one back to
    // BLUETOOTH_SELECT_DEVICE.
    const connection = { disconnectedOnPurpose: false, send: vi.fn(), disconnect: vi.fn() };
    act(() => void store.dispatch(actions.storeConnection(connection)));
  }
  toStage(error);
  press("Try Again");
  expect(stage()).toBe(next);
});

it.each<[CameraInstallStage, string, CameraInstallStage]>([
  ["RESTART_PAIRING_MODE_HELP", "Done", "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL"],
  ["RESET_CORVEL_VISTEL_HELP", "Back", "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL"],
  ["BLUETOOTH_CANT_FIND_CORVEL_VISTEL", "Refresh", "BLUETOOTH_SELECT_DEVICE"],
  ["TURN_BLUETOOTH_ON", "Back", "BLUETOOTH_CONNECT_TO_CORVEL_VISTEL"],
  ["CONNECT_WIFI_FORM", "Back", "CONNECT_WIFI"],
  ["FITTING", "Back", "COMPLETE"],
  ["DEBUG_ONBOARDING_ERRORS", "Invalid Password", "INVALID_PASSWORD"],
])("leads from %s by %s to %s", (from, button, next) => {
  renderOnScreen(store, <InstallCameraComponent />);
  // Each row starts at its own stage, so a failing row points at a single page and button and not
  // at the steps before it.
  toStage(from);
  press(button);
  expect(stage()).toBe(next);
});

it("goes on by one page when that is pressed twice", () => {
  renderOnScreen(store, <InstallCameraComponent startingInstallStage="ONBOARDING_INTRO" />);
  // Both taps reach the page before the next one is drawn.
  act(() => {
    // The act calls inside fireEvent draw nothing until the outer act ends. The second lookup
    // therefore still finds Start, which a redraw between the presses could have taken away.
    press("Start");
    press("Start");
  });
  expect(stage()).toBe("PRIVACY_POLICY");
});

it.each([
  [false, "CREATE_ACTIVITY_ZONES"],
  [true, "FITTING"],
])("goes on from a name that the home takes, for outdoors: %s", async (isOutdoor, next) => {
  // Set before rendering, and it stays, because no deviceModel is passed that would overwrite it.
  store.dispatch(actions.setIsOutdoor(isOutdoor));
  renderOnScreen(
    store,
    <InstallCameraComponent startingInstallStage="NAME_YOUR_CAMERA" hardwareIdentifier="serial" />,
  );
  const field = screen.getByRole("textbox");
  expect(field).toHaveProperty("value", "Porch");
  fireEvent.change(field, { target: { value: "Gate" } });
  // First the home refuses the name with status 400: an alert must appear and the stage must not
  // move. Only then is the answer swapped for one that succeeds.
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  press("Next");
  await vi.waitFor(() => expect(screen.getByRole("alert")).toBeTruthy());
  expect(stage()).toBe("NAME_YOUR_CAMERA");
  store.platform.writeNode.mockImplementation(async () => Response.json({ nodes: [] }));
  // waitFor repeats the whole callback until the expectation holds. Looking at the stage before
  // pressing keeps a repeat from pressing Next on the page that follows.
  await vi.waitFor(() => {
    // As long as the refused name is being taken back, the button does nothing.
    if (stage() === "NAME_YOUR_CAMERA") press("Next");
    expect(stage()).toBe(next);
  });
});

it("replays the fitting guide without touching a set-up", () => {
  renderOnScreen(store, <CameraFittingGuideSetting hardwareIdentifier="serial" componentId="settings" />);
  expect(heading()).toBe("Overview");
  press("Follow guide step by step");
  // Each pass notes the heading before it presses, so the five titles pair with the five buttons:
  // “Test Live Stream” is left by Next, “Where to place” by View guide, and so on. The fifth
  // press, on “Mark the holes”, returns to the overview.
  const titles = [];
  for (const next of ["Next", "View guide", "Next", "Next", "Next"]) {
    titles.push(screen.getAllByRole("heading")[0]?.textContent);
    press(next);
  }
  expect(titles).toEqual([
    "Test Live Stream",
    "Where to place",
    "What’s in the box",
    "Recommended tools for fitting",
    "Mark the holes",
  ]);
  // The install stage still has its resting value after the whole walk, so the guide keeps its
  // position somewhere else than in the set-up's stage.
  expect([heading(), stage()]).toEqual(["Overview", "SELECT_CAMERA_TYPE"]);
  press("Back");
  expect(leavePage).toHaveBeenCalledOnce();
});

it("advises on the signal that the camera had when its test was opened", () => {
  renderOnScreen(store, <CameraFittingGuideSetting hardwareIdentifier="serial" componentId="settings" />);
  press("Follow guide step by step");
  // The camera made in beforeEach reports 40, which has to come out as this advice.
  expect(screen.getByRole("note").textContent).toContain("You have a weak signal");
});

it("gives another Wi-Fi without the rest of the set-up", () => {
  renderOnScreen(store, <ChangeCameraWifi hardwareIdentifier="serial" />);
  expect(heading()).toBe("Connect to Corvel Vistel");
  // The first Back goes to the page about plugging in, the second closes from there without a
  // question. The stage therefore stays at the plugging-in page when it is read.
  press("Back");
  press("Back");
  expect([close.mock.calls.length, stage()]).toEqual([1, "BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL"]);
  // In a Wi-Fi change this stage shows the closing page, where a full set-up would go on to find a
  // place for the camera.
  toStage("FIND_A_GOOD_SPOT");
  expect(heading()).toBe("Success");
  press("Finish");
  expect(leavePage).toHaveBeenCalledExactlyOnceWith(screenIds.secondarySettings);
});

it.each([
  ["FITTING", "Finish", "Ok"],
  ["COMPLETE_SECURITY", "Exit Keepward setup", undefined],
] as const)("leads from %s to the dashboard", async (last, button, confirmation) => {
  renderOnScreen(store, <InstallCameraComponent startingInstallStage={last} />);
  press(button);
  // Only leaving from FITTING puts up a dialog first; the row without a confirmation must reach
  // the dashboard by the press alone.
  if (confirmation) await answer(confirmation);
  expect(goHome).toHaveBeenCalledExactlyOnceWith(screenIds.postAuth);
});
