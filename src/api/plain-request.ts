import { sendAgain } from "./held";
import { ConnectionLostError, type RequestResult, TIMEOUT_ERROR } from "./request";
import { hasTokenExpired, refreshTokens } from "./token-refresh";

/** What a service has answered. A failure is told in its own words, if it had any, else by why no answer came. */
export type PlainResult = [data: unknown, error: null] | [data: null, error: unknown];

/** The browser throws the first two when it can't reach a service, or gives it up. */
const isOfConnection = (reason: unknown) =>
  reason instanceof TypeError || reason instanceof DOMException || reason === TIMEOUT_ERROR;

/**
 * Sends a request once. The user hears nothing of a failure: that is for the caller, who may have to say what the service
 * has said.
 */
export async function handleFetch(send: () => Promise<Response>): Promise<PlainResult> {
  try {
    const response = await send();
    const text = await response.text();
    const body: unknown = text ? JSON.parse(text) : null;
    return response.ok ? [body, null] : [null, body ?? new Error(response.statusText)];
  } catch (reason) {
    return [null, isOfConnection(reason) ? new ConnectionLostError("No answer has come") : reason];
  }
}

/** Has the session's token renewed first, if that must be. Without a new one nothing is sent. */
export const withFreshToken =
  <Args extends unknown[]>(request: (...args: Args) => Promise<PlainResult>) =>
  async (...args: Args): Promise<PlainResult> => {
    const error = hasTokenExpired() ? await refreshTokens() : null;
    return error ? [null, error] : request(...args);
  };

/** Sends what may come twice without harm, until it is known what has become of it. */
export const sendPlainlyAgain = (send: () => Promise<PlainResult>): Promise<PlainResult> =>
  sendAgain(async (): Promise<RequestResult<unknown>> => {
    const [data, error] = await send();
    return error === null ? [data, null] : [null, error as Error];
  }).then(([data, error]) => (error ? [null, error] : [data, null]));
