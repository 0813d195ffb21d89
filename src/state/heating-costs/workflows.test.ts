import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/heating-costs";
import { APIError, ConnectionLostError } from "@/api/request";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { heatingCostMessages } from "./messages";
import * as selectors from "./selectors";
import { heatingCostSagas } from "./workflows";

const answer = <T>(data: T): [T, null, Response] => [data, null, new Response()];
const failure = (): [null, Error] => [null, new APIError({ code: 400 }, "Error")];
const until = DateTime.fromISO("2026-03-01", { zone: "Europe/London" });
const ask = () => store.dispatch(actions.getHeatingCosts({ until, months: 36 }));
const read = <T>(selector: (state: ReturnType<TestStore["getState"]>) => T) => selector(store.getState());

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
  store.dispatch(
    receiveNodesSuccess({
      homes: {
        homes: [
          { id: "home", name: "Home" },
          { id: "other", name: "Other" },
        ],
      },
    }),
  );
  void store.runWorkflow(startWatcherLists, [heatingCostSagas]);
});
afterEach(() => void vi.useRealTimers());

const MONTH = { budgetPence: 5000, actual: { spendPence: 1200 } };

it("asks again while the service has no figures yet, but not for ever, and not for a home that was left", async () => {
  vi.useFakeTimers();
  const fetched = vi
    .spyOn(service, "fetchHeatingCostUsage")
    .mockResolvedValue(answer({ usage: {}, forecasts: {} }));
  ask();
  await vi.advanceTimersByTimeAsync(10 * 60_000);
  expect(fetched).toHaveBeenCalledTimes(6);
  expect(fetched).toHaveBeenLastCalledWith({ homeId: "home", from: "2023-03", to: "2026-03" });
  expect(read(selectors.getHasHeatingCosts)).toBe(false);

  ask();
  await vi.advanceTimersByTimeAsync(40_000);
  store.dispatch(switchHome({ homeId: "other" }));
  await vi.advanceTimersByTimeAsync(10 * 60_000);
  expect(fetched).toHaveBeenCalledTimes(8);
});

it("keeps the last figures after a failure, with its reason, and those of each home apart", async () => {
  const fetched = vi.spyOn(service, "fetchHeatingCostUsage");
  fetched.mockResolvedValue(answer({ usage: { "2025-01": MONTH }, forecasts: {} }));
  ask();
  await vi.waitFor(() => expect(read(selectors.getHeatingCostsMonths)).toHaveLength(37));
  fetched.mockResolvedValue(
    answer({ usage: { "2025-01": {} }, failures: { TRAINING: { reason: "LACK_OF_HEATING_HISTORY" } } }),
  );
  ask();
  await vi.waitFor(() => expect(read(selectors.getCanShowGeneratingForecastBanner)).toBe(true));
  expect(read(selectors.getHeatingCostsMonths)[22]).toEqual({
    timestamp: DateTime.fromISO("2025-01-01", { zone: "Europe/London" }).toMillis(),
    value: MONTH,
  });

  let arrive: (result: ReturnType<typeof failure>) => void = () => undefined;
  fetched.mockReturnValue(new Promise((resolve) => (arrive = resolve)) as never);
  ask();
  store.dispatch(switchHome({ homeId: "other" }));
  arrive(failure());
  await Promise.resolve();
  expect(read(selectors.getHeatingCostsMonths)).toEqual([]);
  expect(read(selectors.getHeatingCostsFailure)).toBeUndefined();
});

it("lays changed months over the held ones, and sends a write to the home that it was asked for in", async () => {
  vi.spyOn(service, "fetchHeatingCostUsage").mockResolvedValue(answer({ usage: { "2025-01": MONTH } }));
  ask();
  await vi.waitFor(() => expect(read(selectors.getHasHeatingCosts)).toBe(true));
  const ends: (() => void)[] = [];
  const written = vi.spyOn(service, "fetchUpdateBudget").mockImplementation(
    ({ value }) =>
      new Promise((resolve) => {
        const usage = { "2025-01": { ...MONTH, budgetPence: value * 100 } };
        ends.push(() => resolve(answer({ usage })));
      }),
  );
  for (const value of [60, 70]) store.dispatch(actions.updateBudget({ value, month: "2025-01" }));
  store.dispatch(switchHome({ homeId: "other" }));
  await vi.waitFor(() => expect(ends).toHaveLength(1));
  ends[0]?.();
  await vi.waitFor(() => expect(read(getToasts)).toHaveLength(2));
  expect(written.mock.calls.map(([{ homeId, value }]) => [homeId, value])).toEqual([["home", 70]]);
  store.dispatch(switchHome({ homeId: "home" }));
  await vi.waitFor(() => expect(read(selectors.getHeatingCostsMonths)[22]?.value?.budgetPence).toBe(7000));
});

it("shows a new budget at once, and the stored one again when it was refused, which is told", async () => {
  vi.spyOn(service, "fetchHeatingCostUsage").mockResolvedValue(answer({ usage: { "2025-01": MONTH } }));
  ask();
  await vi.waitFor(() => expect(read(selectors.getHasHeatingCosts)).toBe(true));
  const getBudget = () => read(selectors.getHeatingCostsMonths)[22]?.value?.budgetPence;
  vi.spyOn(service, "fetchUpdateBudget").mockResolvedValue(failure());
  store.dispatch(actions.updateBudget({ value: 60, month: "2025-01" }));
  expect(getBudget()).toBe(6000);
  await vi.waitFor(() => expect(getBudget()).toBe(5000));
  expect(read(getAlertItems).map(({ text }) => text)).toEqual([generic.SAVE_FAILED]);
});

it("takes no old budget from an answer that was under way while the user changed it", async () => {
  const fetched = vi.spyOn(service, "fetchHeatingCostUsage");
  fetched.mockResolvedValue(answer({ usage: { "2025-01": MONTH } }));
  ask();
  await vi.waitFor(() => expect(read(selectors.getHasHeatingCosts)).toBe(true));
  let arrive = () => {};
  fetched.mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = () => resolve(answer({ usage: { "2025-01": MONTH } }));
    }),
  );
  ask();
  vi.spyOn(service, "fetchUpdateBudget").mockImplementation(async ({ value }) => {
    const usage = { "2025-01": { ...MONTH, budgetPence: value * 100 } };
    fetched.mockResolvedValue(answer({ usage }));
    return answer({ usage });
  });
  store.dispatch(actions.updateBudget({ value: 60, month: "2025-01" }));
  await vi.waitFor(() => expect(read(getToasts)).toHaveLength(1));
  arrive();
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledTimes(4));
  await Promise.resolve();
  expect(read(selectors.getHeatingCostsMonths)[22]?.value?.budgetPence).toBe(6000);
});

it("sends a savings target again when no answer has come", async () => {
  const sent = vi.spyOn(service, "fetchUpdateSavingsTarget");
  sent.mockResolvedValue(answer({ savingPercentage: 15 }));
  sent.mockResolvedValueOnce([null, new ConnectionLostError()]);
  store.dispatch(actions.updateSavingsTarget({ target: 15, fromMonth: "2025-01", toMonth: "2025-12" }));
  await vi.waitFor(() => expect(read(selectors.getSavingsTarget)).toBe(15));
  expect(read(getToasts)).toHaveLength(1);
});

it("changes only the news that were touched, and keeps what another phone has chosen meanwhile", async () => {
  const news = (...wanted: string[]) =>
    Object.fromEntries(
      ["STATUS_CHANGE", "END_OF_MONTH_UPDATE", "WEEKLY_UPDATE"].map((name) => [
        name,
        [wanted.includes(name) ? "PUSH" : "NONE"],
      ]),
    );
  let stored = { enabled: true, preferences: news("STATUS_CHANGE", "WEEKLY_UPDATE") };
  const fetch = vi.spyOn(service, "fetchHeatingCostNotificationPreferences").mockResolvedValue(failure());
  store.dispatch(actions.getHeatingCostNotificationPreferences());
  await vi.waitFor(() => expect(read(selectors.getHaveHeatingCostNotificationPreferencesFailed)).toBe(true));
  // The page says so by itself, and tries again.
  expect(read(getAlertItems)).toEqual([]);
  fetch.mockImplementation(async () => answer(stored));
  const sent = vi.spyOn(service, "setHeatingCostNotificationPreferences");
  store.dispatch(actions.getHeatingCostNotificationPreferences());
  const chosen = () => read(selectors.getHeatingCostNotificationPreferences)?.preferences;
  await vi.waitFor(() => expect(chosen()).toBeDefined());

  stored = { enabled: true, preferences: news("WEEKLY_UPDATE") };
  sent.mockImplementation(async ({ preferences }) => {
    stored = preferences;
    return [null, new ConnectionLostError()];
  });
  store.dispatch(actions.setHeatingCostNotificationPreferences({ preferences: { weekly: false } }));
  store.dispatch(actions.setHeatingCostNotificationPreferences({ preferences: { endOfMonth: true } }));
  await vi.waitFor(() => expect(stored.preferences).toEqual(news("END_OF_MONTH_UPDATE")));
  await vi.waitFor(() => expect(chosen()?.statusChange).toBe(false));

  sent.mockResolvedValue(failure());
  store.dispatch(actions.setHeatingCostNotificationPreferences({ enabled: false }));
  const told = () => read(getAlertItems).map(({ text }) => text);
  await vi.waitFor(() => expect(told()).toEqual([heatingCostMessages.setNotificationPreferencesError]));
  expect(read(selectors.getHeatingCostNotificationPreferences)?.enabled).toBe(true);
});
