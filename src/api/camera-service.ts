import { now } from "@/phone/clock";
import { phoneId } from "@/phone/phone-id";
import {
  cameraCommandURL,
  cameraFirmwareURL,
  cameraStreamURL,
  getCameraDomain,
  locateCameraService,
} from "./camera-addresses";
import { cameraPlatformHeaders, sendToCamera, trackingId } from "./camera-request";
import { pathOf } from "./platform";
import { handleApi, impatientFetch } from "./request";
import { listOf, text } from "./shapes";

/** A camera is known by its serial number here. */
const pathOfCamera = (serial: string, ...rest: string[]) => `/${pathOf("v1", "cameras", serial, ...rest)}`;

interface LatestFirmware {
  latestVersion: string;
  upgradeRequired: boolean;
}

export const fetchLatestFirmwareVersion = handleApi<
  [serial: string, model: string, version: string],
  LatestFirmware
>((serial, model, version) => {
  const query = new URLSearchParams({ model, version });
  return sendToCamera(
    "GET",
    `${cameraFirmwareURL(getCameraDomain())}${pathOfCamera(serial, "firmware")}?${query}`,
  );
});

/** Answers with the status 202 when the camera begins to install the version, and 200 when it needn't. */
export const upgradeCameraFirmware = handleApi<[serial: string, model: string, version: string], Response>(
  (serial, model, version) =>
    sendToCamera("POST", cameraFirmwareURL(getCameraDomain()) + pathOfCamera(serial, "firmware"), {
      model,
      version,
    }),
  { parseBody: false },
);

/** What the camera can do, in the service's own words. */
export const fetchCapabilities = handleApi<[serial: string], string[]>(
  (serial) => sendToCamera("GET", cameraCommandURL(getCameraDomain()) + pathOfCamera(serial, "capabilities")),
  { read: listOf(text) },
);

/** Has a camera do something. */
export const sendCommand = handleApi<[serial: string, command: string, payload?: object], Response>(
  (serial, command, payload) =>
    sendToCamera("POST", cameraCommandURL(getCameraDomain()) + pathOfCamera(serial, "commands"), {
      command,
      payload,
    }),
  { parseBody: false },
);

interface Stream {
  /** The camera's serial number. */
  cameraId: string;
  userId: string;
  state: "play" | "stop";
}

/** Has a camera begin or end to send its picture to this phone. */
export const changeStreamState = handleApi<[Stream], Response>(
  ({ cameraId, userId, state }) => {
    const path = pathOf("v1", "streams", "cameras", cameraId, "users", userId, "devices", phoneId);
    const body = {
      state,
      requestId: trackingId,
      creationTimestamp: new Date(now()).toISOString(),
      deviceType: "mobile",
    };
    return impatientFetch(locateCameraService(`${cameraStreamURL(getCameraDomain())}/${path}`), {
      method: state === "stop" ? "DELETE" : "PUT",
      headers: cameraPlatformHeaders(),
      body: JSON.stringify(body),
      // The end may come as the page closes.
      keepalive: true,
    });
  },
  { parseBody: false },
);
