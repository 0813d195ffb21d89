import { createAction } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { typeNames } from "@/nodes/profile";
import { dayKeyOf } from "./days";
import type { EventPage } from "./event-pages";

interface ById {
  /** Of the device. */
  id: string;
}

/** A day as its key or as a moment in it. */
export type Day = string | DateTime;
const toKey = (day: Day = "") => (DateTime.isDateTime(day) ? dayKeyOf(day) : day);
const withDay = ({ id, day }: ById & { day?: Day }) => ({ payload: { id, day: toKey(day) } });

/** The log of one kind of device. All of them work the same way. */
const defineEventLog = (name: string, deviceType: string) => ({
  deviceType,
  /** The log has opened: it is read again and again until it is unloaded. */
  loadPage: createAction<ById>(`corvel/${name}/LOAD_PAGE`),
  unloadPage: createAction<ById>(`corvel/${name}/UNLOAD_PAGE`),
  pageReady: createAction<ById>(`corvel/${name}/PAGE_READY`),
  /** Reads the events back to that day; without one those of today. */
  changeSelectedDay: createAction(`corvel/${name}/CHANGE_SELECTED_DAY`, withDay),
  /** The user has come to another day. */
  changeEventsCurrentDay: createAction(`corvel/${name}/CHANGE_EVENTS_CURRENT_DAY`, withDay),
  /** With the day that was asked for, and that on which it was. */
  receiveEvents: createAction<EventPage & { day?: string; readOn: string }>(`corvel/${name}/RECEIVE_EVENTS`),
  receiveEventsError: createAction<ById>(`corvel/${name}/RECEIVE_EVENTS_ERROR`),
});
export type EventLogActions = ReturnType<typeof defineEventLog>;

export const motionSensorLog = defineEventLog("motion-sensor", typeNames.MOTION_SENSOR);
export const contactSensorLog = defineEventLog("contact-sensor", typeNames.CONTACT_SENSOR);
/** Of an audio hub. */
export const quentaLog = defineEventLog("quenta", typeNames.QUENTA);

export const eventLogActions: readonly EventLogActions[] = [motionSensorLog, contactSensorLog, quentaLog];
