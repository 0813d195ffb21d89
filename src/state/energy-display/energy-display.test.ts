import { beforeEach, expect, it, vi } from "vitest";
import * as record from "@/api/meter-record";
import { connectSession, session } from "@/api/session-access";
import { gasMeter } from "@/nodes/energy/energy-display";
import { reported } from "@/nodes/test-home";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { cadBudgetSagas } from "./budget-workflows";
import type { PeriodType } from "./constants";
import { cadMeasurementsSagas } from "./measurement-workflows";
import {
  getCADData,
  getHasBudgetFailed,
  getIsLoadingData,
  getIsSettingBudget,
  lacksBudget,
} from "./selectors";

const id = "meter";
const HOUR = 3_600_000;
const DAY = Date.UTC(2026, 0, 8);

let store: TestStore;
let answers: ((result: Record<number, number> | Error) => void)[];
beforeEach(async () => {
  answers = [];
  vi.spyOn(record, "fetchMeterRecord").mockImplementation(
    ({ period }) =>
      new Promise((resolve) => {
        answers.push((result) => {
          if (result instanceof Error) return resolve([null, result]);
          const byTime = (scale: number) =>
            Object.fromEntries(
              Object.entries(result).map(([time, value]) => [Number(time) / 1000, value * scale]),
            );
          const found = { id, period, cost_gbpp: byTime(1), energy_wh: byTime(1000) };
          resolve([[found], null, new Response()]);
        });
      }),
  );
  store = await openTestHome();
  const homes = ["home", "other"].map((homeId) => ({ id: homeId, name: homeId }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  void store.runWorkflow(startWatcherLists, [cadMeasurementsSagas, cadBudgetSagas]);
});

const read = <T>(selector: (state: ReturnType<TestStore["getState"]>) => T) => selector(store.getState());
const readData = () => read((state) => getCADData(state, { id }));
const ask = (period: PeriodType, from = DAY) =>
  store.dispatch(actions.getIntervalMeasurements({ id, period, from, to: from + 24 * HOUR - 1 }));
const settled = () => vi.waitFor(() => expect(read(getIsLoadingData)).toBe(false));

it("tells a day's hours beside what they were in the week before", async () => {
  ask("DAY");
  expect(read(getIsLoadingData)).toBe(true);
  answers[0]?.({ [DAY]: 5, [DAY + HOUR]: 7, [DAY - 24 * HOUR]: 2, [DAY - 48 * HOUR]: 4 });
  await settled();
  expect(record.fetchMeterRecord).toHaveBeenCalledWith(
    expect.objectContaining({ from: DAY - 7 * 24 * HOUR }),
  );
  const { day, dayTotal } = readData();
  expect(day?.GBP.map(({ value }) => value)).toEqual([5, 7]);
  expect(day?.normal.KWH).toEqual([{ timestamp: DAY, value: 3 }]);
  expect(dayTotal).toEqual({ GBP: 12, KWH: 12 });
});

it("keeps one answer for each kind of period, also when a later read fails", async () => {
  ask("MONTH");
  // A day that isn't over counts for the sum alone.
  answers[0]?.({ [DAY]: 2, [DAY + 24 * HOUR]: 4, [Math.floor(Date.now() / HOUR) * HOUR]: 1 });
  await settled();
  ask("YEAR");
  answers[1]?.(new Error("500"));
  await settled();
  expect(readData()).toMatchObject({
    month: { from: DAY },
    monthTotal: { GBP: 7 },
    monthAvgPerDay: { GBP: 3 },
  });
  expect(readData().year).toBeUndefined();
});

it("counts the newest of two requests, and lets no answer into another home", async () => {
  ask("WEEK");
  ask("WEEK", DAY + 7 * 24 * HOUR);
  answers[0]?.({ [DAY]: 1 });
  await new Promise((resolve) => setTimeout(resolve));
  expect([read(getIsLoadingData), readData().week]).toEqual([true, undefined]);
  store.dispatch(switchHome({ homeId: "other" }));
  ask("WEEK");
  answers[2]?.({ [DAY]: 1 });
  await settled();
  store.dispatch(switchHome({ homeId: "home" }));
  expect([read(getIsLoadingData), readData().week]).toEqual([false, undefined]);
});

it("tells how a new budget has fared", async () => {
  connectSession({ ...session(), getConfig: () => `${location.origin}/` });
  const isSent = () => vi.waitFor(() => expect(read(getIsSettingBudget)).toBe(false));
  store.dispatch(actions.setGasBudget({ id, cost: 0 }));
  expect(read(getIsSettingBudget)).toBe(true);
  await isSent();
  const request = expect.stringMatching(/^POST .*cad\/budget$/);
  expect(store.platform.answer).toHaveBeenCalledWith(request, { uuid: id, gas: { cost: 0 } });
  expect(read(getHasBudgetFailed)).toBe(false);
  store.platform.answer.mockImplementation(async () => new Response("", { status: 401 }));
  const { length: before } = store.platform.answer.mock.calls;
  store.dispatch(actions.setElectricityBudget({ id, cost: 900 }));
  await isSent();
  expect(read(getHasBudgetFailed)).toBe(true);
  expect(store.platform.answer.mock.calls).toHaveLength(before + 1);

  // An answer that gets lost says nothing.
  store.platform.answer
    .mockImplementation(async () => Response.json({}))
    .mockRejectedValueOnce(new TypeError("Failed to fetch"));
  store.dispatch(actions.setElectricityBudget({ id, cost: 900 }));
  await isSent();
  expect(read(getHasBudgetFailed)).toBe(false);
});

it.each([
  ["without a budget", undefined, true],
  ["whose budget was just asked for", { costAmountGBPTarget: 900, budgetTargetToC: Date.now() }, false],
  ["with a budget", { costAmountGBP: 900, elementValidity: "VALID" }, false],
  ["whose budget was given up", { costAmountGBP: 0, elementValidity: "VALID" }, false],
])("tells whether a meter %s lacks one", async (_, budget, isLacking) => {
  const featureAttributes = reported({ "smart_meter_v1.yearlyBudget": budget });
  store = await openTestHome([{ id, nodeType: gasMeter.NODE_TYPE, featureAttributes }]);
  expect(read((state) => lacksBudget(state, "GAS"))).toBe(isLacking);
  expect(read((state) => lacksBudget(state, "ELECTRICITY"))).toBe(false);
});
