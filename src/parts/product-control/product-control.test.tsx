import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { refreshedNodes, refreshNodes } from "@/state/hub/actions";
import { BaseSchedule } from "./base-schedule";
import { calculateWidth } from "./container-size";
import { useHomeRefresh } from "./pull-to-refresh";

afterEach(() => void vi.useRealTimers());

test.each([
  [599, 176],
  [600, 216],
  [767, 216],
  [768, 264],
])("in a window %i wide the control takes %i", (width, size) => {
  expect(calculateWidth(width)).toBe(size);
});

test("tells the next event, and what advancing does", () => {
  const next = { nextStatus: "OFF", nextStartTime: "9:00", nextEndTime: "17:00", nextTarget: "21°" };
  renderInHome(
    <>
      <BaseSchedule {...next} />
      <BaseSchedule {...next} advance />
    </>,
  );
  expect(screen.getByText("Next: Off at 9:00 - 17:00")).toBeTruthy();
  expect(screen.getByText("Advance: 21° at 9:00")).toBeTruthy();
  expect(screen.getAllByLabelText("Next: OFF at 9:00 to 17:00")).toHaveLength(2);
});

function Refresh() {
  const { isRefreshing, onRefresh } = useHomeRefresh();
  return (
    <button type="button" onClick={onRefresh}>
      {isRefreshing ? "refreshing" : "idle"}
    </button>
  );
}

test("a refresh lasts as long as the home is read, and ends by itself when that never begins", () => {
  vi.useFakeTimers();
  const store = renderInHome(<Refresh />);
  const button = screen.getByRole("button");
  const pull = () => act(() => void fireEvent.click(button));

  pull();
  act(() => void store.dispatch(refreshNodes()));
  act(() => void vi.advanceTimersByTime(5_000));
  expect(button.textContent).toBe("refreshing");
  act(() => void store.dispatch(refreshedNodes()));
  expect(button.textContent).toBe("idle");

  pull();
  expect(button.textContent).toBe("refreshing");
  act(() => void vi.advanceTimersByTime(1_000));
  expect(button.textContent).toBe("idle");
});
