import { joinUrl } from "./platform";
import { impatientFetch, userAgent } from "./request";
import { getSetting, session, sessionHeader } from "./session-access";

interface VantrelOptions {
  headers?: Record<string, string>;
  /** False for requests from before the sign-in. */
  authenticate?: boolean;
  /** Sends to the address of the chosen environment instead of the signed-in account's. */
  useGlobalEndpoint?: boolean;
  endpoint?: string;
}

function send(method: string, path: string, body: unknown, options: VantrelOptions = {}): Promise<Response> {
  const { headers, authenticate = true, useGlobalEndpoint = false } = options;
  const accountEndpoint = useGlobalEndpoint ? "" : session().getPlatform().vantrelEndpoint;
  const base = options.endpoint || accountEndpoint || getSetting("api");
  return impatientFetch(joinUrl(base, path), {
    method,
    headers: {
      "Content-Type": "application/json",
      "User-Agent": userAgent(),
      ...(authenticate && sessionHeader()),
      ...headers,
    },
    body: JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: method !== "GET",
  });
}

export const fetchGet = (path: string, options?: VantrelOptions) => send("GET", path, undefined, options);
export const fetchPost = (path: string, body?: unknown, options?: VantrelOptions) =>
  send("POST", path, body, options);
export const fetchPut = (path: string, body?: unknown, options?: VantrelOptions) =>
  send("PUT", path, body, options);
export const fetchDelete = (path: string, options?: VantrelOptions) =>
  send("DELETE", path, undefined, options);

const RETRY_PAUSE = 500;

/** A read that everything else waits for: it is sent once more when the service has failed, or the way to it. */
export async function fetchGetRetry(path: string): Promise<Response> {
  const first = await fetchGet(path).catch((error: Error) => {
    // The user has waited long enough.
    if (error.name === "TimeoutError") throw error;
  });
  if (first && first.status < 500) return first;
  await new Promise((resolve) => setTimeout(resolve, RETRY_PAUSE));
  return fetchGet(path);
}
