import { appInfo } from "@/phone/app-info";
import { isTimeUnsure } from "@/phone/clock";
import { isIos } from "@/phone/profile";
import { noteChange } from "./open-changes";
import { TOO_MANY_REQUESTS } from "./platform-errors";
import { getAge, isInTime, LONGEST_PRESS, notePress, type Press } from "./press";
import { type ErrorAlert, followSession, getSessionToken, session } from "./session-access";
import { isBlockedForSupport } from "./support-limits";
import { hasTokenExpired, refreshTokens } from "./token-refresh";

/**
 * Requests never throw to their callers: they answer [data, null, response] or [null, error, response]. There is
 * no response when none came.
 */
export type RequestResult<T> =
  [data: T, error: null, response?: Response] | [data: null, error: Error, response?: Response];

interface ApiErrorFields {
  /** The user has been told already. */
  alertRequested?: boolean;
  /** The HTTP status. Without one the service was never reached. */
  code?: number;
  body?: unknown;
  /** The entries of the platform's error body. */
  status?: { code: string }[];
}

export class APIError extends Error {
  readonly alertRequested: boolean = false;
  readonly code?: number;
  readonly body?: unknown;
  readonly status?: { code: string }[];

  constructor(fields: ApiErrorFields, message: string) {
    super(message);
    this.name = "APIError";
    Object.assign(this, fields);
  }
}

/** A request was sent, and nobody knows what has become of it. */
export class UnansweredError extends Error {}
/** The same, because the connection has ended: the request may never have left the phone. */
export class ConnectionLostError extends UnansweredError {}

/** Whether no answer has come, so that the request may have been carried out all the same. */
export const isConnectionLost = (error: unknown) =>
  error instanceof ConnectionLostError || (error instanceof APIError && error.code === undefined);
/** The same, or a service in trouble has answered. */
export const isUnanswered = (error: unknown) =>
  isConnectionLost(error) ||
  error instanceof UnansweredError ||
  (error instanceof APIError && (error.code ?? 0) >= 500);
/** Whether a service has done nothing, as it has too much to do. The platform says so in words, others by this status. */
export const isBusy = (error: unknown) =>
  error instanceof APIError &&
  (error.code === 429 || (error.status ?? []).some(({ code }) => code === TOO_MANY_REQUESTS.code));
/** Whether a failure says nothing of what was asked for: nobody has answered, or only that there is too much to do. */
export const isUndecided = (error: unknown) => isUnanswered(error) || isBusy(error);

/** Whether the user knows of a failure already, as of a missing network. */
export const isTold = (error: unknown) => error instanceof APIError && error.alertRequested;

/** A failure of which the user knows, or hears from somebody else. */
export function asTold(error: unknown): APIError {
  const { message, ...fields } = error as APIError;
  return new APIError({ ...fields, alertRequested: true }, message);
}

export const TIMEOUT_ERROR = new Error("504 Gateway Timeout");
const REQUEST_TIMEOUT = 30_000;
const TOO_LATE = 408;

export const userAgent = () =>
  `Corvel/${appInfo.version} (${isIos() ? "iOS" : "Android"}; ${appInfo.buildNumber})`;

/**
 * In bytes. Browsers refuse a request that is to outlive its page if it has more than twice that together with all others
 * whose answers haven't been read.
 */
const ROOM_AFTER_PAGE = 32 * 1024;
let roomTaken = 0;

/** A request that is too long to outlive its page is sent like any other. */
async function fetchWithinRoom(url: string, init: RequestInit): Promise<Response> {
  const size = init.keepalive ? new TextEncoder().encode(String(init.body ?? "")).length : 0;
  if (roomTaken + size > ROOM_AFTER_PAGE) return fetch(url, { ...init, keepalive: false });
  roomTaken += size;
  try {
    return await fetch(url, init);
  } finally {
    roomTaken -= size;
  }
}

/**
 * Who has asked for the request that is being sent, and when. It may have had to wait for a new token. It holds for
 * functions that call `impatientFetch` before they wait for anything, as all do.
 */
let asked: Press | undefined;

/** Before a busy service is asked again. The next pause is longer by as much. */
export const PAUSE_WHEN_BUSY = 1000;

async function isTurnedAway(response: Response): Promise<boolean> {
  if (response.status !== TOO_MANY_REQUESTS.status) return response.status === 429;
  const copy = response.clone();
  return isBusy(httpFailure(response, await copy.json().catch(() => null)));
}

/** That a service is busy is no news for whoever reads: it is asked again, for as long as somebody would wait. */
async function readOnceFree(read: () => Promise<Response>, press: Press): Promise<Response> {
  for (let count = 1; ; count += 1) {
    const response = await read();
    // All that a page reads would come back in the same moment.
    const pause = count * PAUSE_WHEN_BUSY * (0.5 + Math.random());
    if (getAge(press) + pause > LONGEST_PRESS || !(await isTurnedAway(response))) return response;
    await new Promise((resolve) => setTimeout(resolve, pause));
    if (!isInTime(press)) return response;
  }
}

/** Fails on a gateway time-out, and on a service that doesn't answer at all. */
export async function impatientFetch(url: string, init: RequestInit = {}): Promise<Response> {
  const press = asked ?? notePress();
  if (init.keepalive && asked && !isInTime(press))
    throw new APIError({ code: TOO_LATE }, "Asked too long ago");
  if (session().isSupport() && isBlockedForSupport(url, init)) throw new Error("Only customers may do this");
  if (session().isDemo()) return (await import("./demo-service")).answerDemo(url, init);
  const send = () => fetchWithinRoom(url, { signal: AbortSignal.timeout(REQUEST_TIMEOUT), ...init });
  // What becomes of a change, a password or a picture is for whoever sends it.
  const isRead = (init.method ?? "GET") === "GET";
  const response = await (isRead ? readOnceFree(send, press) : noteChange(send()));
  if (response.status === 504) throw TIMEOUT_ERROR;
  return response;
}

function transportFailure(reason: unknown): APIError {
  if (reason instanceof APIError) return reason;
  const isOnline = session().isOnline();
  if (!isOnline) session().alertOffline();
  return new APIError({ alertRequested: !isOnline }, reason instanceof Error ? reason.message : "Error");
}

interface ErrorBody {
  error?: unknown;
  Message?: unknown;
  status?: unknown;
  errors?: unknown;
}

function httpFailure(response: Response, body: ErrorBody | null): APIError {
  const entries = [body?.status, body?.errors].find(Array.isArray);
  const message = body?.error || body?.Message || "Error";
  return new APIError({ code: response.status, body, status: entries }, String(message));
}

async function run<T>(
  send: () => Promise<Response>,
  parseBody: boolean,
  read: (body: unknown) => T | undefined,
): Promise<RequestResult<T>> {
  let response: Response;
  let body: ErrorBody | null;
  try {
    response = await send();
    const { ok } = response;
    if (!parseBody && ok) return [response as T, null, response];
    // One that breaks off, as while the phone sleeps, says no more than none.
    const isCutOff = (reason: unknown) => ok && !(reason instanceof SyntaxError);
    body = await response.json().catch((reason) => (isCutOff(reason) ? Promise.reject(reason) : null));
  } catch (reason) {
    return [null, transportFailure(reason)];
  }
  if (!response.ok) return [null, httpFailure(response, body), response];
  const fail = (reason: string): RequestResult<T> => [
    null,
    new APIError({ code: response.status }, reason),
    response,
  ];
  if (!body) return fail(response.statusText || "Empty answer");
  const answer = read(body);
  return answer === undefined ? fail("Unreadable answer") : [answer, null, response];
}

/** Without a network, or in a gap of it, a refresh fails as any other request does. */
const refreshFailure = (error: Error) =>
  session().isOnline() && !isConnectionLost(error) ? error : transportFailure(error);

/**
 * Runs a request in the signed-in session. An expired token is refreshed before it is sent; when the service
 * refuses the token all the same, it is refreshed once and the request repeated once.
 */
async function withTokenRefresh<T>(request: () => Promise<RequestResult<T>>): Promise<RequestResult<T>> {
  const isSameSession = followSession();
  if (hasTokenExpired()) {
    const error = await refreshTokens();
    if (error) return [null, refreshFailure(error)];
  }
  // A new token also tells the time. Until it comes, the present one is still good.
  else if (isTimeUnsure() && getSessionToken()) void refreshTokens();
  const result = await request();
  // The platform's word for a busy service has the same status. Before a sign-in it says why something was refused, and there
  // is nothing to refresh. The next user has asked for nothing.
  if (result[2]?.status !== 401 || isBusy(result[1]) || !getSessionToken() || !isSameSession()) return result;
  const error = await refreshTokens();
  return error ? [null, refreshFailure(error)] : request();
}

interface HandleApiOptions<Args extends unknown[], T> {
  /** False hands over the response itself. */
  parseBody?: boolean;
  /** Checks the answer. The request fails when nothing comes of it; without this, the answer is taken as it is. */
  read?: (body: unknown, args: Args) => T | undefined;
  /** Asked for when the request fails and nothing has been told yet. */
  errorAlert?: ErrorAlert;
}

/** Makes of a function that sends a request one that answers its result. */
export function handleApi<Args extends unknown[], T = unknown>(
  requestFn: (...args: Args) => Promise<Response>,
  { parseBody = true, read = (body) => body as T, errorAlert }: HandleApiOptions<Args, T> = {},
) {
  return async (...args: Args): Promise<RequestResult<T>> => {
    const press = notePress();
    const send = () => {
      asked = press;
      try {
        return requestFn(...args);
      } finally {
        asked = undefined;
      }
    };
    const result = await withTokenRefresh<T>(() => run(send, parseBody, (body) => read(body, args)));
    const error = result[1];
    if (error && errorAlert && !isTold(error) && press.isSameSession()) session().alert(errorAlert);
    return result;
  };
}
