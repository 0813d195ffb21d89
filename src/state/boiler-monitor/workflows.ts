import { DateTime } from "luxon";
import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/boiler-monitor";
import { dataOf, sendOnce } from "@/api/held";
import * as measurements from "@/api/measurements";
import { heatSageFullStatusTypes } from "@/nodes/boiler-monitor/vocabulary";
import { now } from "@/phone/clock";
import { requestAlert } from "@/state/alerts/actions";
import { tellFailure } from "@/state/alerts/tell-failure";
import { setAppSettings } from "@/state/app-settings/actions";
import { getCurrentTime, getHomeZone } from "@/state/hub/selectors";
import { getDaysToRequest, getWeeksToRequest, getYearsToRequest, type Period } from "@/state/periods";
import { waitAtMost } from "@/state/waiting";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { DEFAULT_SYSTEM_CHECK_EXPIRY_DURATION } from "./constants";
import { decodeAlerts } from "./faults";
import { checkRefused, heatSageStatusMessages } from "./messages";
import { buildSystemCheckKey, getMonitor, getOpenFaults, getSystemCheckExpiry } from "./selectors";
import { getAverage, getDayData, getWeekData, getYearData } from "./usage-data";

// Faults.

/** Ends the time in which the monitor watches the boiler, when that is over or no fault is left. */
export function* handleSystemCheckStatus({ id }: { id: string }) {
  while (true) {
    // Another repair may have begun a new time meanwhile.
    const expiry = yield* select(getSystemCheckExpiry, { id });
    if (expiry === undefined) return;
    const remaining = expiry - now();
    const openFaults = yield* select(getOpenFaults, { id });
    if (!(remaining > 0) || openFaults.length === 0) {
      yield* put(setAppSettings({ [buildSystemCheckKey(id)]: null }));
      // By now the service knows whether the repair has helped.
      if (openFaults.length > 0) yield* put(actions.getFaults({ id }));
      return;
    }
    yield* waitAtMost(remaining, (state) => (getCurrentTime(state) ?? 0) >= expiry);
  }
}

function* getFaultsSaga({ payload: { id } }: ReturnType<typeof actions.getFaults>) {
  const [records, error] = yield* call(service.getHSGFAlertHistory, { deviceId: id });
  if (error) {
    const isTold = (yield* select(getMonitor, { id })).faultsFailure !== undefined;
    yield* put(actions.getFaultsError({ id }));
    // While nothing gets better, the user hears of it once.
    if (!isTold) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  yield* put(actions.getFaultsSuccess({ id, faults: decodeAlerts(records) }));
  yield* call(handleSystemCheckStatus, { id });
}

function* setToSystemsCheckSaga({
  payload: { deviceId, alertId },
}: ReturnType<typeof actions.setToSystemsCheck>) {
  const find = async () => {
    const faults = await dataOf(service.getHSGFAlertHistory({ deviceId }));
    const isChecked = faults.some(
      ({ id, state }) => id === alertId && state.state === heatSageFullStatusTypes.SYSTEMS_CHECK,
    );
    return isChecked ? new Response() : undefined;
  };
  const [, error] = yield* call(() => sendOnce(() => service.setToSystemsCheck({ alertId }), find));
  if (error) {
    yield* tellFailure(error, checkRefused);
    return;
  }
  const expiry = now() + DEFAULT_SYSTEM_CHECK_EXPIRY_DURATION;
  yield* put(setAppSettings({ [buildSystemCheckKey(deviceId)]: expiry }));
  yield* put(actions.getFaults({ id: deviceId }));
}

// Burn times.

export function* getInsightsSaga({ payload: { id, isQuiet } }: ReturnType<typeof actions.getInsights>) {
  const [insightsData, error] = yield* call(service.handleFetchInsights, { deviceId: id });
  if (error) {
    const { insightsTabFailure: text, insightsTabFailureCta: label } = heatSageStatusMessages;
    const cta = [{ type: actions.GET_INSIGHTS, payload: { id }, label }];
    if (!isQuiet) yield* put(requestAlert({ type: "ERROR", text, cta }));
    yield* put(actions.receiveInsightsError({ id, error }));
    return;
  }
  yield* put(actions.receiveInsights({ id, insightsData, insightsDataTimestamp: now() }));
}

// Run times.

type UsageRequest = typeof measurements.handleFetchHSGFDayUsage;

/** Answers nothing after a failure. The caller goes on without the data. */
export function* handleFetchUsageData(
  request: UsageRequest,
  id: string,
  from: number,
  to: number,
  combined?: boolean,
) {
  const [data, error] = yield* call(request, { id, from, to, combined });
  if (!error) return data;
  if (measurements.isNoData(error)) {
    yield* put(actions.setOldestTimestamp({ id, oldest: to }));
  } else {
    // The page itself tells of it.
    yield* put(actions.requestUsageError({ ...error, id }));
  }
  return undefined;
}

interface UsageToFetch {
  id: string;
  view?: Period;
  /** The time of which the mean is taken. */
  average?: Period;
  fetchView: UsageRequest;
  fetchAverage: UsageRequest;
  combined?: boolean;
}

/** Reads a period and then what it is measured by. Nothing when there is no such period. */
function* fetchUsage({ id, view, average, fetchView, fetchAverage, combined }: UsageToFetch) {
  if (!view || !average) {
    yield* put(actions.requestUsageError({ id }));
    return undefined;
  }
  return {
    reply: yield* handleFetchUsageData(fetchView, id, view.from, view.to, combined),
    averageReply: yield* handleFetchUsageData(fetchAverage, id, average.from, average.to),
  };
}

/** Today isn't over, and would pull the mean down. */
function leaveOutToday(period: Period | undefined, zone: string): Period | undefined {
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  if (!period || !at(period.to).hasSame(at(now()), "day")) return period;
  const before = (time: number) => at(time).minus({ days: 1 }).toMillis();
  return { from: before(period.from), to: before(period.to) };
}

function leaveOutThisMonth(period: Period | undefined, zone: string): Period | undefined {
  if (!period) return undefined;
  const end = DateTime.fromMillis(period.to, { zone });
  if (!end.hasSame(DateTime.fromMillis(now(), { zone }), "month")) return period;
  return { ...period, to: end.minus({ months: 1 }).endOf("month").toMillis() };
}

export function* getDayUsageSaga({ payload }: ReturnType<typeof actions.getDayUsage>) {
  const { id, days = 1, until } = payload;
  if (!id) return;
  const timezone = yield* select(getHomeZone);
  const limits = { until, now: now(), timezone };
  const usage = yield* fetchUsage({
    id,
    view: getDaysToRequest({ days, ...limits }),
    average: leaveOutToday(getDaysToRequest({ days: 6, ...limits }), timezone),
    fetchView: measurements.handleFetchHSGFDayUsage,
    fetchAverage: measurements.handleFetchHSGFDayAverageUsage,
  });
  if (!usage) return;
  const { reply, averageReply } = usage;
  yield* put(
    actions.getDayUsageSuccess({ id, hours: getDayData(reply, timezone), avgDays: getAverage(averageReply) }),
  );
}

export function* getWeekUsageSaga({ payload }: ReturnType<typeof actions.getWeekUsage>) {
  const { id, weeks = 1, until, combined } = payload;
  if (!id) return;
  const timezone = yield* select(getHomeZone);
  const limits = { until, now: now(), timezone };
  const usage = yield* fetchUsage({
    id,
    view: getWeeksToRequest({ weeks, ...limits }),
    average: leaveOutToday(getDaysToRequest({ days: 27, ...limits }), timezone),
    fetchView: measurements.handleFetchHSGFWeekUsage,
    fetchAverage: measurements.handleFetchHSGFWeekAverageUsage,
    combined,
  });
  if (!usage) return;
  const { reply, averageReply } = usage;
  yield* put(
    actions.getWeekUsageSuccess({
      id,
      days: getWeekData(reply, timezone),
      avgWeeks: getAverage(averageReply),
    }),
  );
}

export function* getYearUsageSaga({ payload }: ReturnType<typeof actions.getYearUsage>) {
  const { id, years = 1, until, combined } = payload;
  if (!id) return;
  const timezone = yield* select(getHomeZone);
  const limits = { until, now: now(), timezone };
  const usage = yield* fetchUsage({
    id,
    view: getYearsToRequest({ years, ...limits }),
    average: leaveOutThisMonth(getYearsToRequest({ years: 2, ...limits }), timezone),
    fetchView: measurements.handleFetchHSGFYearUsage,
    fetchAverage: measurements.handleFetchHSGFYearAverageUsage,
    combined,
  });
  if (!usage) return;
  const { reply, averageReply } = usage;
  yield* put(
    actions.getYearUsageSuccess({
      id,
      months: getYearData(reply, timezone),
      avgMonths: getAverage(averageReply),
    }),
  );
}

export const boilerUsageSagas = [
  watchEvery(actions.getInsights, getInsightsSaga),
  // Only the period on view is waited for.
  watchLatest(actions.getDayUsage, getDayUsageSaga),
  watchLatest(actions.getWeekUsage, getWeekUsageSaga),
  watchLatest(actions.getYearUsage, getYearUsageSaga),
];
export const boilerFaultSagas = [
  watchEvery(actions.getFaults, getFaultsSaga),
  watchEvery(actions.setToSystemsCheck, setToSystemsCheckSaga),
];
