import type { Secret } from "@/log/secret";
import type { Platform } from "./platform";

export interface SessionTokens {
  token: Secret;
  accessToken: Secret;
  refreshToken: Secret;
}

/**
 * What requests need of the running app. The store supplies it when it is built, so that this room knows nothing
 * of slices and actions.
 */
export interface SessionAccess {
  getTokens(): Partial<SessionTokens>;
  storeTokens(tokens: SessionTokens): void;
  getPlatform(): Platform;
  getConfig(key: string): unknown;
  getCurrentHomeId(): string;
  isOnline(): boolean;
  /** The support staff uses the customer's session, and may not do everything. */
  isSupport(): boolean;
  /** A visitor tries the app: nothing may leave the phone. */
  isDemo(): boolean;
  /** The identity service doesn't know the session any more. */
  end(): void;
  /** Tells the user that the phone has no network. */
  alertOffline(): void;
  /** Tells the support staff that only the customer may do this. */
  alertCustomersOnly(): void;
  /** Tells the user of a failure that no caller needs to tell again. */
  alert(request: ErrorAlert): void;
}

export interface ErrorAlert {
  text: { id: string; defaultMessage: string };
  type: "ERROR";
}

let current: SessionAccess | undefined;

export function connectSession(access: SessionAccess): void {
  current = access;
}

export function session(): SessionAccess {
  if (!current) throw new Error("No store has connected its session");
  return current;
}

/** A text of the environment's settings; empty for one that isn't set. */
export const getSetting = (key: string) => String(session().getConfig(key) ?? "");

/** Tells whether it is still the session of now: a refresh keeps this token, and nobody else's session has it. */
export function followSession(): () => boolean {
  const getMark = () => current?.getTokens().refreshToken?.reveal();
  const mark = getMark();
  return () => getMark() === mark;
}

export const getSessionToken = () => session().getTokens().token?.reveal() ?? "";
/** The header by which a service knows the signed-in user. */
export const sessionHeader = () => ({ Authorization: `Bearer ${getSessionToken()}` });
