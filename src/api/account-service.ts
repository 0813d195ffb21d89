import { appInfo } from "@/phone/app-info";
import { mediaType } from "./mordell";
import { handleApi, impatientFetch, userAgent } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting, sessionHeader } from "./session-access";
import { listOf, record, type Shape, text, wholeNumber } from "./shapes";

const CLIENT = `${appInfo.version} build ${appInfo.buildNumber}`;

/** An address of the account service, whose base ends in a slash. */
const getEndpointUrl = (path: string) => getSetting("oneCorvel:url") + path;

const getSetupHeaders = (): Record<string, string> => ({
  "Content-Type": "application/json",
  "x-api-key": getSetting("oneCorvel:apiKey"),
  "x-Ostrel-client": CLIENT,
  ...sessionHeader(),
  "User-Agent": userAgent(),
});

const send = (method: string, path: string, body?: unknown, headers?: Record<string, string>) =>
  impatientFetch(getEndpointUrl(path), {
    method,
    headers: { ...headers, ...getSetupHeaders() },
    body: JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: method !== "GET",
  });

/** A request of another client to the account service. */
export async function fetchAccountService(method: string, path: string, body?: unknown): Promise<Response> {
  refuseUnsafe(getEndpointUrl(path));
  return send(method, path, body);
}

/** What the signed-in user may do, in each home. */
export interface PermissionsDocument {
  Version: number;
  Permissions: string[];
  Syntax: string;
  Principal: string;
}

export const fetchPermissionsDocument = handleApi(() => send("GET", "permission/document?encode=false"), {
  read: record(
    { Version: wholeNumber, Permissions: listOf(text) },
    { Syntax: text, Principal: text },
  ) satisfies Shape<Partial<PermissionsDocument>>,
});

interface InstalledFirmware {
  id: string;
  model: string;
  version: string;
}

/** The version that each device should have, by the device's id. */
export const getFirmwareTarget = handleApi<
  [devices: readonly InstalledFirmware[]],
  Record<string, { version: string }>
>((devices) => send("POST", "device-upgrade/management/firmware/target", { devices }));

/** Sends a code to a new address or number. */
export const verifyContact = handleApi<[type: string, value: string], Response>(
  (type, value) => send("POST", "user-attribute-verifier/verify", { type, value }),
  { parseBody: false },
);

/** Proves with that code that it belongs to the user. */
export const confirmCode = handleApi<[type: string, code: string], Response>(
  (type, code) => send("POST", "user-attribute-verifier/confirm", { type, code }),
  { parseBody: false },
);

/** Switches the second factor of the account on or off. */
export const setMFA = handleApi<[userId: string, enableMfa: boolean], Response>(
  (userId, enableMfa) =>
    send(
      "PUT",
      `ostrel/users/${encodeURIComponent(userId)}`,
      { users: [{ enableMfa }] },
      { Accept: mediaType("6.5.0") },
    ),
  { parseBody: false },
);
