import { DateTime } from "luxon";
import { all, call, put, type SagaGenerator, select } from "typed-redux-saga";
import { fetchGetHeatingHistoryCosts } from "@/api/heating-costs";
import * as service from "@/api/measurements";
import { isConnectionLost, isTold } from "@/api/request";
import { TimeUnits } from "@/api/time-units";
import { fetchHistoryWeather, type OutdoorTemperatures } from "@/api/weather";
import { now } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { GET_HEATING_HISTORY_ALERT_ID } from "@/state/alerts/ids";
import { toMonthKey } from "@/state/heating-costs/months";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { readOnce, run } from "@/state/operations";
import { getDaysToRequest, getWeeksToRequest, getYearsToRequest, type Period } from "@/state/periods";
import { getHeatingZoneIds } from "@/state/products/zone-selectors";
import { getPostcode } from "@/state/user/selectors";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import { historyErrorMessages } from "./messages";
import { heatingHistoryMiltizoneApi } from "./multizone-api";
import {
  type Figures,
  getDayData,
  getDSTTransitionStartOfDay,
  getWeekHeatingRelayData,
  getYearHeatingRelayData,
  listParts,
} from "./readings";
import { getCostsFailure, getMeasurementsFailure, getSpendBreakdownInfo } from "./selectors";

/** When and where something was asked for. */
interface Moment {
  homeId: string;
  timezone: string;
  now: number;
}
function* readMoment() {
  return {
    homeId: yield* select(getCurrentHomeId),
    timezone: yield* select(getHomeZone),
    now: now(),
  };
}

/** Several requests may fail, at once or in turn. While nothing gets better, the user hears of it once. */
function* tellHistoryFailure(error: Error, getFailure = getMeasurementsFailure) {
  if (isTold(error) || (yield* select(getFailure))) return;
  const text = historyErrorMessages.getMeasurementsError;
  yield* put(requestAlert({ id: GET_HEATING_HISTORY_ALERT_ID, type: "ERROR", text }));
}

// What a zone has done.

type SeriesRequest = typeof service.fetchZoneDays;

/** Nothing after a failure, of which the user hears. A time in which nothing was measured has an empty answer. */
export function* handleFetchData(request: SeriesRequest, id: string, from: number, to: number) {
  const [data, error] = yield* call(request, { id, from, to });
  if (!error) return data;
  if (service.isNoData(error)) return {};
  yield* tellHistoryFailure(error);
  return undefined;
}

/** Asks anew for the days after the one on which the clocks change, so that each of them begins at midnight. */
function* handleFetchWeekMeasurementsWithDSTTransition(id: string, start: DateTime, end: DateTime) {
  const next = getDSTTransitionStartOfDay(start, end).plus({ days: 1 });
  const endOfFirst = Math.min(next.toMillis() - 1, end.toMillis());
  const first = yield* handleFetchData(service.fetchZoneDays, id, start.toMillis(), endOfFirst);
  if (!first || next > end) return first;
  const second = yield* handleFetchData(service.fetchZoneDays, id, next.toMillis(), end.toMillis());
  return second && { heating_relay: { ...first.heating_relay, ...second.heating_relay } };
}

function* readDays(id: string, { from, to }: Period, { timezone, now }: Moment) {
  const start = DateTime.fromMillis(from, { zone: timezone });
  const end = DateTime.fromMillis(to, { zone: timezone });
  const data =
    start.isInDST === end.isInDST
      ? yield* handleFetchData(service.fetchZoneDays, id, from, to)
      : yield* handleFetchWeekMeasurementsWithDSTTransition(id, start, end);
  return data && getWeekHeatingRelayData(data, from, to, timezone, now);
}

interface Wanted {
  id: string;
  until?: number;
}
interface Answered extends Wanted {
  homeId: string;
  timezone: string;
}

/** Reads a period of a zone. Charts wait for its end, so it always has one. */
const measure = <Asked extends Wanted, Found extends object>(
  findPeriod: (asked: Asked, moment: Moment) => Period | undefined,
  read: (id: string, period: Period, moment: Moment) => SagaGenerator<Found | undefined>,
  succeed: (answer: Answered & Found) => { type: string },
) =>
  function* ({ type: request, payload }: { type: string; payload: Asked }) {
    const { id, until } = payload;
    if (!id) return;
    const moment = yield* readMoment();
    const { homeId, timezone } = moment;
    const period = findPeriod(payload, moment);
    const found = period && (yield* read(id, period, moment));
    yield* put(
      found
        ? succeed({ id, until, homeId, timezone, ...found })
        : actions.requestMeasurementsError({ id, until, homeId, request }),
    );
  };

const findDays = ({ days = 3, until }: { days?: number; until?: number }, moment: Moment) =>
  getDaysToRequest({ days, until, ...moment });
const findWeeks = ({ weeks = 1, until }: { weeks?: number; until?: number }, moment: Moment) =>
  getWeeksToRequest({ weeks, until, ...moment });
const findYears = ({ years = 1, until }: { years?: number; until?: number }, moment: Moment) =>
  getYearsToRequest({ years, until, ...moment });

export const getDayMeasurementsSaga = measure(
  findDays,
  function* (id, period, moment) {
    const { from, to } = period;
    const detail = yield* handleFetchData(service.fetchZoneMinutes, id, from, to);
    const days = detail && (yield* readDays(id, period, moment));
    return days && { days, minutes: getDayData(detail, from, to, moment.timezone, moment.now) };
  },
  actions.getDayMeasurementsSuccess,
);

export const getWeekMeasurementsSaga = measure(
  findWeeks,
  function* (id, period, moment) {
    const days = yield* readDays(id, period, moment);
    return days && { days };
  },
  actions.getWeekMeasurementsSuccess,
);

export const getYearMeasurementsSaga = measure(
  findYears,
  function* (id, { from, to }, { timezone, now }) {
    const data = yield* handleFetchData(service.fetchZoneMonths, id, from, to);
    return data && { months: getYearHeatingRelayData(data, from, to, timezone, now) };
  },
  actions.getYearMeasurementsSuccess,
);

export const getYearMeasurementsForSpendBreakdownSaga = measure(
  findYears,
  function* (_, period) {
    const ids = yield* select(getHeatingZoneIds);
    const { getMultizoneMonthsHeatingHistory } = heatingHistoryMiltizoneApi.endpoints;
    const request = getMultizoneMonthsHeatingHistory.initiate({ ...period, ids }, { forceRefetch: true });
    const { data, error } = yield* run(readOnce(request));
    if (error) yield* tellHistoryFailure(error as Error);
    // What an earlier read has brought is still there.
    if (error || !data) return undefined;
    return {
      months: Object.fromEntries(data.map(({ timestamp, value }) => [timestamp, { heatingRelay: value }])),
    };
  },
  actions.getYearMeasurementsForSpendBreakdownSuccess,
);

// What the days have cost.

function* readDayCosts({ from, to }: Period, { homeId, timezone, now }: Moment) {
  const request = { homeId, timezone, from, to, unit: TimeUnits.DAY };
  const [answer, error] = yield* call(fetchGetHeatingHistoryCosts, request);
  if (error && !service.isNoData(error)) {
    yield* tellHistoryFailure(error, getCostsFailure);
    return undefined;
  }
  return listParts("day", { from, to, timezone }, (start, end) => ({
    value: answer?.actual?.[start.toISODate() ?? ""]?.spendPence,
    isFinal: end < now,
  }));
}

const readCosts = <Asked extends { until?: number }>(
  findPeriod: (asked: Asked, moment: Moment) => Period | undefined,
  succeed: (answer: { homeId: string; until?: number; actual: Figures }) => { type: string },
) =>
  function* ({ type: request, payload }: { type: string; payload: Asked }) {
    const moment = yield* readMoment();
    const result = { homeId: moment.homeId, until: payload.until };
    const period = findPeriod(payload, moment);
    const actual = period && (yield* readDayCosts(period, moment));
    yield* put(actual ? succeed({ ...result, actual }) : actions.requestCostsError({ ...result, request }));
  };
export const getDayCostsSaga = readCosts(findDays, actions.getDayCostsSuccess);
export const getWeekCostsSaga = readCosts(findWeeks, actions.getWeekCostsSuccess);

// The coldest and the warmest day of a month.

type WeatherDay = OutdoorTemperatures & { timestamp: number };

/** Of equal days the last one counts, and one without a value never. */
function findHighest(days: readonly WeatherDay[], measureOf: (day: WeatherDay) => number) {
  let highest: WeatherDay | undefined;
  for (const day of days) {
    if (measureOf(day) >= (highest ? measureOf(highest) : Number.NEGATIVE_INFINITY)) highest = day;
  }
  return highest;
}

/**
 * Adds what the day has cost, and how long the zone has heated. What the service can't tell counts as nothing. Without an
 * answer nobody knows, and there is no such day.
 */
function* describeDay(
  day: WeatherDay,
  id: string,
  moment: Moment,
): SagaGenerator<actions.RemarkableDay | undefined> {
  const { homeId, timezone } = moment;
  const start = DateTime.fromSeconds(day.timestamp, { zone: timezone }).startOf("day");
  const [from, to] = [start.toMillis(), start.endOf("day").toMillis()];
  const { costs, measured } = yield* all({
    costs: call(fetchGetHeatingHistoryCosts, { homeId, timezone, from, to: from, unit: TimeUnits.DAY }),
    measured: call(service.fetchZoneDays, { id, from, to }),
  });
  if (isConnectionLost(costs[1]) || isConnectionLost(measured[1])) return undefined;
  const days = getWeekHeatingRelayData(measured[0] ?? {}, from, to, timezone, moment.now);
  return {
    ...day,
    spendPence: costs[0]?.actual?.[start.toISODate() ?? ""]?.spendPence ?? 0,
    heatingRelay: days[from]?.value ?? 0,
  };
}

export function* getInfoForWarmestColdestDaySaga({
  payload: { id, from, to },
}: ReturnType<typeof actions.getInfoForColdestWarmestDayInMonth>) {
  const moment = yield* readMoment();
  const period = toMonthKey(from, moment.timezone);
  const known = yield* select(getSpendBreakdownInfo, { id, period });
  // A month goes on, and its coldest day may still come.
  if ((known?.knownUntil ?? 0) >= to) return;
  const postcode = yield* select(getPostcode);
  const [weather] = yield* call(fetchHistoryWeather, { postcode, from, to, timeUnit: TimeUnits.DAY });
  const days = Object.entries(weather?.temperatures ?? {})
    .map(([second, temperatures]) => ({ ...temperatures, timestamp: Number(second) }))
    .sort((a, b) => a.timestamp - b.timestamp);
  const coldest = findHighest(days, ({ min = Number.NaN }) => -min);
  const warmest = findHighest(days, ({ max = Number.NaN }) => max);
  if (!coldest || !warmest) return;
  const { coldestDay, warmestDay } = yield* all({
    coldestDay: call(describeDay, coldest, id, moment),
    warmestDay: call(describeDay, warmest, id, moment),
  });
  if (!coldestDay || !warmestDay) return;
  const data = { [period]: { coldestDay, warmestDay, knownUntil: to } };
  yield* put(actions.getInfoForColdestWarmestDayInMonthSuccess({ id, homeId: moment.homeId, data }));
}

export function* getHeatingEfficiencySaga({
  payload: { id },
}: ReturnType<typeof actions.getHeatingEfficiency>) {
  if (!id) return;
  const [answer, error] = yield* call(service.fetchHeatingEfficiency, { id });
  yield* put(
    error
      ? actions.getHeatingEfficiencyError({ id })
      : actions.getHeatingEfficiencySuccess({ id, heatingEfficiency: answer.periods ?? [] }),
  );
}

/** Requests run side by side: pages that the user has left fill up, too. */
export const heatingHistorySagas = [
  watchEvery(actions.getWeekMeasurements, getWeekMeasurementsSaga),
  watchEvery(actions.getDayMeasurements, getDayMeasurementsSaga),
  watchEvery(actions.getYearMeasurements, getYearMeasurementsSaga),
  watchEvery(actions.getYearMeasurementsForSpendBreakdown, getYearMeasurementsForSpendBreakdownSaga),
  watchEvery(actions.getDayCosts, getDayCostsSaga),
  watchEvery(actions.getWeekCosts, getWeekCostsSaga),
  watchEvery(actions.getInfoForColdestWarmestDayInMonth, getInfoForWarmestColdestDaySaga),
  watchEvery(actions.getHeatingEfficiency, getHeatingEfficiencySaga),
];
