/*
 * Renders modals inside a store and a screen, and checks what they report and where the focus
 * goes. A reducer and the dismissal callback write into one shared list, so that store actions and
 * calls to the owner can be compared as a single sequence. The clock is fake, so that a test can
 * move a closing modal to its end by itself.
 */
import { configureStore } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Fragment, type ReactNode } from "react";
import { View } from "react-native";
import { Provider } from "react-redux";
import { beforeEach, expect, test, vi } from "vitest";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import { ScreenContext } from "@/navigation/screen-context";
import { stackHost } from "@/navigation/stack-host";
import { phoneProfile } from "@/phone/profile";
import { alerts } from "@/state/alerts/reducer";
import { TextRegular3 } from "@/theme/text";
import { Modal } from "./modal";
import { OverlayModal } from "./overlay-modal";

const MOVEMENT = 250;
const SECOND = "In front of the first";
const steps: string[] = [];
const onDismiss = () => steps.push("onDismiss");
const store = configureStore({
  reducer: {
    alerts,
    // The list is filled as a side effect, and push returns its new length, so the state stays a
    // number. Redux's own start-up actions have another prefix and are left out.
    steps: (count: number = 0, { type }) => (type.startsWith("corvel/") ? steps.push(type) : count),
  },
});

const app = (content: ReactNode, isVisible = true) => (
  <Provider store={store}>
    <ScreenContext value={{ id: "home", key: stackHost.getScreens()[0]?.key ?? 0, isVisible }}>
      {content}
    </ScreenContext>
  </Provider>
);
const modal = (visible: boolean) => <Modal visible={visible} onDismiss={onDismiss} />;
const [SHOWN, DISMISSED] = ["corvel/modal/SHOWN", "corvel/modal/DISMISSED"];

beforeEach(() => {
  // The fake clock also runs on with real time, so that awaited steps don't hang.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  // Emptied in place, because the reducer and the callback write to this same array.
  steps.length = 0;
});

// On Android hide calls the owner before it dispatches, and the layer's end calls it again. On iOS
// the first call is left out.
test.each([
  ["android", ["onDismiss", DISMISSED, "onDismiss"]],
  ["ios", [DISMISSED, "onDismiss"]],
] as const)("on %s the store and the owner hear of the end as the phone tells it", (system, expected) => {
  phoneProfile.set({ ...phoneProfile.get(), system });
  const { rerender } = render(app(modal(false)));
  expect(steps).toEqual([]);
  rerender(app(modal(true)));
  expect(steps.splice(0)).toEqual([SHOWN]);
  rerender(app(modal(false)));
  act(() => vi.advanceTimersByTime(MOVEMENT));
  expect(steps).toEqual(expected);
});

test("goes and comes with its screen, and leaves nothing open behind it", () => {
  const { rerender, unmount } = render(app(modal(true)));
  rerender(app(modal(true), false));
  act(() => vi.advanceTimersByTime(MOVEMENT));
  expect(screen.queryByRole("dialog")).toBeNull();
  rerender(app(modal(true)));
  expect(screen.getByRole("dialog")).toBeTruthy();
  unmount();
  // The owner isn't told at all: visible stays true throughout, and both calls of onDismiss depend
  // on it being false. Unmounting adds the last DISMISSED through the effect's clean-up.
  expect(steps).toEqual([SHOWN, DISMISSED, SHOWN, DISMISSED]);
  expect(screen.queryByRole("dialog")).toBeNull();
});

test("of two modals the front one has the focus, the keys and the phone's back control", async () => {
  await stackHost.commands.setRoot({ id: "home" });
  // user-event waits on timers between its steps, so it has to move the fake clock itself.
  const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime });
  // The callbacks note a request and close nothing, so the second modal stays open through Escape,
  // back and tap.
  const closed: string[] = [];
  const both = (isSecondOpen: boolean) =>
    app(
      <OverlayModal isModalOpen onRequestClose={() => closed.push("first")}>
        <Button message="First" />
        <OverlayModal isModalOpen={isSecondOpen} onRequestClose={() => closed.push("second")}>
          <TextRegular3>{SECOND}</TextRegular3>
        </OverlayModal>
      </OverlayModal>,
    );
  const { rerender } = render(both(false));
  const first = screen.getByRole("button", { name: "First" });
  first.focus();
  rerender(both(true));
  expect(document.activeElement?.textContent).toBe(SECOND);

  await user.keyboard("{Escape}");
  stackHost.goBack();
  await user.click(screen.getByText(SECOND));
  expect(closed.splice(0)).toEqual(["second", "second", "second"]);

  rerender(both(false));
  expect(document.activeElement).toBe(first);
  // A press on a control inside isn't a tap on the surface, so the one entry below comes from
  // going back.
  await user.click(first);
  stackHost.goBack();
  expect(closed).toEqual(["first"]);
});

test("the focus returns to the row that has opened a choice, and stays when the row's text changes", () => {
  const row = (value: string, isOpen: boolean) =>
    app(
      <>
        <Touchable a11y={{ label: value }} />
        <OverlayModal isModalOpen={isOpen}>
          <TextRegular3>{SECOND}</TextRegular3>
        </OverlayModal>
      </>,
    );
  const { rerender } = render(row("7°", false));
  screen.getByLabelText("7°").focus();
  rerender(row("7°", true));
  // Value and visibility change in one render, and the row stays the same element under a new
  // label.
  rerender(row("12°", false));
  expect(document.activeElement).toBe(screen.getByLabelText("12°"));
  rerender(row("15°", false));
  expect(document.activeElement).toBe(screen.getByLabelText("15°"));
});

test("the focus passes to what comes in place of a sheet and of the page that has opened it", async () => {
  await stackHost.commands.setRoot({ id: "home" });
  const page = (name: string, isOpen: boolean) =>
    app(
      <View role="main">
        <Button message="Back" />
        <Fragment key={name}>
          <View>
            <Button message={name} />
          </View>
          {isOpen && (
            <OverlayModal isModalOpen>
              <Button message={SECOND} />
            </OverlayModal>
          )}
        </Fragment>
      </View>,
    );
  const { rerender } = render(page("Stop", false));
  screen.getByRole("button", { name: "Stop" }).focus();
  rerender(page("Stop", true));
  // The new key removes both the button that had the focus and the sheet. Back stays, but must not
  // get the focus though it comes first.
  rerender(page("Start", false));
  // Lets waiting microtasks run before the focus is read.
  await Promise.resolve();
  expect(document.activeElement?.textContent).toBe("Start");
});
