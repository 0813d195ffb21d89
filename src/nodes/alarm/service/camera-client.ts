import type { CameraEventPage } from "@/api/camera-events";
import { settingPaths } from "@/api/camera-settings";
import { pathOf } from "@/api/platform";
import { fetchRequest } from "./rest-client";

// The cameras' services for whoever has a token of their own. Cameras go by their serial numbers, times are in seconds.

const withToken = (token: string) => ({ "X-JWT-TOKEN": token });
export const buildHeaders = (token: string) => ({ ...withToken(token), "Content-Type": "application/json" });

const write = (url: string, token: string, body: object) =>
  fetchRequest(url, { method: "PUT", headers: buildHeaders(token), body: JSON.stringify(body) });

const reading =
  (toPath: (cameraId: string) => string) => (baseUrl: string, token: string, cameraId: string) =>
    fetchRequest(`${baseUrl}/v2/settings/${toPath(cameraId)}`, { method: "GET", headers: withToken(token) });
const writing =
  (toPath: (cameraId: string) => string) =>
  (baseUrl: string, token: string, cameraId: string, body: object) =>
    write(`${baseUrl}/v2/settings/${toPath(cameraId)}`, token, body);

export const getCameraSettings = reading(settingPaths.all);
export const saveCameraSettings = writing(settingPaths.all);
export const changeCameraMode = writing(settingPaths.mode);
export const setCameraMonitoringSchedule = writing(settingPaths.schedule);
export const getCameraActivityZones = reading(settingPaths.zones);
export const setCameraActivityZones = writing(settingPaths.zones);

interface StreamState {
  userId: string;
  deviceId: string;
  state: string;
}
/** Begins or ends a live stream. */
export const changeCameraState = (
  baseUrl: string,
  token: string,
  cameraId: string,
  { userId, deviceId, state }: StreamState,
) =>
  write(
    `${baseUrl}/${pathOf("v1", "streams", "cameras", cameraId, "users", userId, "devices", deviceId)}`,
    token,
    { state },
  );

const readEvents = (baseUrl: string, token: string, path: string, query: [string, unknown][]) =>
  fetchRequest<CameraEventPage>(
    `${baseUrl}/v1/events/cameras/${path}?${query
      .map(([name, value]) => `${name}=${encodeURIComponent(String(value ?? ""))}`)
      .join("&")}`,
    { method: "GET", headers: buildHeaders(token) },
  );
const limitTo = (limit?: number): [string, unknown][] => (limit ? [["limit", limit]] : []);

export const getCameraEvents = (
  baseUrl: string,
  token: string,
  cameraId: string,
  from: number,
  to: number,
  limit?: number,
) =>
  readEvents(baseUrl, token, encodeURIComponent(cameraId), [
    ["to", to],
    ["from", from],
    ["ascending", false],
    ...limitTo(limit),
  ]);

/** The events of several cameras, the newest first. */
export const getCamerasEvents = (
  baseUrl: string,
  token: string,
  cameraIds: readonly string[],
  from: number,
  to: number,
  limit?: number,
  excludedEventIds?: readonly string[],
) =>
  readEvents(baseUrl, token, "", [
    ...cameraIds.map((id): [string, unknown] => ["cameraId", id]),
    ["to", to],
    ["from", from],
    ["ascending", false],
    ["excludedEventIds", excludedEventIds?.join(",")],
    ...limitTo(limit),
  ]);
