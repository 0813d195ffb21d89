import { type JwtPayload, jwtDecode } from "jwt-decode";
import { impatientFetch } from "@/api/request";
import { getSetting, sessionHeader } from "@/api/session-access";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { createEvent, log } from "@/log/log";
import { notePlatformTime, platformNow, realNow } from "@/phone/clock";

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
export const isReusable = ({ token }: Permission) => readClaims(token).exp === undefined;

async function requestToken(): Promise<Response> {
  const error = hasTokenExpired() ? await refreshTokens() : null;
  if (error) throw error;
  return impatientFetch(`${getSetting("oneCorvel:url")}${DOCUMENT}`, {
    headers: { "x-api-key": getSetting("oneCorvel:apiKey"), ...sessionHeader() },
  });
}

export interface Permission {
  token: string;
  /** By how much the home's time is ahead of the phone's clock, in milliseconds. */
  clockDifference: number;
}

/** A browser may hide the date of an answer. A new token then still shows a clock that is slow. */
function toPermission(token: string, date: string | null): Permission {
  const { iat = 0 } = readClaims(token);
  if (date) notePlatformTime(Date.parse(date));
  else if (iat * 1000 > platformNow()) notePlatformTime(iat * 1000);
  return { token, clockDifference: platformNow() - realNow() };
}

/** Fetches the token that opens the hub's broker. Gives nothing when the service keeps refusing it. */
export async function refreshAuthToken(): Promise<Permission | undefined> {
  let statusText = "";
  for (let requests = 0; requests < MAX_REQUESTS; requests += 1) {
    const response = await requestToken();
    if (response.ok) return toPermission(await response.text(), response.headers.get("date"));
    statusText = response.statusText;
  }
  log.event(createEvent(new Error("Websocket connection error"), { message: statusText }));
  return undefined;
}
