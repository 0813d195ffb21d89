/*
 * Sends a camera's settings, mode, monitoring schedule and activity zones through RTK Query
 * endpoints that share one base query. A request with a body goes out as a write and one without
 * as a read, so the endpoints choose between them only by giving a body. Reads are tagged with the
 * camera's id and writes invalidate that tag, so reads still in use are fetched again after a
 * change. The two exported read functions go round the cache and ask the service directly.
 */
import { type BaseQueryFn, createApi } from "@reduxjs/toolkit/query";
import {
  type MonitoringSchedule,
  requestCameraSettings,
  type SettingsDocument,
  type SettingsRequest,
  settingPaths,
  settingsDocument,
  type ZoneSettings,
} from "@/api/camera-settings";
import { dataOf } from "@/api/held";
import { handleApi } from "@/api/request";

/**
 * The values of these constants become the endpoint names, and other modules take the endpoints by
 * those names, as getCameraSettings from cameraApi.endpoints, so a changed value breaks them.
 */
export const GET_CAMERA_SETTINGS = "getCameraSettings";
export const GET_CAMERA_ACTIVITY_ZONES = "getCameraActivityZones";
export const SET_CAMERA_SETTINGS = "setCameraSettings";
export const SET_CAMERA_MODE = "setCameraMode";
export const SET_CAMERA_MONITORING_SCHEDULE = "setCameraMonitoringSchedule";
export const SET_CAMERA_ACTIVITY_ZONES = "setCameraActivityZones";

const read = handleApi(requestCameraSettings, { read: settingsDocument });
const write = handleApi(requestCameraSettings, { parseBody: false });

const baseQuery: BaseQueryFn<SettingsRequest, unknown, Error> = async (request) => {
  // An empty object still counts as a body and is written; only a missing one makes a read.
  const [data, error] = await (request.body ? write : read)(request);
  if (error) return { error };
  // What a write answers tells nothing.
  return { data: request.body ? null : data };
};

/** Of a camera that has none yet, the service may not speak of them. */
const withZones = (zones: SettingsDocument): SettingsDocument => ({ activityZones: [], ...zones });

/** What a change is made on. The cache could answer with a read that began before the last change. */
export const readSettings = (id: string) => dataOf(read({ path: settingPaths.all(id) }));
/**
 * A direct read doesn't pass the endpoint's transformResponse, so the empty list of zones has to
 * be filled in here too.
 */
export const readZones = async (id: string) =>
  withZones(await dataOf(read({ path: settingPaths.zones(id) })));

/** A camera by its serial number. */
interface OfCamera {
  id: string;
}
/**
 * Result and error are ignored, so a refused write also makes the reads fetch again and show what
 * the service really holds.
 */
const ofCamera = (_: unknown, __: unknown, { id }: OfCamera) => [{ type: "camera" as const, id }];
const tagOf = (_: unknown, __: unknown, id: string) => [{ type: "camera" as const, id }];

/** Reads and writes what the camera service holds. Screens see it with the camera's node. */
export const cameraApi = createApi({
  reducerPath: "cameraApi",
  baseQuery,
  tagTypes: ["camera"],
  keepUnusedDataFor: 5,
  endpoints: (build) => ({
    [GET_CAMERA_SETTINGS]: build.query<SettingsDocument, string>({
      query: (id) => ({ path: settingPaths.all(id) }),
      providesTags: tagOf,
    }),
    [GET_CAMERA_ACTIVITY_ZONES]: build.query<SettingsDocument, string>({
      query: (id) => ({ path: settingPaths.zones(id) }),
      transformResponse: withZones,
      providesTags: tagOf,
    }),
    [SET_CAMERA_SETTINGS]: build.mutation<null, OfCamera & { settings: SettingsDocument }>({
      query: ({ id, settings }) => ({ path: settingPaths.all(id), body: settings }),
      invalidatesTags: ofCamera,
    }),
    [SET_CAMERA_MODE]: build.mutation<null, OfCamera & { mode: string }>({
      query: ({ id, mode }) => ({ path: settingPaths.mode(id), body: { mode } }),
      invalidatesTags: ofCamera,
    }),
    [SET_CAMERA_MONITORING_SCHEDULE]: build.mutation<null, OfCamera & { settings: MonitoringSchedule }>({
      query: ({ id, settings }) => ({ path: settingPaths.schedule(id), body: settings }),
      invalidatesTags: ofCamera,
    }),
    [SET_CAMERA_ACTIVITY_ZONES]: build.mutation<null, OfCamera & { activityZones: ZoneSettings }>({
      query: ({ id, activityZones }) => ({ path: settingPaths.zones(id), body: activityZones }),
      invalidatesTags: ofCamera,
    }),
  }),
});
