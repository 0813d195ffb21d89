/*
 * Drives InstallQuenta through its buttons and checks what the user sees, what the store holds and
 * how often the modal is closed. Before each test the modal is put on the navigation stack and
 * `dismissModal` is replaced by a spy, so closing is counted rather than carried out. Tests that
 * need devices fill the store first and render the screen afterwards. The last test walks through
 * the stages that have a page and clicks their buttons one at a time.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import type { DeviceItem } from "@/nodes/types";
import * as dialogs from "@/phone/dialogs";
import { progressInstallStage } from "@/state/install-quenta/actions";
import { initialState } from "@/state/install-quenta/reducer";
import { installStages } from "@/state/install-quenta/stages";
import { tell } from "@/state/nodes/test-items";
import { InstallQuenta } from "./install-quenta";

/**
 * `getByRole` throws unless exactly one button has this name, so a press also checks that the
 * button is there and unique.
 */
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
/**
 * Relies on a page having a single heading, for the same reason.
 */
const title = () => screen.getByRole("heading").textContent;

/**
 * A function of its own, so that `ReturnType` can give the variable below the exact type of the
 * spy.
 */
const spyOnClosing = () => vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
let dismissModal: ReturnType<typeof spyOnClosing>;
// The root comes first and the modal above it, as the screen is opened over the home.
beforeEach(async () => {
  dismissModal = spyOnClosing();
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  await stackHost.commands.showModal({ id: screenIds.installQuenta });
});

// The first Back leads from the Bluetooth page to another page or step without a second closing;
// after two presses the modal has been closed once. Unmounting with `cleanup` then runs the effect
// in InstallQuenta that resets its part of the store.
it("begins a change of the Wi-Fi with Bluetooth, and nothing of it stays", async () => {
  await stackHost.commands.showModal({ id: screenIds.wifiUpdateQuenta });
  const { getState } = renderInHome(<InstallQuenta isWifiUpdate />);
  expect(title()).toBe("Connect to Hub Orbit");
  expect(getState().installQuenta.isChangingWifiPassword).toBe(true);
  press("Back");
  press("Back");
  expect(dismissModal).toHaveBeenCalledOnce();
  cleanup();
  expect(getState().installQuenta).toEqual(initialState);
});

/**
 * Without a model the list of devices is empty, so `undefined` stands for a home with no hub.
 */
function openWithHub(model?: string) {
  const hub = {
    id: "hub",
    type: "hub",
    sortOrder: 0,
    props: { model, online: true },
    state: {},
  } as DeviceItem;
  // Rendering nothing at first yields a store that can be filled before InstallQuenta reads it.
  // The screen picks its journey when it starts, so devices told later would come too late.
  const store = renderInHome(null);
  tell(store, { devices: model ? [hub] : [] });
  renderOnScreen(store, <InstallQuenta />);
}

// Three homes, three first pages. QUENTA gives HubOfHome, whose title is in `hubOfHomeMessages`;
// no hub gives the plain GetStarted with the title of `getStartedMessages`.
it.each([
  ["TAVIK2", "Hub replacement"],
  ["QUENTA", "Your home has a Hub Orbit"],
  [undefined, "Our most advanced Hub yet"],
])("opens in a home with the hub %s as %s", (model, expected) => {
  openWithHub(model);
  expect(title()).toBe(expected);
});

it("leads a home that has an audio hub to its settings in place of a set-up", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  openWithHub("QUENTA");
  // The asynchronous `act` lets pending promises settle, so that a push made after the modal has
  // closed is seen by the checks below.
  await act(async () => press("Hub settings"));
  expect(dismissModal).toHaveBeenCalledOnce();
  expect(push).toHaveBeenCalledExactlyOnceWith(screenIds.settings, { id: "hub" });
});

// The lists are compared whole and in order, so an extra button or a swapped pair fails as well.
it.each([
  [true, ["Finish"]],
  [false, ["Install a device", "Exit Keepward setup"]],
])("ends by itself or on the way to a home alarm: %s", (isClassicJourney, buttons) => {
  renderInHome(<InstallQuenta {...{ isClassicJourney }} startingInstallStage="ONBOARDING_COMPLETE" />);
  expect(screen.getAllByRole("button").map(({ textContent }) => textContent)).toEqual(buttons);
});

it("asks before it gives up, and closes at once where nothing was done yet", async () => {
  // The answers are button indexes: 0 stays and 1 quits, matching QUIT in install-quenta.tsx.
  const ask = vi.spyOn(dialogs, "showDialog").mockResolvedValueOnce(0).mockResolvedValueOnce(1);
  const { dispatch } = renderInHome(<InstallQuenta startingInstallStage="PRIVACY_POLICY" />);
  // `closings` is also the expected count: the first Decline is answered with 0 and closes
  // nothing, the second with 1 and closes once.
  for (const closings of [0, 1]) {
    await act(async () => press("Decline"));
    expect(dismissModal).toHaveBeenCalledTimes(closings);
  }
  // The question has to be answered with one of its buttons, so it may not be marked as
  // cancellable.
  expect(ask.mock.lastCall?.[0].isCancellable).toBeFalsy();
  // This stage closes without asking, which brings the count from 1 to 2. It has no page, hence no
  // button is left.
  await act(async () => dispatch(progressInstallStage("CANCEL_HUB_REPLACEMENT")));
  expect(dismissModal).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole("button")).toBeNull();
});

/** What these do stays on their page. */
const ownButtons = /^(Contact us|Open settings|Connect|Show password)/;
/**
 * The stages that begin with CANCEL_ are mapped to no page, so there is nothing to click on them.
 */
const steps = Object.values(installStages).filter((stage) => !stage.startsWith("CANCEL_"));

it.each(steps)("has no button at %s with which nothing happens", (stage) => {
  const store = renderInHome(null);
  const dispatch = vi.spyOn(store, "dispatch");
  // Builds the page afresh for each button, since a click may have moved on to another stage. The
  // calls made while mounting are cleared, which leaves only those of the click to be counted.
  const open = () => {
    cleanup();
    renderOnScreen(store, <InstallQuenta startingInstallStage={stage} />);
    dispatch.mockClear();
    return screen.queryAllByRole("button");
  };
  // The first rendering supplies just the indexes. With three buttons the page is opened four
  // times: once to count them and once for each click. A page without buttons passes.
  for (const place of open().keys()) {
    const button = open()[place] as HTMLElement;
    // A button that shows only an icon has no text, so its label is tried first.
    const name = button.getAttribute("aria-label") ?? button.textContent;
    // These buttons act within their page, as "Contact us" does by opening a sheet, and need not
    // dispatch.
    if (ownButtons.test(name)) continue;
    fireEvent.click(button);
    // The name is given as the message, so a failure tells which button did nothing.
    expect(dispatch, name).toHaveBeenCalled();
  }
});
