import { v4 as createId } from "uuid";
import { cameraPlatformURL, getCameraDomain } from "./camera-addresses";
import { cameraPlatformHeaders, sendForCustomer, sendToCamera } from "./camera-request";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { record } from "./shapes";

// A camera's settings lie at a service of their own, which knows cameras by their serial numbers.

/** All settings of a camera. A write of some gives the others back as they are, so nothing of it may get lost. */
export type SettingsDocument = Record<string, unknown>;
export const settingsDocument = record({});

export interface MonitoringSchedule {
  enabled?: unknown;
  schedule?: unknown;
}
export interface ZoneSettings {
  activityZones?: unknown;
  enabled?: boolean;
}

/** Where the service keeps each part of the settings. */
export const settingPaths = {
  all: (serial: string) => pathOf(serial),
  mode: (serial: string) => pathOf("mode", serial),
  schedule: (serial: string) => pathOf("monitoring-schedule", serial),
  zones: (serial: string) => pathOf("activity-zones", "cameras", serial),
};

const addressOf = (path: string) => `${cameraPlatformURL(getCameraDomain())}/v2/settings/${path}`;

export interface SettingsRequest {
  path: string;
  /** What is written; without it the settings are read. */
  body?: object;
}

/** The request of the store's own reader and writer of settings. The token alone signs it. */
export function requestCameraSettings({ path, body }: SettingsRequest): Promise<Response> {
  const headers = cameraPlatformHeaders({ withBearer: false, requestId: createId() });
  return body
    ? sendForCustomer("PUT", addressOf(path), body, headers)
    : sendToCamera("GET", addressOf(path), undefined, headers);
}

const reading = (toPath: (serial: string) => string) =>
  handleApi<[serial: string], SettingsDocument>((serial) => sendToCamera("GET", addressOf(toPath(serial))), {
    read: settingsDocument,
  });
const writing = <Given>(toPath: (serial: string) => string, toBody: (given: Given) => object) =>
  handleApi<[serial: string, given: Given], Response>(
    (serial, given) => sendForCustomer("PUT", addressOf(toPath(serial)), toBody(given)),
    { parseBody: false },
  );

export const getCameraSettings = reading(settingPaths.all);
export const getCameraActivityZones = reading(settingPaths.zones);
export const setCameraSettings = writing(settingPaths.all, (settings: SettingsDocument) => settings);
export const setCameraMode = writing(settingPaths.mode, (mode: string) => ({ mode }));
export const setCameraMonitoringSchedule = writing(settingPaths.schedule, (week: MonitoringSchedule) => week);
export const setCameraActivityZones = writing(settingPaths.zones, (zones: ZoneSettings) => zones);
