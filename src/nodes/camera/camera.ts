/*
 * Decodes a camera's node into props, state and, where its settings couldn't be read, an error
 * text. The hardware props come from general readers, and the settings are whatever attributes the
 * camera feature carries, gathered by name and then adjusted. The schedules pass through the
 * converters for weeks, and membership of the alarm is worked out from the full list of nodes.
 */
import { record, type Shape, text } from "@/api/shapes";
import { isSecurityLite, nodesOfSecurityDevice } from "../alarm/security-lite";
import { camera } from "../classes";
import { corvelCamera } from "../features";
import { type Decoded, type Profile, sortOrders } from "../profile";
import {
  type Attributes,
  batteryDeviceReaders,
  deviceManagementReaders,
  isFeature,
  physicalDeviceReaders,
  readersOf,
  temperatureSensorReaders,
} from "../readers";
import type { Node } from "../types";
import { cameraEvents, decodeMordell64Schedule } from "./camera-week";

/** Why a camera's settings couldn't be read: what the service answered, or what went wrong on the way. */
type CameraError =
  { response: { code: string; message: string } } | { response?: undefined; status: string; error: string };
const answeredError = record({ response: record({ code: text, message: text }) });
const otherError = record({ status: text, error: text });
/**
 * The answered form is tried first, and the other one only if that doesn't fit. A value that fits
 * neither yields no error.
 */
const cameraError: Shape<CameraError> = (value) => answeredError(value) ?? otherError(value);

export const { cameraId, error } = readersOf(corvelCamera, { cameraId: text, error: cameraError });

/** All that the camera service told of a camera. */
export const all = (attributes: Attributes): Record<string, unknown> =>
  Object.fromEntries(
    (attributes ?? [])
      .filter(isFeature(corvelCamera.featureType))
      .map(({ attribute, value }) => [attribute, value]),
  );

/**
 * The presence of response tells the two forms apart. Code "404" with message "Not found" becomes
 * "404 - Not found".
 */
const describe = (failure: CameraError) =>
  failure.response
    ? `${failure.response.code} - ${failure.response.message}`
    : `${failure.status} - ${failure.error}`;

/**
 * The service calls it state and the app calls it mode; scheduleEncoder turns it back when
 * writing.
 */
const decodeSchedule = decodeMordell64Schedule(({ state }) => ({ mode: state }));
const decodeNotificationSchedule = decodeMordell64Schedule((fields) => fields);

function decodeCamera({ id, featureAttributes }: Node, nodes: readonly Node[]): Decoded {
  const isInAlarm = isSecurityLite(id, nodes);
  const props = {
    hardwareVersion: physicalDeviceReaders.hardwareVersion(featureAttributes),
    temperature: temperatureSensorReaders.temperature(featureAttributes),
    isSecurityLite: isInAlarm,
    battery: batteryDeviceReaders.batteryLevel(featureAttributes),
  };
  // Has to come before the settings are read: with a failure the state stays empty, while the
  // props, which don't depend on the settings, are still given.
  const failure = error(featureAttributes);
  if (failure) return { props, state: {}, error: describe(failure) };

  // Both schedules are taken out because they need converting. The rest goes into the state under
  // the service's own names, so enabled stays there beside its copy activityZonesEnabled.
  const { schedule, notificationSchedule, ...settings } = all(featureAttributes);
  // The fields after the spread replace settings of the same name. A schedule that is missing or
  // can't be read turns into a week without events, not into undefined.
  return {
    props,
    state: {
      ...settings,
      securityZone: isInAlarm ? "Cameras" : undefined,
      schedule: decodeSchedule(cameraEvents(schedule) ?? []),
      notificationSchedule: decodeNotificationSchedule(cameraEvents(notificationSchedule) ?? []),
      activityZonesEnabled: settings.enabled,
      zoneName: deviceManagementReaders.deviceName(featureAttributes),
    },
  };
}

/** A camera is a product and a device alike. */
export const cameraProfile: Profile = {
  typeName: () => camera.TYPE_NAME,
  sortOrder: () => sortOrders.CORVEL_CAMERA,
  capabilities: () => [
    "CAMERA_VIDEO",
    "CAMERA_DETECTION",
    "CAMERA_DEVICE",
    "NOTIFICATIONS",
    "INFORMATION",
    "CHANGE_WIFI",
    "RENAME",
    "DELETE",
    "SECURITY_SOS_ACTION",
    "SECURITY_DASHBOARD",
    "SECURITY_DEVICE",
    "SECURITY_TOGGLE",
    "SECURITY_TRIGGER",
  ],
  decode: decodeCamera,
  relevantNodes: nodesOfSecurityDevice,
};
