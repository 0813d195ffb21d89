import { v4 as createId } from "uuid";
import { appInfo } from "@/phone/app-info";
import { now } from "@/phone/clock";
import { phoneId } from "@/phone/phone-id";
import { phoneProfile } from "@/phone/profile";
import {
  cameraCommandURL,
  cameraFirmwareURL,
  getCameraDomain,
  locateCameraService,
} from "./camera-addresses";
import { mediaType } from "./mordell";
import { pathOf } from "./platform";
import { handleApi, impatientFetch } from "./request";
import { getSessionToken } from "./session-access";

/** Marks all requests of one run of the app. */
export const trackingId = createId();

/** Only some browsers know it. */
const getConnectionType = () =>
  (navigator as { connection?: { type?: string; effectiveType?: string } }).connection?.type;

interface HeaderOptions {
  isVendorAccept?: boolean;
  withBearer?: boolean;
  token?: string;
}

export function cameraPlatformHeaders(options: HeaderOptions = {}): Record<string, string> {
  const { isVendorAccept = false, withBearer = true, token = getSessionToken() } = options;
  const { system, version, locales } = phoneProfile.get();
  const headers = {
    Accept: isVendorAccept ? mediaType("6.5") : "application/json",
    "X-Pellox-Client": system,
    "X-APP-VERSION": `${appInfo.version} (${appInfo.buildNumber})`,
    Authorization: withBearer ? `Bearer ${token}` : undefined,
    "Content-Type": "application/json",
    "X-DEVICE-ID": phoneId,
    "X-DEVICE-TYPE": "mobile",
    "X-LOCATION": locales[0]?.split(/[-_]/)[1],
    "X-NETWORK-TYPE": getConnectionType(),
    "X-OS": system,
    "X-OS-VERSION": String(version),
    "X-REQUEST-ID": trackingId,
    "X-CREATION-TIMESTAMP": new Date(now()).toISOString(),
    "X-JWT-TOKEN": token,
  };
  return Object.fromEntries(
    Object.entries(headers).filter((header): header is [string, string] => header[1] !== undefined),
  );
}

const send = (method: string, url: string, body?: object) =>
  impatientFetch(locateCameraService(url), {
    method,
    headers: cameraPlatformHeaders(),
    body: body && JSON.stringify(body),
  });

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
  return send("GET", `${cameraFirmwareURL(getCameraDomain())}${pathOfCamera(serial, "firmware")}?${query}`);
});

/** Answers with the status 202 when the camera begins to install the version, and 200 when it needn't. */
export const upgradeCameraFirmware = handleApi<[serial: string, model: string, version: string], Response>(
  (serial, model, version) =>
    send("POST", cameraFirmwareURL(getCameraDomain()) + pathOfCamera(serial, "firmware"), { model, version }),
  { parseBody: false },
);

export const sendCameraCommand = handleApi<[serial: string, command: "reboot" | "reset"], Response>(
  (serial, command) =>
    send("POST", cameraCommandURL(getCameraDomain()) + pathOfCamera(serial, "commands"), { command }),
  { parseBody: false },
);
