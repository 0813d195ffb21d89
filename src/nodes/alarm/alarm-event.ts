import { now } from "@/phone/clock";
import { toMilliseconds } from "../readers";

/** What a device of the alarm did, as the home's activity lists it. */
export interface ActivityEvent {
  deviceNodeID: string;
  deviceName: string;
  timestamp?: string | number;
  eventType: string;
  deviceNodeType: string;
  deviceNodeAddress: string;
}

/** The same for an alarm report. What has no time has just happened. */
export const formatAlarmEvent = (event: ActivityEvent) => ({
  productId: event.deviceNodeID,
  name: event.deviceName,
  timestamp: toMilliseconds(event.timestamp ?? now()),
  eventType: event.eventType,
  nodeType: event.deviceNodeType,
  hardwareIdentifier: event.deviceNodeAddress,
});
export type AlarmEvent = ReturnType<typeof formatAlarmEvent>;
