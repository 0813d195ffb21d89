import { jwtDecode } from "jwt-decode";
import { Secret } from "@/log/secret";
import { notePlatformTime, platformNow, steadyNow } from "@/phone/clock";
import { followSession, getSessionToken, type SessionTokens, session } from "./session-access";

type RefreshOperation = (refreshToken: Secret) => Promise<SessionTokens>;

let refreshAtIdentityService: RefreshOperation | undefined;
let running: Promise<Error | null> | undefined;

/** The identity client says how tokens are refreshed. */
export function setRefreshOperation(operation: RefreshOperation): void {
  refreshAtIdentityService = operation;
}

/** A token that was asked for at `askedAt` tells what time it is for the platform. */
export function compareClocks({ token }: SessionTokens, askedAt: number): void {
  const { iat } = jwtDecode(token.reveal());
  if (iat !== undefined) notePlatformTime(iat * 1000, askedAt);
}

/** Whether the session's token must be refreshed before it is used. */
export function hasTokenExpired(): boolean {
  const token = getSessionToken();
  if (!token) return false;
  try {
    const { exp } = jwtDecode(token);
    return exp !== undefined && exp * 1000 <= platformNow();
  } catch {
    return true;
  }
}

async function refresh(): Promise<Error | null> {
  // Another window may have renewed the same session by then.
  const isSameSession = followSession();
  const askedAt = steadyNow();
  try {
    if (!refreshAtIdentityService) throw new Error("No identity client");
    const tokens = await refreshAtIdentityService(session().getTokens().refreshToken ?? new Secret(""));
    // Whoever signed out meanwhile must not be signed in again.
    if (!isSameSession()) return new Error("The session has ended");
    compareClocks(tokens, askedAt);
    session().storeTokens(tokens);
    return null;
  } catch (reason) {
    const isRefused = (reason as { code?: string }).code === "NotAuthorizedException";
    if (isRefused && isSameSession()) session().end();
    return reason instanceof Error ? reason : new Error(String(reason));
  }
}

/** Renews the session's tokens and answers the error, if any. Callers that overlap share one refresh. */
export function refreshTokens(): Promise<Error | null> {
  running ??= refresh().finally(() => {
    running = undefined;
  });
  return running;
}
