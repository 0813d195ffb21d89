import { now } from "@/phone/clock";
import { camera } from "../classes";
import type { AlarmEvent } from "./alarm-event";
import type { AlarmReport } from "./security-state";

// What happened during an alarm.

/** What sensors notice. */
export const SECURITY_REPORT_EVENT_TYPE = {
  motionStarted: "MOTION_STARTED",
  motionEnded: "MOTION_ENDED",
  motionDetected: "MOTION_DETECTED",
  contactOpen: "CONTACT_OPEN",
  contactClosed: "CONTACT_CLOSED",
} as const;
const { motionStarted, motionEnded, motionDetected, contactOpen, contactClosed } = SECURITY_REPORT_EVENT_TYPE;

/** What a sensor has noticed, and until when. */
export type ReportAlarmEvent = AlarmEvent & { end?: number };

/** What a report lists. Only what sensors have noticed has an end of its own in the list. */
interface Listed {
  productId?: string;
  eventType?: string;
  timestamp: number;
}
const hasType = (event: Listed, type: string) => event.eventType === type;

/**
 * Puts the end of something to its start, step by step. An end closes the last open start of its own device: another
 * sensor may still notice something.
 */
export const eventReducer =
  (startType: string, endType: string, ignoredType?: string) =>
  <Event extends Listed>(events: readonly Event[], event: Event): Event[] => {
    if (ignoredType && hasType(event, ignoredType)) return [...events];
    if (!hasType(event, endType)) return [...events, event];
    if (events.length === 0) return [];
    const starts = events.filter((other) => hasType(other, startType));
    const open = starts.findLast((other) => other.productId === event.productId && !("end" in other));
    if (open) return events.map((other) => (other === open ? { ...open, end: event.timestamp } : other));
    return starts.length > 0 ? [...events] : [...events, event];
  };

const foldFrom = (startType: string, endType: string, ignoredType?: string) => {
  const step = eventReducer(startType, endType, ignoredType);
  return <Event extends Listed>(events: readonly Event[]): readonly Event[] =>
    events.some((event) => hasType(event, startType)) ? events.reduce<Event[]>(step, []) : events;
};
export const motionEventReducer = foldFrom(motionStarted, motionEnded, motionDetected);
export const contactEventReducer = foldFrom(contactOpen, contactClosed);

export const isCameraEvent = ({ nodeType }: Pick<AlarmEvent, "nodeType">) => nodeType === camera.NODE_TYPE;

export type ReportCamera = Pick<AlarmEvent, "productId" | "hardwareIdentifier" | "name">;

/** The cameras that an alarm has heard of, each once. */
export function getCamerasFromEvents(events: readonly AlarmEvent[]): ReportCamera[] {
  const cameras = new Map<string, ReportCamera>();
  for (const { productId, hardwareIdentifier, name } of events.filter(isCameraEvent)) {
    if (!cameras.has(hardwareIdentifier)) {
      cameras.set(hardwareIdentifier, { productId, hardwareIdentifier, name });
    }
  }
  return [...cameras.values()];
}

const SECOND = 1000;
/** Cameras begin to record a moment before the alarm goes off, in seconds. */
const LEAD = 5;
const toSeconds = (time: number) => Math.floor(time / SECOND);

/** The time in which cameras have recorded an alarm, as their service counts it. One that goes on ends now. */
export const getRecordedTime = ({ start, end = now() }: Pick<AlarmReport, "start" | "end">) => ({
  from: toSeconds(start) - LEAD,
  to: toSeconds(end),
});
