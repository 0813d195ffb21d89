import isEqual from "lodash/isEqual";
import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/energy-tariffs";
import { answerOf, changeHeld, dataOf, type Place, readHeld } from "@/api/held";
import { devConsole, TAGS } from "@/log/dev-console";
import { getAPIHomeId, getCurrentHomeId } from "@/state/homes/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { placeOfConsumption, placeOfShownGas, placeOfTariff, TYPED_GAS } from "./places";
import {
  findElectricTariff,
  findShownGasTariff,
  findTypedGasTariff,
  getAnnualGasConsumption,
  getElectricTariff,
  getNonQvGasTariff,
  getShownGasTariff,
} from "./selectors";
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
  const [answer, error] = yield* call(() => readHeld({ read: () => service.getTariffs({ homeId }) }));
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

type Find = (tariffs: readonly service.Tariff[]) => service.Tariff | undefined;

/** A tariff that may still be missing. */
const tariffOf = (
  homeId: string,
  kind: string,
  find: Find,
  known?: service.Tariff,
): Place<service.Tariff | null> => ({
  name: placeOfTariff(homeId, kind),
  known: known ?? null,
  read: () => answerOf(async () => find((await dataOf(service.getTariffs({ homeId }))).tariffs) ?? null),
  write: (tariff) => service.putTariff({ homeId, tariff: tariff as service.Tariff }),
});

/**
 * Puts a whole tariff in the place of what is there. The service tells prices as numbers, however they were typed, and may add
 * what the app hasn't asked for. What the user has left out, such as the end of the contract, has to go.
 */
function replaceTariff(tariff: service.Tariff) {
  const unitRates = tariff.unitRates?.map((price) => ({ ...price, rate: Number(price.rate) }));
  const told = Object.entries({ ...tariff, unitRates });
  const isHeld = (held: service.Tariff) =>
    told.every(([name, value]) => isEqual(held[name as keyof service.Tariff], value));
  return (held: service.Tariff | null) => (held && isHeld(held) ? held : tariff);
}

export function* putElectricityTariffSaga({ payload }: ReturnType<typeof actions.putElectricityTariff>) {
  const { resolve, reject, ...entry } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const tariff = getTariffBody(entry);
  const place = tariffOf(homeId, "electricity", findElectricTariff, yield* select(getElectricTariff));
  const [, error] = yield* call(() => changeHeld(place, replaceTariff(tariff)));
  devConsole.log(TAGS.EV_CHARGER, "putElectricityTariffSaga response", error);
  if (error) {
    yield* put(actions.putTariffError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.putTariffSuccess(tariff, homeId));
  resolve();
}

export function* putGasTariffSaga({ payload }: ReturnType<typeof actions.putGasTariff>) {
  const { rate, standingCharge, standingChargeRate = RATES.DAY, resolve, reject } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const tariff = {
    energyType: service.ENERGY_TYPES.GAS,
    tariffType: service.TARIFFS.SINGLE,
    supplier: GAS_TARIFF_SUPPLIER.OTHER,
    currency: CURRENCY,
    standingCharge,
    standingChargeRate,
    unitRates: [createDefaultUnitRate(rate)],
  };
  const place = tariffOf(homeId, TYPED_GAS, findTypedGasTariff, yield* select(getNonQvGasTariff));
  const [, error] = yield* call(() => changeHeld(place, replaceTariff(tariff)));
  if (error) {
    yield* put(actions.putTariffError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.putTariffSuccess(tariff, homeId));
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

/** The one that the user sees. It may be one that somebody has typed. */
const shownGasTariffOf = (homeId: string, known?: service.Tariff): Place<service.Tariff> => ({
  name: placeOfShownGas(homeId, known),
  known,
  read: () =>
    answerOf(async () => {
      const tariff = findShownGasTariff((await dataOf(service.getTariffs({ homeId }))).tariffs);
      if (!tariff) throw new Error("The home has no gas tariff");
      return tariff;
    }),
  write: (tariff) => service.putTariff({ homeId, tariff }),
});

export function* updateGasTariffSaga({ payload }: ReturnType<typeof actions.updateGasTariff>) {
  const { resolve, reject, ...change } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const place = shownGasTariffOf(homeId, yield* select(getShownGasTariff));
  const [tariff, error] = yield* call(() => changeHeld(place, (held) => changeGasTariff(held, change)));
  if (tariff) yield* put(actions.putTariffSuccess(tariff, homeId));
  yield* put(error ? actions.putTariffError(homeId) : actions.putGasTariffResponse(homeId));
  if (homeId === (yield* select(getCurrentHomeId))) yield* put(actions.getTariffs());
  if (error) reject(error);
  else resolve();
}

export function* putConsumptionSaga({
  payload: { annual, resolve, reject },
}: ReturnType<typeof actions.putConsumption>) {
  const homeId = yield* select(getCurrentHomeId);
  const place: Place<service.AnnualConsumption> = {
    name: placeOfConsumption(homeId),
    known: (yield* select(getAnnualGasConsumption)) ?? {},
    read: () => service.getAnnualConsumption({ homeId }),
    write: () => service.putConsumption({ homeId, annual }),
  };
  const [consumption, error] = yield* call(() => changeHeld(place, (held) => ({ ...held, annual })));
  if (error) {
    yield* put(actions.putConsumptionError(homeId));
    reject(error);
    return;
  }
  yield* put(actions.getGasAnnualConsumptionResponse(consumption, homeId));
  yield* put(actions.putConsumptionSuccess(homeId));
  resolve();
}

export function* getGasAnnualConsumptionSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [consumption, error] = yield* call(() =>
    readHeld({ read: () => service.getAnnualConsumption({ homeId }) }),
  );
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
  watchEvery(actions.putElectricityTariff, putElectricityTariffSaga),
  watchEvery(actions.putGasTariff, putGasTariffSaga),
  watchEvery(actions.updateGasTariff, updateGasTariffSaga),
  watchEvery(actions.putConsumption, putConsumptionSaga),
  watchLatest(actions.getGasAnnualConsumption, getGasAnnualConsumptionSaga),
];
