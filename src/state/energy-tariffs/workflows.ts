import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/energy-tariffs";
import { answerOf, changeHeld, dataOf, type Place } from "@/api/held";
import { devConsole, TAGS } from "@/log/dev-console";
import { watchHomeWrites } from "@/state/home-writes";
import { getAPIHomeId, getCurrentHomeId } from "@/state/homes/selectors";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { findShownGasTariff, getShownGasTariff } from "./selectors";
import { CURRENCY, createDefaultUnitRate, GAS_TARIFF_SUPPLIER, getTariffBody } from "./tariff-body";

const { RATES } = service;

export function* getEnergySuppliersSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [answer, error] = yield* call(service.getEnergySuppliers, { homeId });
  yield* put(error ? actions.getSuppliersError(homeId) : actions.getSuppliersResponse(answer, homeId));
}

export function* getTariffsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const apiHomeId = yield* select(getAPIHomeId);
  const [answer, error] = yield* call(service.getTariffs, { homeId });
  const [permission, permissionError] = yield* call(service.getTariffsPermision, apiHomeId);
  if (error) {
    yield* put(actions.getTariffsError(homeId));
    return;
  }
  devConsole.log(TAGS.EV_CHARGER, `getTariffsSaga ${JSON.stringify(answer)}`);
  yield* put(actions.getTariffsResponse(answer.tariffs, homeId));
  if (permission) yield* put(actions.getTariffsPermision(permission, homeId));
  else devConsole.error(TAGS.EV_CHARGER, "getTariffsPermision", permissionError);
}

export function* putElectricityTariffSaga(
  { payload }: ReturnType<typeof actions.putElectricityTariff>,
  homeId: string,
) {
  const { resolve, reject, ...entry } = payload;
  const tariff = getTariffBody(entry);
  const [answer, error] = yield* call(service.putTariff, { homeId, tariff });
  devConsole.log(TAGS.EV_CHARGER, "putElectricityTariffSaga response", answer?.status);
  if (error) {
    yield* put(actions.putTariffError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.putTariffSuccess(tariff, homeId));
  resolve();
}

export function* putGasTariffSaga({ payload }: ReturnType<typeof actions.putGasTariff>, homeId: string) {
  const { rate, standingCharge, standingChargeRate = RATES.DAY, resolve, reject } = payload;
  const tariff = {
    energyType: service.ENERGY_TYPES.GAS,
    tariffType: service.TARIFFS.SINGLE,
    supplier: GAS_TARIFF_SUPPLIER.OTHER,
    currency: CURRENCY,
    standingCharge,
    standingChargeRate,
    unitRates: [createDefaultUnitRate(rate)],
  };
  const [, error] = yield* call(service.putTariff, { homeId, tariff });
  if (error) {
    yield* put(actions.putTariffError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.putGasTariffResponse(homeId));
  resolve();
}

type GasTariffChange = Omit<ReturnType<typeof actions.updateGasTariff>["payload"], "resolve" | "reject">;

function changeGasTariff(
  tariff: service.Tariff,
  { rate, standingCharge, standingChargeRate }: GasTariffChange,
): service.Tariff {
  const changed = { ...tariff };
  if (standingChargeRate === RATES.NONE) {
    changed.standingChargeRate = RATES.NONE;
  } else if (Number(standingCharge)) {
    Object.assign(changed, { standingCharge: Number(standingCharge), standingChargeRate: RATES.DAY });
  }
  if (Number(rate)) {
    const [first, ...others] = tariff.unitRates ?? [];
    const price = Number(rate);
    changed.unitRates = first ? [{ ...first, rate: price }, ...others] : [createDefaultUnitRate(price)];
  }
  return changed;
}

/** The one that the user sees. */
const gasTariffOf = (homeId: string, known?: service.Tariff): Place<service.Tariff> => ({
  name: `gas tariff ${homeId}`,
  known,
  read: () =>
    answerOf(async () => {
      const tariff = findShownGasTariff((await dataOf(service.getTariffs({ homeId }))).tariffs);
      if (!tariff) throw new Error("The home has no gas tariff");
      return tariff;
    }),
  write: (tariff) => service.putTariff({ homeId, tariff }),
});

export function* updateGasTariffSaga(
  { payload }: ReturnType<typeof actions.updateGasTariff>,
  homeId: string,
) {
  const { resolve, reject, ...change } = payload;
  const isStillHere = homeId === (yield* select(getCurrentHomeId));
  const known = isStillHere ? yield* select(getShownGasTariff) : undefined;
  const [, error] = yield* call(() =>
    changeHeld(gasTariffOf(homeId, known), (tariff) => changeGasTariff(tariff, change)),
  );
  yield* put(error ? actions.putTariffError(homeId) : actions.putGasTariffResponse(homeId));
  yield* put(actions.getTariffs());
  if (error) reject(error);
  else resolve();
}

export function* putConsumptionSaga(
  { payload: { annual, resolve, reject } }: ReturnType<typeof actions.putConsumption>,
  homeId: string,
) {
  const [, error] = yield* call(service.putConsumption, { homeId, annual });
  if (error) {
    yield* put(actions.putConsumptionError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.putConsumptionSuccess(homeId));
  resolve();
}

export function* getGasAnnualConsumptionSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [consumption, error] = yield* call(service.getAnnualConsumption, { homeId });
  yield* put(
    error
      ? actions.getGasAnnualConsumptionError(homeId)
      : actions.getGasAnnualConsumptionResponse(consumption, homeId),
  );
}

/** Somebody waits for each write, so none of them is given up for a later one. */
export const energyTariffsSagas = [
  watchLatest(actions.getSuppliers, getEnergySuppliersSaga),
  watchLatest(actions.getTariffs, getTariffsSaga),
  watchHomeWrites(actions.putElectricityTariff, putElectricityTariffSaga),
  watchHomeWrites(actions.putGasTariff, putGasTariffSaga),
  watchHomeWrites(actions.updateGasTariff, updateGasTariffSaga),
  watchHomeWrites(actions.putConsumption, putConsumptionSaga),
  watchLatest(actions.getGasAnnualConsumption, getGasAnnualConsumptionSaga),
];
