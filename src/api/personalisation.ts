import { handleApi, impatientFetch } from "./request";
import { getSetting, session, sessionHeader } from "./session-access";

/** A request to the service behind offers and recommendations, with its key in the address. */
function send(path: string, body?: unknown): Promise<Response> {
  const { api = "", clientKey = "" } = (session().getConfig("boxever") ?? {}) as Record<string, string>;
  const query = new URLSearchParams({ client_key: clientKey });
  return impatientFetch(`${api}/${path}?${query}`, {
    method: body === undefined ? "GET" : "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
  });
}

export const createBrowserId = handleApi<[], { ref?: string }>(() => send("browser/create"));

export const fetchSendIdentityEvent = handleApi<
  [identity: { customerReference: string; browserId: string }],
  { ref?: string }
>((identity) => send("events/identity", identity));

export const fetchSendViewEvent = handleApi<
  [view: { page: string; type: string; browserId: string }],
  unknown
>((view) => send("events/view", view));

/** The user's record in the shop's own system. */
export const fetchInAppOffersCustomer = handleApi<[], { customerReference?: string }>(() =>
  impatientFetch(`${getSetting("inAppOffersApi")}/customer`, {
    headers: sessionHeader(),
  }),
);
