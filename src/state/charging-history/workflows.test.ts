import { Settings } from "luxon";
import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/ev-charger";
import { APIError } from "@/api/request";
import { moveClock, resetClock } from "@/phone/clock";
import { getToasts } from "@/state/alerts/selectors";
import { dateTimeInterval } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { chargingHistorySagas } from "./workflows";

const id = "car-charger";
const answer = <T>(data: T): [T, null, Response] => [data, null, new Response()];
const refused: [null, Error] = [null, new APIError({ code: 400 }, "Refused")];
const NOW = Date.parse("2024-03-10T12:00Z");
const charge = (transactionId: string | number, startTime: number) => ({
  transactionId,
  startTime,
  rates: [{ type: "SINGLE", kwhEnergy: 8, cost: 0 }],
});

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road").filter((node) => node.id === id));
  void store.runWorkflow(startWatcherLists, [chargingHistorySagas]);
  moveClock(NOW, 0);
  store.dispatch(dateTimeInterval(NOW));
  return resetClock;
});

const read = (...transactionDataList: service.ChargingTransaction[]) =>
  vi.spyOn(service, "getChargingHistory").mockResolvedValue(answer({ transactionDataList }));
const ask = async () => {
  store.dispatch(actions.getChargingHistory({ id }));
  await vi.waitFor(() => expect(selectors.getIsLoading(store.getState())).toBe(false));
};

it("keeps the last history when the next one can't be read", async () => {
  read(charge(1, NOW - 3_600_000));
  await ask();
  vi.spyOn(service, "getChargingHistory").mockResolvedValue(refused);
  await ask();
  expect(selectors.getHasError(store.getState())).toBe(true);
  const one = { chargerNodeId: id, transactionId: 1 };
  expect(selectors.getTransaction(store.getState(), one)).toBeDefined();
  expect(selectors.getTransaction(store.getState(), { ...one, transactionId: "1" })).toBeUndefined();
  read();
  await ask();
  expect(selectors.getHasError(store.getState())).toBe(false);
});

it("forgets today's total with the day, and shows charges that came later", async () => {
  const newest = () => selectors.getMonthSummaryData(store.getState(), { id })[0]?.mergedItems.at(-1);
  expect(newest()).toBeUndefined();
  read(charge("a", NOW - 3_600_000));
  await ask();
  expect(selectors.getTotalChargeToday(store.getState(), { id })).toBe("8.00");
  expect(newest()).toMatchObject({ label: "Today", kWh: 8 });

  // Where the phone is, the next day has begun.
  Settings.defaultZone = "Asia/Tokyo";
  store.dispatch(dateTimeInterval(NOW + 5 * 3_600_000));
  const abroad = selectors.getTotalChargeToday(store.getState(), { id });
  Settings.defaultZone = "system";
  expect(abroad).toBe("8.00");

  moveClock(NOW + 7_200_000, 0);
  read(charge("a", NOW - 3_600_000), charge("b", NOW + 3_600_000));
  await ask();
  expect(newest()?.kWh).toBe(16);
  store.dispatch(dateTimeInterval(NOW + 86_400_000));
  expect(newest()).toMatchObject({ label: "Today", kWh: 0 });
  expect(selectors.getTotalChargeToday(store.getState(), { id })).toBe("0.00");
  expect(selectors.getAverageCharge(store.getState(), { id })).toBe("16.00");
});

it("reads the history anew once a charge has another car, and tells of a refusal once", async () => {
  const history = read();
  const save = vi.spyOn(service, "putTransactionsDetail").mockResolvedValue(refused);
  const change = { chargerId: id, mergedTransactionIds: ["a"], transactionType: "HOME" };
  const choose = async (vehicleId: string) => {
    store.dispatch(actions.putTransactionDetail({ ...change, vehicleId, vehicleType: "PRIVATE" }));
    await vi.waitFor(() => expect(selectors.getIsLoadingDetail(store.getState())).toBe(false));
  };
  await choose("one");
  expect(getToasts(store.getState())).toHaveLength(1);
  save.mockResolvedValue(answer({}));
  history.mockClear();
  await choose("other");
  // Before the change and after it.
  expect(history).toHaveBeenCalledTimes(2);
});
