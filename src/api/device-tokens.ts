import { MORDELL_CLIENT_NAME, mediaType } from "./mordell";
import { joinUrl } from "./platform";
import { handleApi, impatientFetch, userAgent } from "./request";
import { getSessionToken, session } from "./session-access";

/** A phone that the platform sends notifications to. */
export interface DeviceToken {
  tokenType: string;
  appName: string;
  token: string;
}

/** The short form of a request to the platform: always with a body, always as the signed-in user. */
const mordellRequest = handleApi<
  [request: { route: string; method?: string; body?: unknown }],
  { deviceTokens?: { id: string }[] }
>(({ route, method = "POST", body = {} }) =>
  impatientFetch(joinUrl(session().getPlatform().mordellEndpoint, `ostrel/${route}`), {
    method,
    headers: {
      Accept: mediaType("6.5.0"),
      "Content-Type": "application/json",
      "X-Pellox-Client": MORDELL_CLIENT_NAME,
      Authorization: `Bearer ${getSessionToken()}`,
      "User-Agent": userAgent(),
    },
    body: JSON.stringify(body),
  }),
);

export const registerDeviceToken = (deviceToken: DeviceToken) =>
  mordellRequest({ route: "deviceTokens/", body: { deviceTokens: [deviceToken] } });

export const deleteDeviceToken = (id: string) =>
  mordellRequest({ route: `deviceTokens/${encodeURIComponent(id)}`, method: "DELETE" });
