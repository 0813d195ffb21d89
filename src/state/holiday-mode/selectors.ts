import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { DateTime } from "luxon";
import { getHolidayModeState, type HolidayMode } from "@/nodes/heating/holiday";
import { findChannels, findHolidayKeeper } from "@/nodes/heating/holiday-keepers";
import type { FeatureAttribute, Node } from "@/nodes/types";
import { findCurrentEvent, type WeeklySchedule } from "@/nodes/weekly";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { FROST_VALUE } from "@/state/heating-control/constants";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getFrostProtection, getOnline } from "@/state/heating-control/readers";
import {
  getAllZonesOffline,
  getHeatingProducts,
  getHeatingZones,
  isAnyZoneOffline,
} from "@/state/heating-control/selectors";
import { DEFAULT_TIMEZONE, getTimezone } from "@/state/hub/selectors";
import { selectAllNodes } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { holidayModeMessages as messages } from "./messages";

type Attributes = readonly FeatureAttribute[];

/** Without the values that the home hasn't accepted yet: a page must not change before the holiday does. */
const acceptedValues = (attributes: Attributes) =>
  attributes.flatMap((attribute) =>
    attribute.request && !attribute.request.isTaken ? (attribute.request.reported ?? []) : attribute,
  );

const readHolidays = (nodes: readonly Node[], toValues: (attributes: Attributes) => Attributes) =>
  new Map(
    findChannels(nodes).map((channel) => {
      const keeper = findHolidayKeeper(channel, nodes);
      return [channel.id, getHolidayModeState(undefined, toValues(keeper?.featureAttributes ?? []))];
    }),
  );

/** The holiday of each product, by its id. Some zones may have one that others have not taken. */
const getHolidays = createSelector([selectAllNodes], (nodes) => readHolidays(nodes, acceptedValues), {
  memoizeOptions: { resultEqualityCheck: isEqual },
});

const getHoliday = (state: RootState, id: string) => getHolidays(state).get(id) ?? {};

const getSetHolidays = createSelector([getHolidays], (holidays) =>
  [...holidays.values()].filter(({ isEnabled }) => isEnabled),
);

/** Whether a holiday is set, in force or still to come. */
export const getIsHolidayModeEnabled = (state: RootState) => getSetHolidays(state).length > 0;
/** Whether one is in force. A product that says that it has none is left out; one that can't tell rests with the others. */
export const getIsActive = (state: RootState, id = "") =>
  getSetHolidays(state).some(({ isActive }) => isActive) && getHoliday(state, id).isEnabled !== false;
/** Whether one keeps this zone, valve or hot water from following anybody. */
export const getIsOnHoliday = (state: RootState, id: string) => getHoliday(state, id).isActive === true;

const findLast = (holidays: readonly Partial<HolidayMode>[]) =>
  holidays
    .flatMap(({ schedule }) => schedule ?? [])
    .sort((a, b) => Date.parse(b.endDateTime) - Date.parse(a.endDateTime))
    .at(0);

/** The settings of the holiday that ends last. */
export const getHolidaySchedule = createSelector([getSetHolidays], findLast);

/** The same with what the home hasn't accepted yet. */
const getWantedHolidays = createSelector([selectAllNodes], (nodes) =>
  [...readHolidays(nodes, (attributes) => attributes).values()].filter(({ isEnabled }) => isEnabled),
);
/** A change begins with that, or it would take the last one back. */
export const getWantedHolidaySchedule = createSelector([getWantedHolidays], findLast);
/** Whether a holiday is being set or ended. */
export const getIsHolidayUnderWay = (state: RootState) =>
  getWantedHolidays(state).length > 0 !== getIsHolidayModeEnabled(state);

/** When the home is back to normal, in the home's time. */
export const getHolidayModeEnd = createSelector(
  [getHolidaySchedule, getTimezone],
  (schedule, zone = DEFAULT_TIMEZONE) => schedule && DateTime.fromISO(schedule.endDateTime, { zone }),
);

interface Setting {
  mode?: string;
  target?: number;
  /** Of hot water. */
  status?: string;
}

/** What a product does when there is no holiday. A boost is over by the end of one. */
function getUsualSetting(state: RootState, id: string): Setting {
  const product = getProductItemById(state, { id });
  const isPutAside = getHoliday(state, id).isActive || product?.state.mode === "BOOST";
  const setting = ((isPutAside && product?.props.previous) || product?.state || {}) as Setting;
  const schedule = product?.state.schedule as WeeklySchedule<Setting> | undefined;
  const end = getHolidayModeEnd(state);
  if (setting.mode !== "SCHEDULE" || !schedule || !end) return setting;
  const event = findCurrentEvent(schedule, end.weekday - 1, end.hour * 60 + end.minute);
  return { ...setting, ...event?.value };
}

const isResting = (state: RootState, id: string, isLeaving: boolean) =>
  isLeaving && getHoliday(state, id).isEnabled === true;

/** What a zone or a valve holds during the holiday, or after it. */
export function getHolidayModeDisplayTemperature(state: RootState, id: string, isLeaving = false) {
  const { mode, target } = getUsualSetting(state, id);
  const temperature = isResting(state, id, isLeaving) ? getHoliday(state, id).schedule?.temperature : target;
  const isHeated = isResting(state, id, isLeaving) || mode !== "OFF";
  if (isHeated && temperature === undefined) return undefined;
  return isHeated && Number(temperature) > getFrostProtection(state, id) ? temperature : FROST_VALUE;
}

const modeMessages: Record<string, MessageDescriptor> = {
  MANUAL: heatingMessages.modeManual,
  SCHEDULE: heatingMessages.modeSchedule,
  OFF: heatingMessages.modeOff,
};

export const getReturningHeatingSubtext = (state: RootState, id: string) =>
  modeMessages[getUsualSetting(state, id).mode ?? "OFF"];

export function getLeavingHeatingSubtext(state: RootState, id: string, isFrosty: boolean) {
  if (!isResting(state, id, true)) return getReturningHeatingSubtext(state, id);
  return isFrosty ? messages.frostProtection : messages.holidayTemperature;
}

/** Whether the water is hot once the holiday is over. */
export function getIsHotWaterReturning(state: RootState, id: string): boolean {
  const { mode, status } = getUsualSetting(state, id);
  return mode === "SCHEDULE" ? status === "ON" : mode === "MANUAL";
}

export interface HotWaterSubtext {
  statusMessage: MessageDescriptor;
  mode?: MessageDescriptor;
}

export const getReturningHotWaterSubtext = (state: RootState, id: string): HotWaterSubtext => ({
  statusMessage: getIsHotWaterReturning(state, id) ? messages.on : messages.off,
  mode: getUsualSetting(state, id).mode === "SCHEDULE" ? heatingMessages.modeSchedule : undefined,
});

export const getLeavingHotWaterSubtext = (state: RootState, id: string): HotWaterSubtext =>
  isResting(state, id, true) ? { statusMessage: messages.off } : getReturningHotWaterSubtext(state, id);

/** Whether a setting of a heating device can't be changed because a zone is out of reach. A holiday needs all zones. */
export function showZoneOfflineAlert(
  state: RootState,
  { id: deviceId, item }: { id: string; item: string },
): boolean {
  if (item === "HOLIDAY_MODE") return isAnyZoneOffline(state);
  const zone = getDeviceZoneId(state, { id: deviceId });
  return getHeatingProducts(state).some(({ id, props }) => props.zone === zone && !getOnline(state, id));
}

/** Whether nothing that heats rooms or water can be told that a holiday is over. */
export const getIsHomeOutOfReach = (state: RootState) =>
  getHeatingZones(state).length > 0 && getAllZonesOffline(state);
