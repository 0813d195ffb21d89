import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import type { ScheduleCosts } from "@/api/schedule-costs";
import { createTestStore } from "@/state/nodes/test-store";
import * as actions from "@/state/schedule-assist/actions";
import { initialHeatingScheduleCosts } from "@/state/schedule-assist/reducer";
import { ScheduleAssistResults } from "./results";

afterEach(cleanup);

test.each<[status: ScheduleCosts["status"], shown: string]>([
  ["COMPLETED", "We found nothing to improve. Your schedule is in good shape."],
  // The notification that opens the page may be older than the calculation.
  ["IN_PROGRESS", "Something went wrong..."],
  ["NOT_STARTED", "Something went wrong..."],
])("a page that a notification has opened waits for the costs, and for %s says: %s", (status, shown) => {
  const store = createTestStore();
  render(
    <Provider store={store}>
      <ScheduleAssistResults id="zone" refresh />
    </Provider>,
  );
  expect(screen.queryByText(shown)).toBeNull();
  const scheduleCosts = { ...initialHeatingScheduleCosts, status };
  const answer = { scheduleCosts, startingCostPence: 0, startingReference: "" };
  act(() => store.dispatch(actions.getHeatingCostScheduleCostStatusSuccess(answer)));
  expect(screen.getByText(shown)).toBeTruthy();
});
