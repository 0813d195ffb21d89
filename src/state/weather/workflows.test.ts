import { DateTime } from "luxon";
import { expect, it, vi } from "vitest";
import * as service from "@/api/weather";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import weatherHomeSagas from "./home-watcher";
import { getFetchingWeather, getMinMaxHistoryWeatherByMonths } from "./selectors";
import { weatherSagas } from "./workflows";

it("adds up the months of a place, and forgets them when the user has moved", async () => {
  const store = await openTestHome();
  const moveTo = (postcode: string) =>
    store.dispatch(receiveNodesSuccess({ userData: { user: { id: "user", postcode } } }));
  moveTo("N1 1AA");
  void store.runWorkflow(startWatcherLists, [weatherSagas, weatherHomeSagas]);
  const monthOf = (time: number) => DateTime.fromMillis(time, { zone: "Europe/London" }).startOf("month");
  const fetched = vi
    .spyOn(service, "fetchHistoryWeather")
    .mockImplementation(async ({ from, to }) => [
      { from, to, temperatures: { [monthOf(from).toSeconds()]: { avg: monthOf(from).month } } },
      null,
      new Response(),
    ]);
  const ask = (month: string) => {
    const from = DateTime.fromISO(month, { zone: "Europe/London" }).toMillis();
    store.dispatch(actions.fetchHistoryWeather({ from, to: from, timeUnit: "Month" }));
  };
  const months = () => getMinMaxHistoryWeatherByMonths(store.getState());
  ask("2025-06");
  ask("2025-07");
  await vi.waitFor(() => expect(months()).toEqual({ "2025-06": { avg: 6 }, "2025-07": { avg: 7 } }));

  ask("2025-08");
  moveTo("EH1 1AA");
  expect(months()).toEqual({});
  await vi.waitFor(() => expect(getFetchingWeather(store.getState())).toBe(false));
  // What was on its way is of the place before.
  expect(months()).toEqual({});
  expect(fetched.mock.calls[0]?.[0].postcode).toBe("N1 1AA");
});
