import { type JwtPayload, jwtDecode } from "jwt-decode";
import { impatientFetch } from "@/api/request";
import { getSetting, sessionHeader } from "@/api/session-access";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { createEvent, log } from "@/log/log";

const DOCUMENT = "permission/document?resource=hub&action=BASIC_ACCESS";
const MAX_REQUESTS = 3;

function readClaims(token: string): JwtPayload {
  try {
    return jwtDecode(token);
  } catch {
    // Nothing says when it ends.
    return { exp: 0 };
  }
}

/** Only a token without an end can open another connection. */
export const isReusable = (token: string) => readClaims(token).exp === undefined;

async function requestToken(): Promise<Response> {
  const error = hasTokenExpired() ? await refreshTokens() : null;
  if (error) throw error;
  return impatientFetch(`${getSetting("oneCorvel:url")}${DOCUMENT}`, {
    headers: { "x-api-key": getSetting("oneCorvel:apiKey"), ...sessionHeader() },
  });
}

/** Fetches the token that opens the hub's broker. Gives nothing when the service keeps refusing it. */
export async function refreshAuthToken(): Promise<string | undefined> {
  let statusText = "";
  for (let requests = 0; requests < MAX_REQUESTS; requests += 1) {
    const response = await requestToken();
    if (response.ok) return response.text();
    statusText = response.statusText;
  }
  log.event(createEvent(new Error("Websocket connection error"), { message: statusText }));
  return undefined;
}
