/*
 * Checks what the results page says when it is opened with refresh, before any costs are in the
 * store. Each case opens the page, makes sure the text is absent, and then lets the answer arrive.
 */
import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import type { ScheduleCosts } from "@/api/schedule-costs";
import type { HeatingWeek } from "@/nodes/heating/weeks";
import { weekOf } from "@/nodes/weekly";
import { getHeatingScheduleById } from "@/state/heating-control/zone-readers";
import { openTestHome } from "@/state/nodes/test-store";
import * as actions from "@/state/schedule-assist/actions";
import { initialHeatingScheduleCosts } from "@/state/schedule-assist/reducer";
import { ScheduleAssistResults } from "./results";

afterEach(cleanup);

const id = "zone1-heating";

/**
 * Returns the answer as a function instead of giving it, so that a test can look at the waiting
 * page first.
 */
async function open(status: ScheduleCosts["status"], isOfOtherWeek = false) {
  const store = await openTestHome();
  render(
    <Provider store={store}>
      <ScheduleAssistResults id={id} refresh />
    </Provider>,
  );
  return () => {
    const held = getHeatingScheduleById(store.getState(), { id }) as HeatingWeek;
    // A flat week at 25 stands for another schedule. Otherwise the week held by the zone itself is
    // used, so the two match.
    const week = isOfOtherWeek ? weekOf(() => [{ start: 0, value: { target: 25 } }]) : held;
    const scheduleCosts = { ...initialHeatingScheduleCosts, status };
    // Week and costs arrive within one act, so the page is checked with both in place.
    act(() => {
      store.dispatch(actions.calculatedWeekKnown({ week }));
      store.dispatch(
        actions.getHeatingCostScheduleCostStatusSuccess({
          scheduleCosts,
          startingCostPence: 0,
          startingReference: "",
        }),
      );
    });
  };
}

test.each<[status: ScheduleCosts["status"], shown: string, isOfOtherWeek?: boolean]>([
  ["COMPLETED", "We found nothing to improve. Your schedule is in good shape."],
  ["COMPLETED", "These tips are out of date", true],
  // The notification that opens the page may be older than the calculation.
  ["IN_PROGRESS", "Something went wrong..."],
  ["NOT_STARTED", "Something went wrong..."],
])(
  "a page that a notification has opened waits for the costs, and for %s says: %s",
  async (status, shown, isOfOtherWeek) => {
    const answer = await open(status, isOfOtherWeek);
    // Shows that the text comes from the answer and was not there from the start.
    expect(screen.queryByText(shown)).toBeNull();
    answer();
    expect(screen.getByText(shown)).toBeTruthy();
  },
);
