import { type JwtPayload, jwtDecode } from "jwt-decode";
import { impatientFetch } from "@/api/request";
import { getSetting, sessionHeader } from "@/api/session-access";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { createEvent, log } from "@/log/log";
import { isPlatformTime, steadyNow } from "@/phone/clock";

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

let isTimeChecked = false;
/**
 * The hub goes by the platform's time. A permission may be old, but a new token of the session isn't. Once is enough: while the
 * app runs, it sees by itself when the phone's clock is set.
 */
async function checkTime(token: string, askedAt: number): Promise<void> {
  if (isTimeChecked) return;
  isTimeChecked = true;
  const { iat } = readClaims(token);
  if (iat !== undefined && !isPlatformTime(iat * 1000, askedAt)) await refreshTokens();
}

/** Fetches the token that opens the hub's broker. Gives nothing when the service keeps refusing it. */
export async function refreshAuthToken(): Promise<string | undefined> {
  let statusText = "";
  for (let requests = 0; requests < MAX_REQUESTS; requests += 1) {
    const askedAt = steadyNow();
    const response = await requestToken();
    if (response.ok) {
      const token = await response.text();
      await checkTime(token, askedAt);
      return token;
    }
    statusText = response.statusText;
  }
  log.event(createEvent(new Error("Websocket connection error"), { message: statusText }));
  return undefined;
}
