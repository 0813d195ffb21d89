import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/energy-tariffs";
import { ConnectionLostError } from "@/api/request";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { getTariffBody } from "./tariff-body";
import { energyTariffsSagas } from "./workflows";

const answer = <T>(data: T): [T, null, Response] => [data, null, new Response()];
const gas = (supplier: string, rate: number): service.Tariff => ({
  energyType: "GAS",
  supplier,
  standingCharge: 30,
  standingChargeRate: "DAY",
  unitRates: [{ name: "Single rate", rate }],
});

let store: TestStore;
let tariffs: service.Tariff[];
beforeEach(async () => {
  tariffs = [];
  vi.spyOn(service, "getTariffs").mockImplementation(async () => answer({ tariffs }));
  vi.spyOn(service, "getTariffsPermision").mockResolvedValue([null, new Error("500")]);
  vi.spyOn(service, "putTariff").mockResolvedValue(answer(new Response()));
  store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [energyTariffsSagas]);
});

async function readTariffs(read: service.Tariff[]) {
  tariffs = read;
  store.dispatch(actions.getTariffs());
  await vi.waitFor(() => expect(selectors.getAreTariffsRead(store.getState())).toBe(true));
}
const update = (change: object) =>
  new Promise<void>((resolve, reject) => {
    store.dispatch(actions.updateGasTariff({ ...change, resolve, reject }));
  });
const sent = () => vi.mocked(service.putTariff).mock.lastCall?.[0];

it("changes the gas tariff that shows, which needn't be the first", async () => {
  const shown = gas("Kelvane Energy", 8);
  await readTariffs([gas("other", 7), shown]);
  expect(selectors.getAllowedTariffEdit(store.getState())).toBe(true);
  await update({ rate: "9.5" });
  expect(sent()).toEqual({
    homeId: "home",
    tariff: { ...shown, unitRates: [{ name: "Single rate", rate: 9.5 }] },
  });
  await update({ standingChargeRate: "NONE", standingCharge: 12 });
  expect(sent()?.tariff).toEqual({ ...shown, standingChargeRate: "NONE" });
});

it("shows a new price without reading it again, beside a tariff that somebody has typed", async () => {
  await readTariffs([gas("other", 7), gas("Kelvane Energy", 8)]);
  vi.mocked(service.putTariff).mockImplementation(async () => {
    vi.mocked(service.getTariffs).mockReturnValue(new Promise(() => undefined));
    return answer(new Response());
  });
  await update({ rate: 9 });
  const rates = selectors.getTariffs(store.getState()).map(({ unitRates }) => unitRates?.[0]?.rate);
  expect(rates).toEqual([7, 9]);
});

it("ends with a reason, and without a load that lasts, when there is nothing to change", async () => {
  await expect(update({ rate: 9 })).rejects.toThrow("The home has no gas tariff");
  expect(selectors.getIsLoading(store.getState())).toBe(false);
  expect(service.putTariff).not.toHaveBeenCalled();
});

it("answers everybody who has stored a tariff, also where one follows the other at once", async () => {
  const put = (rate: number) =>
    new Promise<void>((resolve, reject) => {
      store.dispatch(actions.putGasTariff({ rate, standingCharge: 20, resolve, reject }));
    });
  await Promise.all([put(7), put(8)]);
  expect(sent()?.tariff).toMatchObject({
    supplier: "other",
    standingChargeRate: "DAY",
    unitRates: [{ rate: 8, start: 0, duration: 1440 }],
  });
});

/** The service tells prices as numbers, and what the app hasn't asked for. */
async function keep({ tariff }: Parameters<typeof service.putTariff>[0]) {
  const unitRates = tariff.unitRates?.map((price) => ({ ...price, rate: Number(price.rate) }));
  tariffs = [{ ...tariff, standingCharge: 0, unitRates }];
  return answer(new Response());
}

it("knows a tariff that was stored though no answer has come, however its prices were typed", async () => {
  const lose = async () => [null, new ConnectionLostError()] as [null, Error];
  vi.mocked(service.putTariff).mockImplementation((request) => keep(request).then(lose));
  const entry = { tariffType: "SINGLE", supplier: "A", peakOrSinglePrice: "09.50" };
  await new Promise<void>((resolve, reject) => {
    store.dispatch(actions.putElectricityTariff({ ...entry, resolve, reject }));
  });
  expect(service.putTariff).toHaveBeenCalledTimes(1);
  expect(sent()?.tariff.unitRates?.[0]?.rate).toBe("09.50");
});

it("stores a tariff also if it only leaves out what the old one has, or holds on fewer days", async () => {
  vi.mocked(service.putTariff).mockImplementation(keep);
  const put = (entry: object) =>
    new Promise<void>((resolve, reject) => {
      const common = { supplier: "A", peakOrSinglePrice: "30", offPeakPrice: "10" };
      store.dispatch(
        actions.putElectricityTariff({ tariffType: "MULTI", ...common, ...entry, resolve, reject }),
      );
    });
  const at = (daysOfTheWeek: string[]) => [{ daysOfTheWeek, start: 0, duration: 420 }];
  await put({ offPeakPeriods: at(service.FULLWEEK), contractExpiry: "2027-01-31" });
  await put({ offPeakPeriods: at(service.FULLWEEK) });
  expect(tariffs[0]?.contractExpiry).toBeUndefined();
  await put({ offPeakPeriods: at(service.WEEKENDS) });
  expect(tariffs[0]?.unitRates?.[0]?.daysOfTheWeek).toEqual(service.WEEKENDS);
});

it("changes a typed gas tariff as it is once the one before was stored", async () => {
  vi.mocked(service.putTariff).mockImplementation(async ({ tariff }) => {
    tariffs = [tariff];
    return answer(new Response());
  });
  await readTariffs([gas("other", 7)]);
  const stored = new Promise<void>((resolve, reject) => {
    store.dispatch(actions.putGasTariff({ rate: 9, standingCharge: 20, resolve, reject }));
  });
  await Promise.all([stored, update({ standingCharge: 12 })]);
  expect(tariffs).toMatchObject([{ standingCharge: 12, unitRates: [{ rate: 9 }] }]);
});

it("covers the whole day with the rates of an off-peak time", () => {
  const daysOfTheWeek = service.FULLWEEK;
  const entry = { supplier: "A", peakOrSinglePrice: "30.1", offPeakPrice: "09.5" };
  const offPeakPeriods = [{ daysOfTheWeek, start: 1410, duration: 420 }];
  expect(getTariffBody({ ...entry, tariffType: "MULTI", offPeakPeriods }).unitRates).toEqual([
    { rate: "09.5", unit: "kWh", start: 1410, duration: 420, daysOfTheWeek, name: "OFF_PEAK" },
    { rate: "30.1", unit: "kWh", start: 390, duration: 1020, daysOfTheWeek, name: "PEAK" },
  ]);
  const dynamic = getTariffBody({ ...entry, tariffType: "AGILE" });
  expect(dynamic.unitRates).toBeUndefined();
  expect(dynamic.standingChargeRate).toBe("STANDINGCHARGERATE_UNSPECIFIED");
});
