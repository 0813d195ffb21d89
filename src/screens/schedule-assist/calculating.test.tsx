/*
 * Runs the calculating page against a test store with fake timers, and plays the server by
 * dispatching the answers itself. Requests are counted at the dispatch that the page gets from its
 * Provider. Where the page goes is read from the spies on corvelNavigate.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ConnectionLostError } from "@/api/request";
import type { ScheduleCosts } from "@/api/schedule-costs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appState } from "@/phone/app-state";
import { createTestStore } from "@/state/nodes/test-store";
import * as actions from "@/state/schedule-assist/actions";
import { initialHeatingScheduleCosts } from "@/state/schedule-assist/reducer";
import { ScheduleAssistCalculating } from "./calculating";

let store: ReturnType<typeof createTestStore>;
const requests = vi.fn();
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));
/**
 * Goes straight to the store, past the counting dispatch, so an answer is never taken for a
 * request.
 */
const answer = (status: ScheduleCosts["status"]) =>
  act(() =>
    store.dispatch(
      actions.getHeatingCostScheduleCostStatusSuccess({
        scheduleCosts: { ...initialHeatingScheduleCosts, status },
        startingCostPence: 0,
        startingReference: "",
      }),
    ),
  );

beforeEach(() => {
  vi.useFakeTimers();
  // The spy can outlive a test, and its calls with it. They are cleared here because a later test
  // compares the whole list of pushes.
  vi.spyOn(corvelNavigate, "push").mockReset().mockResolvedValue();
  vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  store = createTestStore();
  const { dispatch } = store;
  requests.mockReset();
  // Counts the status requests and hands every action on unchanged, so the reducers still see
  // them.
  const counted = ((action: { type: string }) => {
    if (actions.getHeatingCostScheduleCostStatus.match(action)) requests();
    return dispatch(action);
  }) as typeof dispatch;
  render(
    <Provider store={{ ...store, dispatch: counted }}>
      <ScheduleAssistCalculating id="zone" />
    </Provider>,
  );
});
// The page is unmounted first, while the fake timers still hold its interval and before the app
// state changes under it.
afterEach(() => {
  cleanup();
  appState.set("active");
  vi.useRealTimers();
});

// Asked on opening, at 2 s and at 4 s: three requests. The 20 s in the background add none, and no
// waiting time either. Back in front a new interval starts, whose ticks bring the time from 4 to 8
// s within five seconds and to 10 s in the sixth.
test("it asks every two seconds while the app is in front, and offers another way after ten", () => {
  pass(4);
  expect(requests).toHaveBeenCalledTimes(3);
  act(() => appState.set("background"));
  pass(20);
  expect(requests).toHaveBeenCalledTimes(3);
  act(() => appState.set("active"));
  pass(5);
  expect(screen.queryByText("Check later")).toBeNull();
  pass(1);
  fireEvent.click(screen.getByText("Check later"));
  expect(corvelNavigate.popToRoot).toHaveBeenCalled();
});

// The one request is that of the opening: COMPLETED stops the interval before its first tick. The
// error that follows must not lead to a second push.
test("it goes on to the results once, and asks no more", () => {
  answer("IN_PROGRESS");
  expect(corvelNavigate.push).not.toHaveBeenCalled();
  answer("COMPLETED");
  // The results page reads the costs again.
  act(() => store.dispatch(actions.getHeatingCostScheduleCostStatusError(new Error("500"))));
  pass(10);
  const results = [screenIds.heatingScheduleAssistResults, { id: "zone", refresh: true }];
  expect(vi.mocked(corvelNavigate.push).mock.calls).toEqual([results]);
  expect(requests).toHaveBeenCalledTimes(1);
});

test("it goes on while no answer comes", () => {
  act(() => store.dispatch(actions.getHeatingCostScheduleCostStatusError(new ConnectionLostError())));
  pass(2);
  expect(corvelNavigate.push).not.toHaveBeenCalled();
  expect(requests).toHaveBeenCalledTimes(2);
});

test.each([
  [
    "the status can't be had",
    () => store.dispatch(actions.getHeatingCostScheduleCostStatusError(new Error("500"))),
  ],
  ["the costs can't be calculated", () => answer("COULD_NOT_CALCULATE_COST")],
])("it gives up when %s", (_, fail) => {
  // The void keeps what the case returns away from act, which would treat a promise-like result as
  // asynchronous work.
  act(() => void fail());
  expect(corvelNavigate.push).toHaveBeenCalledWith(screenIds.heatingScheduleAssistError, expect.anything());
});
