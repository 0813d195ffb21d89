import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { EfficiencyPeriod } from "@/api/measurements";
import * as actions from "./actions";
import type { DayDetails, Figures } from "./readings";

/** What is known of how soon a zone gets warm. */
export interface Efficiency {
  /** The last one; missing when the service knows none. */
  period?: EfficiencyPeriod;
  /** Of the last read, if it has failed. Each failure is a new one. */
  failure?: object;
}

/** What a zone has done, as far as it was read. */
export interface ZoneHistory {
  /** Weeks are made of them, too. */
  days: Figures;
  months: Figures;
  minutes: DayDetails;
  /** How long all zones of the home have heated, by the times at which the months begin. */
  homeMonths: Record<string, { heatingRelay: number } | undefined>;
  /** By months such as "2024-11". */
  remarkableDays: Record<string, actions.RemarkableDays | undefined>;
}
export const initialZone: ZoneHistory = {
  days: {},
  months: {},
  minutes: {},
  homeMonths: {},
  remarkableDays: {},
};

/** A request that has no answer yet. */
interface Awaited {
  /** The type of its action. */
  request: string;
  /** Missing where it is about the whole home. */
  id?: string;
  until?: number;
}

export interface HeatingHistory {
  /** By heating product. */
  efficiency: Record<string, Efficiency | undefined>;
  /** By the receivers of the zones. */
  zones: Record<string, ZoneHistory | undefined>;
  /** What the days have cost, by home. */
  costs: Record<string, Figures | undefined>;
  awaitedMeasurements: Awaited[];
  awaitedCosts: Awaited[];
  /** Of the last read of measurements, if it has failed. Each failure is a new one. */
  measurementsFailure?: object;
  /** The same of costs. */
  costsFailure?: object;
}

export const initialState: HeatingHistory = {
  efficiency: {},
  zones: {},
  costs: {},
  awaitedMeasurements: [],
  awaitedCosts: [],
};

const zoneOf = ({ zones }: HeatingHistory, id: string): ZoneHistory => {
  zones[id] ??= structuredClone(initialZone);
  return zones[id];
};

/** Requests run side by side. The same one may run twice. */
function end(awaited: Awaited[], { request, id, until }: Awaited): void {
  const place = awaited.findIndex(
    (other) => other.request === request && other.id === id && other.until === until,
  );
  if (place >= 0) awaited.splice(place, 1);
}

const areMeasurementsRead = isAnyOf(
  actions.getDayMeasurementsSuccess,
  actions.getWeekMeasurementsSuccess,
  actions.getYearMeasurementsSuccess,
  actions.getYearMeasurementsForSpendBreakdownSuccess,
);
const areCostsRead = isAnyOf(actions.getDayCostsSuccess, actions.getWeekCostsSuccess);

/** What the zones have done, as far as it was read in this run of the app. */
export const heatingHistory = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getHeatingEfficiencySuccess, (state, { payload }) => {
      state.efficiency[payload.id] = { period: payload.heatingEfficiency.at(-1) };
    })
    .addCase(actions.getHeatingEfficiencyError, (state, { payload }) => {
      state.efficiency[payload.id] = { ...state.efficiency[payload.id], failure: {} };
    })
    .addCase(actions.getDayMeasurementsSuccess, (state, { payload: { id, until, days, minutes } }) => {
      Object.assign(zoneOf(state, id).days, days);
      Object.assign(zoneOf(state, id).minutes, minutes);
      end(state.awaitedMeasurements, { request: actions.getDayMeasurements.type, id, until });
    })
    .addCase(actions.getWeekMeasurementsSuccess, (state, { payload: { id, until, days } }) => {
      Object.assign(zoneOf(state, id).days, days);
      end(state.awaitedMeasurements, { request: actions.getWeekMeasurements.type, id, until });
    })
    .addCase(actions.getYearMeasurementsSuccess, (state, { payload: { id, until, months } }) => {
      Object.assign(zoneOf(state, id).months, months);
      end(state.awaitedMeasurements, { request: actions.getYearMeasurements.type, id, until });
    })
    .addCase(
      actions.getYearMeasurementsForSpendBreakdownSuccess,
      (state, { payload: { id, until, months } }) => {
        Object.assign(zoneOf(state, id).homeMonths, months);
        const request = actions.getYearMeasurementsForSpendBreakdown.type;
        end(state.awaitedMeasurements, { request, id, until });
      },
    )
    .addCase(actions.requestMeasurementsError, (state, { payload }) => {
      end(state.awaitedMeasurements, payload);
      state.measurementsFailure = {};
    })
    .addCase(actions.getInfoForColdestWarmestDayInMonthSuccess, (state, { payload: { id, data } }) => {
      Object.assign(zoneOf(state, id).remarkableDays, data);
    })
    .addCase(actions.getDayCostsSuccess, (state, { payload: { homeId, until, actual } }) => {
      state.costs[homeId] = { ...state.costs[homeId], ...actual };
      end(state.awaitedCosts, { request: actions.getDayCosts.type, until });
    })
    .addCase(actions.getWeekCostsSuccess, (state, { payload: { homeId, until, actual } }) => {
      state.costs[homeId] = { ...state.costs[homeId], ...actual };
      end(state.awaitedCosts, { request: actions.getWeekCosts.type, until });
    })
    .addCase(actions.requestCostsError, (state, { payload: { request, until } }) => {
      end(state.awaitedCosts, { request, until });
      state.costsFailure = {};
    })
    .addMatcher(isAnyOf(...actions.measurementRequests), (state, { type, payload: { id, until } }) => {
      // Without a zone nothing is asked for.
      if (id) state.awaitedMeasurements.push({ request: type, id, until });
    })
    .addMatcher(isAnyOf(...actions.costRequests), (state, { type, payload: { until } }) => {
      state.awaitedCosts.push({ request: type, until });
    })
    .addMatcher(areMeasurementsRead, (state) => {
      state.measurementsFailure = undefined;
    })
    .addMatcher(areCostsRead, (state) => {
      state.costsFailure = undefined;
    });
});
