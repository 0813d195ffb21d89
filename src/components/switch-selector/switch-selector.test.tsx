/*
 * Checks when the selector moves its highlight and when it reports a choice. Fake timers stand in
 * for the sliding time, so each test decides when a slide ends. The tests cover clicks, a full
 * touch, a touch lost to scrolling, a page that is hidden midway, and an owner that changes its
 * mind.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SwitchSelector } from "./switch-selector";

const modeData = ["Manual", "Off"].map((text) => ({ name: { id: text, defaultMessage: text } }));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * Lets 100 ms pass, which the tests take as enough for a highlight to arrive. act applies the
 * state changes that the timers cause before the next check.
 */
const slide = () => act(() => vi.advanceTimersByTime(100));
/**
 * A slow tap: the highlight arrives while the finger is still down, and the click follows the
 * release. The choice must still be reported once, not twice.
 */
const touch = (element: HTMLElement) => {
  fireEvent.mouseDown(element);
  slide();
  fireEvent.mouseUp(element);
  fireEvent.click(element);
  slide();
};

test("a segment acts once its highlight has arrived, and once for a finger, a key and a screen reader alike", () => {
  const onPress = vi.fn();
  render(<SwitchSelector modeData={modeData} activeIndex={0} onPress={onPress} />);
  expect(screen.getByRole("button", { name: "Manual. 1 of 2, selected" })).toBeTruthy();

  fireEvent.click(screen.getByRole("button", { name: "Off. 2 of 2" }));
  expect(onPress).not.toHaveBeenCalled();
  slide();
  expect(onPress.mock.calls).toEqual([[1]]);
  // Pressing the segment that is already selected reports it again, hence the second call.
  touch(screen.getByRole("button", { name: "Off. 2 of 2, selected" }));
  expect(onPress).toHaveBeenCalledTimes(2);

  fireEvent.click(screen.getByRole("button", { name: /^Manual/ }));
  // The app is closed while it still slides.
  act(() => void window.dispatchEvent(new Event("pagehide")));
  // No time has passed since the click, so the third call comes from hiding the page, not from the
  // timer.
  expect(onPress.mock.calls).toEqual([[1], [1], [0]]);
  window.dispatchEvent(new Event("pageshow"));
});

test("a touch shows at once, and chooses nothing when it turns into a swipe", () => {
  const onPress = vi.fn();
  render(<SwitchSelector modeData={modeData} activeIndex={0} onPress={onPress} />);
  const off = screen.getByRole("button", { name: /^Off/ });
  const highlight = () =>
    off.parentElement?.querySelector<HTMLElement>("[style*=translateX]")?.style.transform;

  fireEvent.mouseDown(off, { clientX: 10, clientY: 10 });
  slide();
  // There are two even segments, so the second lies one highlight's width, 100%, from the left.
  expect(highlight()).toBe("translateX(100%)");
  // The scrolling page takes the touch over.
  fireEvent.scroll(document.body);
  fireEvent.mouseUp(document.body);
  slide();
  slide();
  expect(highlight()).toBe("translateX(0%)");
  expect(onPress).not.toHaveBeenCalled();
});

// There is no onPress here; the owner alone moves the selection, first to Off and then back.
test("it follows its owner back when a choice was refused", () => {
  const selector = (activeIndex: number) => <SwitchSelector modeData={modeData} activeIndex={activeIndex} />;
  const { rerender } = render(selector(0));
  rerender(selector(1));
  slide();
  expect(screen.getByRole("button", { name: /selected/ }).textContent).toBe("Off");
  rerender(selector(0));
  slide();
  expect(screen.getByRole("button", { name: /selected/ }).textContent).toBe("Manual");
});
