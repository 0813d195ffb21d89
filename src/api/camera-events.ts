import { parseAddress } from "@/phone/open-link";
import { toBase64 } from "./bytes";
import {
  cameraEventsURL,
  getCameraDomain,
  isOfCameras,
  locateCameraService,
  masterPlaylistURL,
} from "./camera-addresses";
import { cameraPlatformHeaders, sendForCustomer, sendToCamera } from "./camera-request";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { getSetting } from "./session-access";
import {
  decimal,
  filledText,
  flag,
  listOf,
  record,
  type Shape,
  tableOf,
  text,
  wholeNumber,
  word,
} from "./shapes";
import { hasTokenExpired, refreshTokens } from "./token-refresh";

// What cameras have noticed, as the history tells it. It knows cameras by their serial numbers.

const pictureAddress: Shape<string> = (value) => {
  const address = filledText(value);
  return address && parseAddress(address) ? locateCameraService(address) : undefined;
};

export type WireCameraEvent = NonNullable<ReturnType<typeof cameraEvent>>;
const cameraEvent = record(
  { eventId: filledText },
  {
    cameraId: text,
    /** In seconds, as the end. */
    startTimestamp: decimal,
    endTimestamp: decimal,
    timestamp: decimal,
    eventType: text,
    name: text,
    thumbnailUrls: listOf(pictureAddress),
    recordingState: word<"STARTING" | "IN_PROGRESS" | "COMPLETE">(),
    hasRecording: flag,
  },
);
const cameraEvents = record({ events: listOf(cameraEvent) }, { hasMore: flag });
export type CameraEventPage = NonNullable<ReturnType<typeof cameraEvents>>;

const addressOf = (version: "v1" | "v2", ...path: string[]) =>
  `${cameraEventsURL(getCameraDomain())}/${version}/${pathOf(...path)}`;

/** Keeps the order in which the parts are given. */
const queryOf = (parts: object, ...cameraIds: string[]) =>
  new URLSearchParams([
    ...Object.entries(parts).map(([name, value]) => [name, String(value)]),
    ...cameraIds.map((id) => ["cameraId", id]),
  ]);

interface EventQuery {
  /** The camera's serial number. */
  id: string;
  /** In seconds. */
  from: number;
  to: number;
  limit: number;
  ascending: boolean;
}
export const fetchCameraEvents = handleApi<[EventQuery], CameraEventPage>(
  ({ id, from, to, limit, ascending }) =>
    sendToCamera(
      "GET",
      `${addressOf("v1", "events", "cameras", id)}?${queryOf({ from, to, limit, ascending })}`,
    ),
  { read: cameraEvents },
);

/** How many events there are on each day. The days are the camera's own, as "2024-07-01". */
export const fetchCameraEventsCount = handleApi<
  [{ id: string; from: string; to: string }],
  Record<string, number>
>(
  ({ id, from, to }) =>
    sendToCamera("GET", `${addressOf("v1", "events", "cameras", id, "count")}?${queryOf({ from, to })}`),
  { read: tableOf(wholeNumber) },
);

/** What several cameras have noticed, for the report of an alarm. */
export const getCameraEventsForReport = handleApi<
  [cameraIds: readonly string[], from: number, to: number],
  CameraEventPage
>(
  (cameraIds, from, to) =>
    sendToCamera("GET", `${addressOf("v1", "events", "cameras")}?${queryOf({ from, to }, ...cameraIds)}`),
  { read: cameraEvents },
);

/** The latest event of each camera. */
export const fetchLatestActivity = handleApi<[cameraIds: readonly string[]], CameraEventPage>(
  (cameraIds) =>
    sendToCamera("GET", `${addressOf("v1", "latest-events", "cameras")}?${queryOf({}, ...cameraIds)}`),
  { read: cameraEvents },
);

export const deleteCameraEvent = handleApi<[cameraId: string, eventId: string], Response>(
  (cameraId, eventId) => sendForCustomer("DELETE", addressOf("v2", "cameras", cameraId, "events", eventId)),
  { parseBody: false },
);

export const renameCameraEvent = handleApi<[cameraId: string, eventId: string, name: string], Response>(
  (cameraId, eventId, name) =>
    sendToCamera("PUT", addressOf("v1", "cameras", cameraId, "events", eventId), { name }),
  { parseBody: false },
);

/** Asks whether a recording can be played yet. This service takes the token as it is. */
export const pollTranscoder = handleApi<[cameraId: string, eventId: string], Response>(
  (cameraId, eventId) => {
    const headers = cameraPlatformHeaders();
    const address = `${getSetting("transcodePlatformUrl")}/${pathOf("v1", "cameras", cameraId, "events", eventId)}`;
    return sendToCamera("GET", address, undefined, {
      ...headers,
      Authorization: headers["X-JWT-TOKEN"] ?? "",
    });
  },
  { parseBody: false },
);

/** Playlists name addresses on any host. The session's token is for the cameras' own ones alone. */
const headersFor = (address: string) => (isOfCameras(address) ? cameraPlatformHeaders() : {});
const fetchFile = async (address: string) => sendToCamera("GET", address, undefined, headersFor(address));

/** The same for a player, which sends its requests itself. The token is good for the request. */
export async function prepareFile(address: string) {
  if (hasTokenExpired()) await refreshTokens();
  return { address: locateCameraService(address), headers: headersFor(address) };
}

/** The ways to the recording of an event in each of its sizes. */
export const fetchMasterPlaylist = handleApi<[event: { cameraId: string; eventId: string }], Response>(
  ({ cameraId, eventId }) => fetchFile(masterPlaylistURL(getCameraDomain(), cameraId, eventId)),
  { parseBody: false },
);
export const fetchPlaylist = handleApi<[address: string], Response>(fetchFile, { parseBody: false });

/** A key or a part of a recording, as text. */
export const fetchBase64 = handleApi<[address: string], Response>(
  async (address) => {
    const response = await fetchFile(address);
    if (!response.ok) return response;
    return new Response(toBase64(new Uint8Array(await response.arrayBuffer())), response);
  },
  { parseBody: false },
);
