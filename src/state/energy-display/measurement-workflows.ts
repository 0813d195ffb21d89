import { DateTime } from "luxon";
import { call, cancelled, put, select } from "typed-redux-saga";
import { isNoData } from "@/api/measurements";
import { fetchMeterRecord, type MeterRecord } from "@/api/meter-record";
import { getDeviceCreatedTimeStamp } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { meanOfWhole } from "@/state/whole-periods";
import { watchLatest } from "@/state/workflow-runner";
import * as actions from "./actions";
import { Periods, type Unit } from "./constants";
import { type Point, sumObjectValues, toBarFormat, toCADMeasurements } from "./series";

/** From how many days before it is known what is usual. */
const DAYS_BEFORE = 7;
const WATT_HOURS = 1000;

type Lists = Record<Unit, Point[]>;

function listPoints(record?: MeterRecord): Lists {
  const { costGbpp, energyWh } = toCADMeasurements(record ?? { id: "", period: "" });
  const energy = toBarFormat(energyWh).map(({ timestamp, value }) => ({
    timestamp,
    value: value / WATT_HOURS,
  }));
  return { GBP: toBarFormat(costGbpp), KWH: energy };
}

const ofEach = <Result>(make: (unit: Unit) => Result): Record<Unit, Result> => ({
  GBP: make("GBP"),
  KWH: make("KWH"),
});
const sumOf = (points: readonly Point[]) =>
  sumObjectValues(Object.fromEntries(points.map(({ timestamp, value }) => [timestamp, value])));
const totalOf = (lists: Lists): actions.Figures => ofEach((unit) => sumOf(lists[unit]));

/** The mean of the days before, hour by hour of the clock. */
function findNormal(before: readonly Point[], from: number, zone: string): Point[] {
  const day = DateTime.fromMillis(from, { zone });
  const byHour = new Map<number, number[]>();
  for (const { timestamp, value } of before) {
    const { hour } = DateTime.fromMillis(timestamp, { zone });
    byHour.set(hour, [...(byHour.get(hour) ?? []), value]);
  }
  return [...byHour]
    .map(([hour, values]) => ({
      timestamp: day.set({ hour }).toMillis(),
      value: values.reduce((sum, value) => sum + value, 0) / values.length,
    }))
    .sort((a, b) => a.timestamp - b.timestamp);
}

/** Makes of a record what the page shows of the period. */
function describe(
  { id, period, from }: actions.Interval,
  record: MeterRecord | undefined,
  { zone, since }: { zone: string; since?: number },
) {
  const all = listPoints(record);
  const lists = ofEach((unit) => all[unit].filter(({ timestamp }) => timestamp >= from));
  const measured = { from, ...lists };
  if (period === Periods.WEEK) return actions.getWeekMeasurementsSuccess({ id, week: measured });
  const total = totalOf(lists);
  const unitOfPart = period === Periods.YEAR ? "month" : "day";
  const mean = ofEach((unit) => meanOfWhole(lists[unit], { unit: unitOfPart, timezone: zone, since }));
  if (period === Periods.MONTH) {
    return actions.getMonthMeasurementsSuccess({
      id,
      month: measured,
      monthTotal: total,
      monthAvgPerDay: mean,
    });
  }
  if (period === Periods.YEAR) {
    return actions.getYearMeasurementsSuccess({
      id,
      year: measured,
      yearTotal: total,
      yearAvgPerMonth: mean,
    });
  }
  const normal = ofEach((unit) =>
    findNormal(
      all[unit].filter(({ timestamp }) => timestamp < from),
      from,
      zone,
    ),
  );
  return actions.getDayMeasurementsSuccess({ id, day: { ...measured, normal }, dayTotal: total });
}

function* getIntervalMeasurementsSaga({ payload }: ReturnType<typeof actions.getIntervalMeasurements>) {
  const homeId = yield* select(getCurrentHomeId);
  const zone = yield* select(getHomeZone);
  const { id, period, from, to } = payload;
  const start = DateTime.fromMillis(from, { zone }).minus({ days: period === Periods.DAY ? DAYS_BEFORE : 0 });
  try {
    const [records, error] = yield* call(fetchMeterRecord, { id, period, from: start.toMillis(), to });
    if (error && !isNoData(error)) {
      yield* put(actions.getIntervalMeasurementsError({ id, homeId }));
      return;
    }
    const { type, payload: found } = describe(
      payload,
      records?.find((record) => record.id === id),
      { zone, since: yield* select(getDeviceCreatedTimeStamp, { id }) },
    );
    yield* put({ type, payload: { ...found, homeId } });
  } finally {
    // A request for another home has taken its place, and doesn't end what this one has begun.
    const isGivenUp = (yield* cancelled()) && homeId !== (yield* select(getCurrentHomeId));
    if (isGivenUp) yield* put(actions.getIntervalMeasurementsError({ id, homeId }));
  }
}

/** Of several requests the newest counts. */
export const cadMeasurementsSagas = [
  watchLatest(actions.getIntervalMeasurements, getIntervalMeasurementsSaga),
];
