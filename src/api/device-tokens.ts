import { jsonResponse } from "@/phone/json-response";
import { MORDELL_CLIENT_NAME, mediaType } from "./mordell";
import { joinUrl } from "./platform";
import { handleApi, impatientFetch, userAgent } from "./request";
import { getSessionToken, session, sessionHeader } from "./session-access";

/** A phone that the platform sends notifications to. */
interface DeviceToken {
  tokenType: string;
  appName: string;
  token: string;
}

/** The short form of a request to the platform: always with a body, always as the signed-in user. */
const mordellRequest = handleApi<
  [request: { route: string; method?: string; body?: unknown }],
  { deviceTokens?: { id: string }[] }
>(async ({ route, method = "POST", body = {} }) => {
  const { mordellEndpoint } = session().getPlatform();
  // A phone may register before anybody has signed in. No platform is to hear of that.
  if (!mordellEndpoint || !getSessionToken()) return jsonResponse({});
  return impatientFetch(joinUrl(mordellEndpoint, `ostrel/${route}`), {
    method,
    headers: {
      Accept: mediaType("6.5.0"),
      "Content-Type": "application/json",
      "X-Pellox-Client": MORDELL_CLIENT_NAME,
      ...sessionHeader(),
      "User-Agent": userAgent(),
    },
    body: JSON.stringify(body),
  });
});

export const registerDeviceToken = (deviceToken: DeviceToken) =>
  mordellRequest({ route: "deviceTokens/", body: { deviceTokens: [deviceToken] } });

export const deleteDeviceToken = (id: string) =>
  mordellRequest({ route: `deviceTokens/${encodeURIComponent(id)}`, method: "DELETE" });
