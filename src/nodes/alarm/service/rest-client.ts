import { jwtDecode } from "jwt-decode";
import type { RequestFailure } from "./errors";
import { logError } from "./masked-fields";

const VERSION = "1.0.0";
export const DEFAULT_API_VERSION = "6.5.1";

type Headers = Record<string, string>;

/** What a host wants every client to send besides. */
export const VANTREL_HEADERS: Headers = {};

const compact = (headers: Partial<Headers>) =>
  Object.fromEntries(Object.entries(headers).filter(([, value]) => value)) as Headers;

/** Whether a token names the place for which it was made. Only the newer sign-in does that. */
function hasLocation(token: string): boolean {
  try {
    const claims = jwtDecode<Record<string, unknown>>(token);
    return Boolean(claims.loc || claims["custom:location"]);
  } catch {
    return false;
  }
}

export function configureHeaders(headers: Headers, token?: string): Headers {
  if (!token) return headers;
  if (token.startsWith("Bearer")) return { ...headers, Authorization: token };
  return hasLocation(token)
    ? { ...headers, Authorization: `Bearer ${token}` }
    : { ...headers, "X-Ostrel-Access-Token": token };
}

/** Gives what the service has answered, or throws a `RequestFailure`. */
export async function fetchRequest<T = unknown>(url: string, options: RequestInit): Promise<T> {
  let status: number;
  let response: unknown;
  try {
    const answer = await fetch(url, options);
    const text = await answer.text();
    status = answer.status;
    response = text ? JSON.parse(text) : {};
  } catch (error) {
    const { message, stack } = error as Error;
    logError("API Request Unexpected Error", { message, stack });
    throw { statusCode: 500, response: message } satisfies RequestFailure;
  }
  if (status >= 400) {
    const failure: RequestFailure = { statusCode: status, response };
    logError("API Request failed", failure);
    throw failure;
  }
  return response as T;
}

export class RestClient {
  readonly headers: Headers;

  constructor(
    readonly apiVersion = DEFAULT_API_VERSION,
    userAgent = "",
    mqttClientId?: string,
  ) {
    this.headers = compact({
      "Content-Type": "application/json",
      Accept: `application/vnd.pellox.vek-${apiVersion}+json`,
      "X-Forwarded-For": VANTREL_HEADERS["X-Forwarded-For"],
      "X-Pellox-Client": `${userAgent} Vantrel`.trim(),
      "X-MQTT-Client-ID": mqttClientId,
      "User-Agent": userAgent,
      "X-Vantrel": VERSION,
    });
  }

  private send<T>(method: string, url: string, token?: string, body?: unknown): Promise<T> {
    const headers = configureHeaders(this.headers, token);
    return fetchRequest(url, { method, headers, ...(body !== undefined && { body: JSON.stringify(body) }) });
  }

  get = <T = unknown>(url: string, token?: string) => this.send<T>("GET", url, token);
  post = <T = unknown>(url: string, body: unknown, token?: string) => this.send<T>("POST", url, token, body);
  put = <T = unknown>(url: string, body: unknown, token?: string) => this.send<T>("PUT", url, token, body);
  del = <T = unknown>(url: string, token?: string) => this.send<T>("DELETE", url, token);
}
