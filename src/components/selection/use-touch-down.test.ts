/*
 * Checks that a touch and its click act once between them, judged by the events' own times and not
 * by the clock.
 */
import { renderHook } from "@testing-library/react";
import type { GestureResponderEvent } from "react-native";
import { expect, it, vi } from "vitest";
import { useTouchDown } from "./use-touch-down";

const at = (timeStamp: number) => ({ timeStamp }) as GestureResponderEvent;

it("acts once for each touch, however late the phone hears of its end, and for a click alone", () => {
  const act = vi.fn();
  const { onPressIn, onPressOut, onPress } = renderHook(() => useTouchDown(act)).result.current;
  vi.useFakeTimers({ now: 1000 });
  onPressIn();
  onPressOut(at(1050));
  vi.setSystemTime(9000);
  // The click's own time, 1051, is within 500 of the release at 1050, so it does nothing, though
  // the clock says 9000.
  onPress(at(1051));
  expect(act).toHaveBeenCalledTimes(1);
  onPress(at(9100));
  expect(act).toHaveBeenCalledTimes(2);
  // It has slid away, so the next click is another one.
  onPressIn();
  // The click may come until 9800, so the one at 9900 acts again after the touch did.
  onPressOut(at(9300));
  onPress(at(9900));
  expect(act).toHaveBeenCalledTimes(4);
  vi.useRealTimers();
});
