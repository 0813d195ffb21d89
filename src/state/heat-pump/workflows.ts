/*
 * Reads what heat pumps have measured and reports the end of each request. An action goes through
 * readOne or readSeveral, which make a step for each period; answer runs the steps together, puts
 * what they found and then puts measurementRequestEnded. A step from createRequest finds its
 * period, fetches energy and temperatures through handleFetchData and builds records from both.
 * Errors thrown in a step end up in answer, so a step must not be run outside it.
 */
import type { Action } from "@reduxjs/toolkit";
import { all, call, put, type SagaGenerator, select } from "typed-redux-saga";
import { heatPumpEnergy, heatPumpTemperatures, isNoData } from "@/api/measurements";
import type { RequestResult } from "@/api/request";
import { getCurrentTimeWithTimezone, getHomeZone } from "@/state/hub/selectors";
import { getDaysToRequest, getWeeksToRequest, getYearsToRequest, type Period } from "@/state/periods";
import { watchEvery } from "@/state/workflow-runner";
import * as actions from "./actions";
import {
  divideAtClockChange,
  getDayData,
  getWeekData,
  getYearData,
  type Measurements,
  type Unit,
} from "./records";

type SeriesRequest<Reply> = (asked: Period & { id: string }) => Promise<RequestResult<Reply>>;

/** Nothing after a failure. A time in which nothing was measured has an empty answer. */
export function* handleFetchData<Reply extends object>(
  request: SeriesRequest<Reply>,
  id: string,
  from: number,
  to: number,
): SagaGenerator<Partial<Reply> | undefined> {
  const [data, error] = yield* call(request, { id, from, to });
  if (!error) return data;
  // The empty object is truthy and undefined isn't; by that createRequest tells a time without
  // measurements from a failure.
  return isNoData(error) ? {} : undefined;
}

interface Answer {
  /** Missing when the energy couldn't be read. */
  found?: Measurements;
  /** Something is missing that the service may have. */
  hasFailed: boolean;
}

type FindPeriod = (
  count: number,
  limits: { until?: number; now: number; timezone: string },
) => Period | undefined;

const createRequest = (unit: Unit, findPeriod: FindPeriod, build: typeof getDayData) =>
  function* (id: string, count: number, until?: number): SagaGenerator<Answer> {
    if (!id) throw new Error("A product id is required.");
    const timezone = yield* select(getHomeZone);
    const now = (yield* select(getCurrentTimeWithTimezone)).toMillis();
    const period = findPeriod(count, { until, now, timezone });
    if (!period) throw new Error("No period to request available.");
    let found: Measurements = {};
    let hasFailed = false;
    // Only parts of a day can slip off midnight. The week up to 31 October 2023 is read as 25 to
    // 29 October and 30 to 31 October, so that the second section begins at midnight again.
    for (const { from, to } of unit === "day" ? divideAtClockChange(period, timezone) : [period]) {
      const first = yield* call(handleFetchData, heatPumpEnergy[unit], id, from, to);
      const second = yield* call(handleFetchData, heatPumpTemperatures[unit], id, from, to);
      // Without energy the whole step gives up, along with sections already read, so that no half
      // week passes for a whole one. Missing temperatures only mark the answer as failed, and the
      // records stay without them.
      if (!first) return { hasFailed: true };
      hasFailed ||= !second;
      // Spreading replaces a record instead of adding to it. That loses nothing, as sections meet
      // at midnight and share no day.
      found = { ...found, ...build(first, from, to, second, timezone) };
    }
    return { found, hasFailed };
  };

export const requestDayMeasurements = createRequest(
  "hour",
  (days, limits) => getDaysToRequest({ days, ...limits }),
  getDayData,
);
export const requestWeekMeasurements = createRequest(
  "day",
  (weeks, limits) => getWeeksToRequest({ weeks, ...limits }),
  getWeekData,
);
export const requestYearMeasurements = createRequest(
  "month",
  (years, limits) => getYearsToRequest({ years, ...limits }),
  getYearData,
);

/** Views wait for the end of what they ask for, so it always has one. */
function* answer(
  request: actions.MeasurementRequest,
  steps: readonly SagaGenerator<Answer>[],
  succeed: (found: Measurements) => Action | undefined,
) {
  // Stays true when a step throws, as the line that sets it from the answers is then never
  // reached.
  let hasFailed = true;
  try {
    // One step that throws ends them all, and nothing is put as found.
    const answers = yield* all([...steps]);
    const found = answers.flatMap((one) => (one.found ? [one.found] : []));
    const success = found.length > 0 ? succeed(Object.assign({}, ...found)) : undefined;
    if (success) yield* put(success);
    hasFailed = answers.some((one) => one.hasFailed);
  } catch (error) {
    yield* put(actions.requestMeasurementsError(error as Error));
  }
  // Stands after the try, so it follows success and error alike, and after the success, so that
  // the records are stored when the wait ends.
  yield* put(actions.measurementRequestEnded({ request, hasFailed }));
}

type RequestStep = typeof requestDayMeasurements;
type Succeed = (id: string, found: Measurements) => Action;

const readOne = <Asked extends { id: string; until?: number }>(
  request: RequestStep,
  countOf: (asked: Asked) => number | undefined,
  succeed: Succeed,
) =>
  function* (action: { type: string; payload: Asked }) {
    const { id, until } = action.payload;
    // This only prepares the call; it runs once answer hands it to all, within the try. Without a
    // count one period is read, while a 0 would be passed on as it is.
    const step = call(request, id, countOf(action.payload) ?? 1, until);
    yield* answer(action, [step], (found) => succeed(id, found));
  };

/** Reads all periods side by side. Of the same hour, day or month the last one in the list counts. */
const readSeveral = (request: RequestStep, succeed: Succeed) =>
  function* (action: ReturnType<typeof actions.getBulkDayMeasurements>) {
    const { id, periods } = action.payload;
    // Each time stands for one period of its own: two times a year apart give two steps with a
    // count of 1.
    const steps = periods.map((period) => call(request, id, 1, period));
    // Without any record just the end is put, whereas readOne puts an empty success, which changes
    // no records.
    yield* answer(action, steps, (found) => (Object.keys(found).length > 0 ? succeed(id, found) : undefined));
  };

/**
 * Single and bulk requests share these success actions, so the reducer merges both in the same
 * way.
 */
const takeHours: Succeed = (id, hours) => actions.getDayMeasurementsSuccess({ id, hours });
const takeDays: Succeed = (id, days) => actions.getWeekMeasurementsSuccess({ id, days });
const takeMonths: Succeed = (id, months) => actions.getYearMeasurementsSuccess({ id, months });

export const getDayMeasurementsSaga = readOne<ReturnType<typeof actions.getDayMeasurements>["payload"]>(
  requestDayMeasurements,
  ({ days }) => days,
  takeHours,
);
export const getWeekMeasurementsSaga = readOne<ReturnType<typeof actions.getWeekMeasurements>["payload"]>(
  requestWeekMeasurements,
  ({ weeks }) => weeks,
  takeDays,
);
export const getYearMeasurementsSaga = readOne<ReturnType<typeof actions.getYearMeasurements>["payload"]>(
  requestYearMeasurements,
  ({ years }) => years,
  takeMonths,
);
/**
 * The three bulk actions have the same payload, so readSeveral, typed by the one for days, fits
 * them all.
 */
export const getBulkDayMeasurementsSaga = readSeveral(requestDayMeasurements, takeHours);
export const getBulkWeekMeasurementsSaga = readSeveral(requestWeekMeasurements, takeDays);
export const getBulkYearMeasurementsSaga = readSeveral(requestYearMeasurements, takeMonths);

/** Requests run side by side: periods that the user has left fill up, too. */
export const heatPumpSagas = [
  watchEvery(actions.getDayMeasurements, getDayMeasurementsSaga),
  watchEvery(actions.getWeekMeasurements, getWeekMeasurementsSaga),
  watchEvery(actions.getYearMeasurements, getYearMeasurementsSaga),
  watchEvery(actions.getBulkDayMeasurements, getBulkDayMeasurementsSaga),
  watchEvery(actions.getBulkWeekMeasurements, getBulkWeekMeasurementsSaga),
  watchEvery(actions.getBulkYearMeasurements, getBulkYearMeasurementsSaga),
];
