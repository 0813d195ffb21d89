import type { DateTime } from "luxon";
import type { HeatingItem } from "@/nodes/heating/heating";
import type { HeatingWeek } from "@/nodes/heating/weeks";
import { heatingThermostatReaders } from "@/nodes/readers";
import { listDays } from "@/nodes/weekly";
import { BOOST_DURATION, buildKey } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { FROST_PROTECTION_TEMPERATURE, HEATING_OFF_TARGET, type HeatingStatus } from "./constants";

interface Heating {
  props: Partial<HeatingItem["props"]>;
  state: Partial<HeatingItem["state"]>;
}

const UNKNOWN: Heating = { props: {}, state: {} };

const getHeating = (state: RootState, id: string) =>
  (getProductItemById(state, { id }) as Heating | undefined) ?? UNKNOWN;

export const getMode = (state: RootState, id: string) => getHeating(state, id).state.mode ?? "OFF";
/** The temperature in the room. */
export const getTemperature = (state: RootState, id: string) => getHeating(state, id).props.temperature;
export const getFrostProtection = (state: RootState, id: string) =>
  getHeating(state, id).state.frostProtection ?? FROST_PROTECTION_TEMPERATURE;
/** When the running boost ends. */
export const getBoostEnd = (state: RootState, id: string) => getHeating(state, id).state.boostEnd ?? 0;
/** What the running boost returns to. */
export const getPreviousMode = (state: RootState, id: string) => getHeating(state, id).props.previous?.mode;
export const getPreviousTarget = (state: RootState, id: string) =>
  getHeating(state, id).props.previous?.target;
/** The minutes of the last boost, as the account remembers them. */
export const getBoostDurationSetting = (state: RootState, id: string) =>
  getAppSetting(state, buildKey(BOOST_DURATION, id)) as number | undefined;

/** The event in force. Until the first one of a day starts, that is the last one of the day before. */
export function getCurrentScheduleFromParams({ weekday }: DateTime, minutes: number, schedule: HeatingWeek) {
  const [today, yesterday] = [weekday - 1, (weekday + 5) % 7].map(
    (day) => schedule[listDays[day] ?? "monday"],
  );
  return today?.findLast(({ start }) => start <= minutes) ?? yesterday?.at(-1);
}

export function getCurrentScheduleEvent(state: RootState, id: string) {
  const { schedule } = getHeating(state, id).state;
  const time = getCurrentTimeWithTimezone(state);
  return schedule && getCurrentScheduleFromParams(time, time.hour * 60 + time.minute, schedule);
}

/** The target in force. */
export function getHeatingTarget(state: RootState, id: string): number | undefined {
  const mode = getMode(state, id);
  if (mode === "OFF") return getFrostProtection(state, id);
  const { props, state: settings } = getHeating(state, id);
  const isBySchedule = mode === "SCHEDULE" && !props.scheduleOverride;
  const target = isBySchedule ? getCurrentScheduleEvent(state, id)?.value.target : settings.target;
  return target === HEATING_OFF_TARGET ? getFrostProtection(state, id) : target;
}

/** Whether the zone heats ahead of the next event. */
export const getReadyBy = (state: RootState, id: string) =>
  heatingThermostatReaders.operatingStateReason(selectNodeById(state, id)?.featureAttributes) ===
  "OPTIMUM_START";

export function getHeatingStatus(state: RootState, id: string): HeatingStatus {
  if (getMode(state, id) === "OFF") return "OFF";
  const target = getHeatingTarget(state, id) ?? 0;
  if (target <= getFrostProtection(state, id)) return "FROST";
  if (getReadyBy(state, id)) return "PREHEATING";
  return (getTemperature(state, id) ?? target) < target ? "HEATING" : "HEATING_REACHED";
}
