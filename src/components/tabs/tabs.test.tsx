/*
 * Checks the tab pages through `TabContainer`, with both ways to change the page: a press on a tab
 * and a new `currentTab` from the owner. The visible page changes at once, but `onTabChangeEnd`
 * waits for a timer, so the clock is faked.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Tab } from "./lockable-tabs";
import { TabContainer } from "./tab-container";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Longer than the 200 ms that a page takes to come.
 */
const arrive = () => act(() => vi.advanceTimersByTime(300));
const titles = ["Control", "Schedule", "Actions"];
const onTabChangeEnd = vi.fn();
const tabs = (currentTab?: number, hideTabs = false) => (
  <TabContainer
    tabTitles={titles}
    currentTab={currentTab}
    hideTabs={hideTabs}
    onTabChangeEnd={onTabChangeEnd}
    scrollLock
  >
    {titles.map((title) => (
      <Tab key={title} testID={title} />
    ))}
  </TabContainer>
);
/** The page that can be focused and read. */
const page = () => titles.filter((title) => !screen.getByTestId(title).closest("[inert]"));

test("a press on a tab and its owner bring another page, and each is told once it has come", () => {
  const { rerender } = render(tabs());
  expect(page()).toEqual(["Control"]);
  fireEvent.click(screen.getByRole("tab", { name: "Schedule tab. 2 of 3" }));
  expect(onTabChangeEnd).not.toHaveBeenCalled();
  arrive();
  expect(page()).toEqual(["Schedule"]);
  expect(screen.getByRole("tab", { selected: true, name: "Schedule tab. 2 of 3. active" })).toBeTruthy();

  rerender(tabs(2));
  arrive();
  fireEvent.click(screen.getByRole("tab", { name: /Control/ }));
  arrive();
  // The owner asks for the same page once more.
  rerender(tabs(undefined, true));
  // The step over `undefined` is needed: `currentTab` was 2 before, and an effect that depends on
  // it wouldn't run for the same number again.
  rerender(tabs(2, true));
  arrive();
  expect(screen.queryByRole("tab")).toBeNull();
  expect(page()).toEqual(["Actions"]);
  // In order: the press on Schedule, the owner's 2, the press on Control, and the owner's second
  // 2.
  expect(onTabChangeEnd.mock.calls).toEqual([[1], [2], [0], [2]]);
});
