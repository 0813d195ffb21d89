import type { CameraEventPage } from "@/api/camera-events";
import { pathOf } from "@/api/platform";
import { fetchRequest } from "./rest-client";

// The cameras' services for whoever has a token of their own. Cameras go by their serial numbers, times are in seconds.

const withToken = (token: string) => ({ "X-JWT-TOKEN": token });
export const buildHeaders = (token: string) => ({ ...withToken(token), "Content-Type": "application/json" });

const read = (baseUrl: string, token: string, ...path: string[]) =>
  fetchRequest(`${baseUrl}/${pathOf(...path)}`, { method: "GET", headers: withToken(token) });
const write = (baseUrl: string, token: string, body: object, ...path: string[]) =>
  fetchRequest(`${baseUrl}/${pathOf(...path)}`, {
    method: "PUT",
    headers: buildHeaders(token),
    body: JSON.stringify(body),
  });

const SETTINGS = ["v2", "settings"] as const;
const ZONES = [...SETTINGS, "activity-zones", "cameras"] as const;

export const getCameraSettings = (baseUrl: string, token: string, cameraId: string) =>
  read(baseUrl, token, ...SETTINGS, cameraId);
export const saveCameraSettings = (baseUrl: string, token: string, cameraId: string, settings: object) =>
  write(baseUrl, token, settings, ...SETTINGS, cameraId);
export const changeCameraMode = (baseUrl: string, token: string, cameraId: string, body: object) =>
  write(baseUrl, token, body, ...SETTINGS, "mode", cameraId);
export const setCameraMonitoringSchedule = (baseUrl: string, token: string, cameraId: string, body: object) =>
  write(baseUrl, token, body, ...SETTINGS, "monitoring-schedule", cameraId);
export const getCameraActivityZones = (baseUrl: string, token: string, cameraId: string) =>
  read(baseUrl, token, ...ZONES, cameraId);
export const setCameraActivityZones = (baseUrl: string, token: string, cameraId: string, body: object) =>
  write(baseUrl, token, body, ...ZONES, cameraId);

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
    baseUrl,
    token,
    { state },
    ...["v1", "streams", "cameras", cameraId, "users", userId, "devices", deviceId],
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
