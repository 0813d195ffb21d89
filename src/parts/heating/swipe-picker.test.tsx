/*
 * Drives the picker by keys, drags and mouse wheel, and checks which values it hands over and what
 * its slider attributes say. Timers are faked, so the tests step through the two-second delay
 * exactly. The mock that receives a selection leaves the write open until a test ends it, which
 * lets other things happen while it runs. The mock and the app state are shared by the tests and
 * reset after each one.
 */
import { act, cleanup, fireEvent, type RenderResult, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ScreenContext } from "@/navigation/screen-context";
import { appState } from "@/phone/app-state";
import { SwipePicker } from "./swipe-picker";
import { coloursAtTemperatures } from "./temperature-colours";

type Done = (isSuccess: boolean) => void;

const onValueSelected = vi.fn<(value: number, done: Done) => void>();

function Dial({ target = 20, mode = "MANUAL", isVisible = true }) {
  return (
    <ScreenContext value={{ id: "", key: 1, isVisible }}>
      <SwipePicker
        values={[22, 21.5, 21, 20.5, 20, 19.5]}
        selectedValue={target}
        valuesAndColours={coloursAtTemperatures}
        onValueSelected={onValueSelected}
        onPropChangeCancelRequest={mode}
      />
    </ScreenContext>
  );
}

const dial = () => screen.getByRole("slider", { name: "Target temperature" });
const shown = () => dial().getAttribute("aria-valuetext");
const press = (key: string) => fireEvent.keyDown(dial(), { key });
/**
 * Inside act, React applies the updates that the timers cause before the next expectation reads
 * the dial.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
/**
 * Ends the latest write only, through the callback it was given. Without an earlier call nothing
 * happens.
 */
const finish = (isSuccess: boolean) => act(() => onValueSelected.mock.lastCall?.[1](isSuccess));

/** Drags the wheel down by so many pixels, from rest to rest. */
function drag(pixels: number) {
  // The wheel is aria-hidden and can't be found by role, so it is reached as the slider's first
  // child.
  const wheel = dial().firstElementChild as Element;
  wheel.setPointerCapture = () => undefined;
  fireEvent.pointerDown(wheel, { clientY: 100 });
  if (pixels !== 0) fireEvent.pointerMove(wheel, { clientY: 100 + pixels });
  // Longer than the 50 ms in which a release counts as a flick, so no glide is added to the
  // distance.
  wait(100);
  fireEvent.pointerUp(wheel, { clientY: 100 + pixels });
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  // Leaving sends what still waits, which must not count for the next test.
  cleanup();
  onValueSelected.mockClear();
  // One test sends the app to the background, and the next must not start there.
  appState.set("active");
  vi.useRealTimers();
});

test("of two quick selections the last is written, two seconds after it", () => {
  render(<Dial />);
  press("ArrowUp");
  // The first selection has 500 ms left here. The second press clears that timer and starts a new
  // one.
  wait(1500);
  press("ArrowUp");
  wait(1999);
  expect(onValueSelected).not.toHaveBeenCalled();
  wait(1);
  expect(onValueSelected.mock.calls).toEqual([[21, expect.any(Function)]]);
  expect(shown()).toBe("21°");
});

test("arrow keys stay within the bounds", () => {
  render(<Dial target={21.5} />);
  press("ArrowRight");
  // The first key went from 21.5 to 22, the top value. This step is clamped to 22 again and
  // selects nothing new.
  press("ArrowUp");
  expect(dial().getAttribute("aria-valuenow")).toBe(dial().getAttribute("aria-valuemax"));
});

// With rows of 68 pixels, a drag of 130 moves the wheel 1.91 places, from index 4 to 2.09, which
// rounds to 2 and so gives 21. Each notch of 100 is past the 50 needed for a step, so two notches
// go from 20 to 21 as well.
test.each([
  ["a drag", () => drag(130)],
  [
    "the notches of a mouse wheel",
    () => [1, 2].map(() => fireEvent.wheel(dial().firstElementChild as Element, { deltaY: -100 })),
  ],
])("the wheel follows %s and comes to rest on a value", (_, turn) => {
  render(<Dial />);
  turn();
  wait(2000);
  expect(onValueSelected.mock.calls).toEqual([[21, expect.any(Function)]]);
});

test.each([
  ["a touch", () => drag(0)],
  ["another mode", (rerender: (ui: React.ReactNode) => void) => rerender(<Dial mode="OFF" />)],
])("%s cancels a selection that waits, and the dial shows what the home holds", (_, cancel) => {
  const { rerender } = render(<Dial />);
  press("ArrowUp");
  cancel(rerender);
  wait(5000);
  expect(onValueSelected).not.toHaveBeenCalled();
  expect(shown()).toBe("20°");
});

test("a failed write returns to the caller's value, a newer selection stays", () => {
  render(<Dial />);
  press("ArrowUp");
  wait(2000);
  // The caller still passes 20, so that is what the dial falls back to.
  finish(false);
  expect(shown()).toBe("20°");

  press("ArrowUp");
  wait(2000);
  // Now 20.5 is being written while 21 waits, and the failure concerns only the 20.5.
  press("ArrowUp");
  finish(false);
  expect(shown()).toBe("21°");
  wait(2000);
  expect(onValueSelected).toHaveBeenLastCalledWith(21, expect.any(Function));
});

test("a selection that waits gives way to another value of the home, and isn't sent then", () => {
  const { rerender } = render(<Dial />);
  press("ArrowUp");
  // The caller's value is still 20, so this is no news and the selection stays.
  rerender(<Dial target={20} />);
  expect(shown()).toBe("20.5°");
  rerender(<Dial target={19.5} />);
  expect(shown()).toBe("19.5°");
  wait(5000);
  expect(onValueSelected).not.toHaveBeenCalled();
});

test("a selection that waits outlasts what the write before it does to the home's value", () => {
  const { rerender } = render(<Dial />);
  press("ArrowUp");
  wait(2000);
  press("ArrowUp");
  // The home's value goes to 20.5 and back to 20 while the first write is still open. Neither
  // change may displace the waiting 21.
  rerender(<Dial target={20.5} />);
  rerender(<Dial target={20} />);
  finish(false);
  expect(shown()).toBe("21°");
  wait(2000);
  expect(onValueSelected).toHaveBeenLastCalledWith(21, expect.any(Function));
});

test("the page can't be pulled while the dial is touched, nor from a selection until its write has ended", () => {
  const calls: string[] = [];
  render(
    <SwipePicker
      values={[21, 20.5, 20]}
      selectedValue={20}
      valuesAndColours={coloursAtTemperatures}
      onValueSelected={onValueSelected}
      disableRefreshControl={() => calls.push("locked")}
      enableRefreshControl={() => calls.push("free")}
    />,
  );
  // A mere tap chooses nothing.
  drag(0);
  // Taking the calls out with splice empties the list, so each check sees only what came after the
  // one before.
  expect(calls.splice(0)).toEqual(["locked", "free"]);
  for (const isSuccess of [true, false]) {
    press("ArrowUp");
    wait(2000);
    // Waiting and writing form one busy period, so the lock isn't released and taken again when
    // the selection is sent.
    expect(calls.splice(0)).toEqual(["locked"]);
    finish(isSuccess);
    expect(calls.splice(0)).toEqual(["free"]);
  }
});

test.each([
  ["the screen", ({ unmount }: RenderResult) => unmount()],
  ["it below another one", ({ rerender }: RenderResult) => rerender(<Dial isVisible={false} />)],
  ["the app", () => act(() => appState.set("background"))],
  [
    "the page",
    () => act(() => ["pagehide", "pageshow"].forEach((type) => void window.dispatchEvent(new Event(type)))),
  ],
])("leaving %s sends what still waits", (_, leave) => {
  const screenOfDial = render(<Dial />);
  press("ArrowDown");
  leave(screenOfDial);
  expect(onValueSelected).toHaveBeenCalledWith(19.5, expect.any(Function));
  // Outlasts the timer that the key press started, which must not send 19.5 a second time.
  wait(5000);
  expect(onValueSelected).toHaveBeenCalledTimes(1);
});
