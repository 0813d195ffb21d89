/*
 * Checks when the controls of a recording are on the screen, and what dragging and keys report. A
 * real store stands behind them, so the tests can compare what is drawn with the flag that other
 * parts read. Time is faked and moves only through wait, which lets a test stop one millisecond
 * before the controls go.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { getIsPlaybackOverlayVisible } from "@/state/camera-live/selectors";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { Controls, type ControlsHandle, type LoadedStage } from "./controls";

/**
 * In milliseconds. It has to agree with the delay of the hide timer, for the tests look just
 * before and exactly at this time.
 */
const HIDE_AFTER = 4000;

let store: TestStore;
let handle: ControlsHandle;
// Vitest runs the returned function after each test, so real time is back before the next one
// begins.
beforeEach(() => {
  store = createTestStore();
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

/**
 * The tests share these spies, so the seek tests look at the last call and not at the number of
 * calls.
 */
const handlers = {
  onGoLive: vi.fn(),
  onPlay: vi.fn(),
  onPause: vi.fn(),
  onSkipForward: vi.fn(),
  onSkipBackward: vi.fn(),
  onSeekStart: vi.fn(),
  onSeek: vi.fn(),
  onSeekEnd: vi.fn(),
  changeOrientation: vi.fn(),
};
/**
 * The given stage is spread after the defaults and overrides them. It can't replace isLandscape or
 * onRef, which come later.
 */
const show = (stage: Partial<LoadedStage> = {}) =>
  render(
    <Provider store={store}>
      <Controls
        {...handlers}
        type="LOADED"
        shouldBePlaying
        progress={{ elapsedTime: 15, totalTime: 60 }}
        showSeekBar
        canGoLive={false}
        canSkipForward={false}
        canSkipBackward
        a11yMode={false}
        {...stage}
        isLandscape={false}
        onRef={(given) => {
          handle = given;
        }}
      />
    </Provider>,
  );

const wait = (time: number) => act(() => vi.advanceTimersByTime(time));
/**
 * The Pause button stands for all the controls. This works because shouldBePlaying is true in each
 * test; otherwise the button would be called "Play".
 */
const areShown = () => screen.queryByRole("button", { name: "Pause" }) !== null;
const isFlagSet = () => getIsPlaybackOverlayVisible(store.getState());

it("goes some time after the last use, and comes back with a tap on the picture", () => {
  const { unmount } = show();
  // The press comes at 3999 ms and starts the time anew. After another 3999 ms the controls are
  // still there, and one more millisecond takes them away.
  wait(HIDE_AFTER - 1);
  fireEvent.click(screen.getByRole("button", { name: "Previous event" }));
  expect(handlers.onSkipBackward).toHaveBeenCalledOnce();
  wait(HIDE_AFTER - 1);
  expect([areShown(), isFlagSet()]).toEqual([true, true]);
  wait(1);
  expect([areShown(), isFlagSet()]).toEqual([false, false]);
  act(() => handle.toggleControls());
  expect([areShown(), isFlagSet()]).toEqual([true, true]);
  // The controls are visible at this point, so it is the unmounting itself that must clear the
  // flag.
  unmount();
  expect(isFlagSet()).toBe(false);
});

it("stays as long as a screen reader is on", () => {
  show({ a11yMode: true });
  wait(10 * HIDE_AFTER);
  expect(areShown()).toBe(true);
  // The screen reader stops the timer's hiding, not the user's own.
  act(() => handle.toggleControls());
  expect(areShown()).toBe(false);
});

it("stays while the user drags the knob, and tells where to, also beyond the ends", () => {
  // The test page has no layout, so the timeline gets a width of 200 here. Pointer capture is
  // replaced as well, so that the drag can begin.
  vi.spyOn(HTMLElement.prototype, "offsetWidth", "get").mockReturnValue(200);
  HTMLElement.prototype.setPointerCapture = vi.fn();
  show();
  const knob = screen.getByRole("slider", { name: "Position" });
  expect(knob.getAttribute("aria-valuetext")).toBe("0:15 of 1:00");
  fireEvent.pointerDown(knob, { clientX: 100 });
  wait(10 * HIDE_AFTER);
  // 50 of 200 pixels is a quarter. Added to the start at 15 of 60 seconds, another quarter, it
  // makes 0.5.
  fireEvent.pointerMove(knob, { clientX: 150 });
  expect(handlers.onSeek).toHaveBeenLastCalledWith(0.5);
  expect(knob.getAttribute("aria-valuenow")).toBe("50");
  // 250 / 200 + 0.25 is 1.5. The handler gets that number as it is, while the value read aloud
  // stops at 100.
  fireEvent.pointerMove(knob, { clientX: 350 });
  expect([handlers.onSeek.mock.lastCall, knob.getAttribute("aria-valuenow")]).toEqual([[1.5], "100"]);
  // 100 pixels left of the start: -0.5 + 0.25 is -0.25. Letting go also starts the hide timer
  // again.
  fireEvent.pointerUp(knob, { clientX: 0 });
  expect(handlers.onSeekEnd).toHaveBeenLastCalledWith(-0.25);
  wait(HIDE_AFTER);
  expect(areShown()).toBe(false);
});

it("lets keys move the knob within the recording", () => {
  // At 59 of 60 seconds a step to the right would pass the end, so the key gives 1 at most, unlike
  // a drag.
  show({ progress: { elapsedTime: 59, totalTime: 60 } });
  fireEvent.keyDown(screen.getByRole("slider"), { key: "ArrowRight" });
  expect(handlers.onSeekEnd).toHaveBeenLastCalledWith(1);
  fireEvent.keyDown(screen.getByRole("slider"), { key: "Home" });
  expect(handlers.onSeekEnd).toHaveBeenLastCalledWith(0);
});
