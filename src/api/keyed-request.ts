import { setupHomeHeaders } from "./home-service";
import { impatientFetch } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting } from "./session-access";

interface KeyedRequest {
  method?: "GET" | "PUT";
  body?: unknown;
}

/** Asks a service that wants the app's key besides the user's token. Its address is that of a setting. */
export async function fetchWithKey(
  setting: string,
  path: string,
  { method = "GET", body }: KeyedRequest = {},
) {
  const address = getSetting(setting) + path;
  refuseUnsafe(address);
  return impatientFetch(address, {
    method,
    headers: { ...setupHomeHeaders(), "x-api-key": getSetting("oneCorvel:apiKey") },
    body: JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: method !== "GET",
  });
}
