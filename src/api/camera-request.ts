import { v4 as createId } from "uuid";
import { appInfo } from "@/phone/app-info";
import { now } from "@/phone/clock";
import { phoneId } from "@/phone/phone-id";
import { phoneProfile } from "@/phone/profile";
import { locateCameraService } from "./camera-addresses";
import { mediaType } from "./mordell";
import { FORBIDDEN } from "./platform-errors";
import { APIError, impatientFetch } from "./request";
import { getSessionToken, session } from "./session-access";

/** Marks all requests of one run of the app. */
export const trackingId = createId();

/** Only some browsers know it. */
const getConnectionType = () =>
  (navigator as { connection?: { type?: string; effectiveType?: string } }).connection?.type;

interface HeaderOptions {
  isVendorAccept?: boolean;
  withBearer?: boolean;
  token?: string;
  requestId?: string;
}

export function cameraPlatformHeaders(options: HeaderOptions = {}): Record<string, string> {
  const {
    isVendorAccept = false,
    withBearer = true,
    token = getSessionToken(),
    requestId = trackingId,
  } = options;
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
    "X-REQUEST-ID": requestId,
    "X-CREATION-TIMESTAMP": new Date(now()).toISOString(),
    "X-JWT-TOKEN": token,
  };
  return Object.fromEntries(
    Object.entries(headers).filter((header): header is [string, string] => header[1] !== undefined),
  );
}

/** Sends a request to one of the cameras' services. */
export const sendToCamera = (
  method: string,
  address: string,
  body?: object,
  headers = cameraPlatformHeaders(),
) =>
  impatientFetch(locateCameraService(address), {
    method,
    headers,
    body: body && JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: method !== "GET",
  });

/** The same for what only a customer may do. The support staff is told so, and nothing is sent. */
export const sendForCustomer: typeof sendToCamera = async (...request) => {
  if (session().isSupport()) {
    session().alertCustomersOnly();
    throw new APIError({ code: FORBIDDEN.status, alertRequested: true }, "Only customers may do this");
  }
  return sendToCamera(...request);
};
