import { createAction } from "@reduxjs/toolkit";

const named = (name: string) => `corvel/install-leak-sensor/${name}`;

/** What the sensor has told over its own access point. */
export const receiveLeakSensorData = createAction<Record<string, unknown>>(named("RECEIVE_LEAK_SENSOR_DATA"));
export const setInstalledDeviceId = createAction<string>(named("SET_INSTALLED_DEVICE_ID"));

/** How far the phone has come with the sensor. */
export const connectionStatuses = {
  SEARCHING: "SEARCHING",
  NOT_FOUND: "NOT_FOUND",
  CONNECTING: "CONNECTING",
  CONFIGURING: "CONFIGURING",
  NO_CONNECTION: "NO_CONNECTION",
  NO_PERMISSION: "NO_PERMISSION",
} as const;
export type ConnectionStatus = keyof typeof connectionStatuses;
export const leakConnectionStatusUpdate = createAction<string | null>(named("LEAK_CONNECTION_STATUS_UPDATE"));

interface SensorPoll {
  /** The sensor has been given the home's network before, and may still come by that. */
  mayArrive: boolean;
  isUpdate: boolean;
}
/** Waits until the phone reaches the sensor in the sensor's own network. */
export const startPollLeakSensorData = createAction<SensorPoll>(named("START_POLL_LEAK_SENSOR_DATA"));
export const stopPollLeakSensorData = createAction(named("STOP_POLL_LEAK_SENSOR_DATA"));
export const startDeviceRegistration = createAction(named("START_DEVICE_REGISTRATION"));
export const stopDeviceRegistration = createAction(named("STOP_DEVICE_REGISTRATION"));

/** Has the sensor look for networks. */
export const requestWifiList = createAction(named("REQUEST_WIFI_LIST"));
/** The user has picked a network, or wants to type one in. */
export const showWifiForm = createAction<{ name?: string; isSecure: boolean }>(named("SHOW_WIFI_FORM"));
export const sendWifiCredentials = createAction<{ name: string; password: string }>(
  named("SEND_WIFI_CREDENTIALS"),
);

/** Waits until the platform knows the sensor; on an update, until the sensor has reported anew. */
export const startPollDevicePlatformStatus = createAction<{ isUpdate?: boolean }>(
  named("START_POLL_DEVICE_PLATFORM_STATUS"),
);
export const stopPollDevicePlatformStatus = createAction(named("STOP_POLL_DEVICE_PLATFORM_STATUS"));

/** The sensor is set up. It gets its place on the dashboard. */
export const finishOnboarding = createAction<{ deviceId: string }>(named("FINISH_ONBOARDING"));

interface Tracked {
  screenId: string;
  eventId: string;
}
export const trackStopTap = createAction<Tracked>(named("TRACK_STOP_TAP"));
export const trackGoToPhoneSettings = createAction<Tracked>(named("TRACK_GO_TO_PHONE_SETTINGS"));
export const trackConnect = createAction<Tracked>(named("TRACK_CONNECT"));
