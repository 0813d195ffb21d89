import { handleApi, impatientFetch } from "./request";
import { session } from "./session-access";
import { filledText, listOf, record, text, wholeNumber } from "./shapes";

/** A request to the service behind offers and recommendations, with its key in the address. */
function send(path: string, body?: unknown, values?: Record<string, string>): Promise<Response> {
  const { api = "", clientKey = "" } = (session().getConfig("boxever") ?? {}) as Record<string, string>;
  const query = new URLSearchParams({ client_key: clientKey, ...values });
  return impatientFetch(`${api}${path}?${query}`, {
    method: body === undefined ? "GET" : "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
  });
}

export const fetchCreateBrowserId = handleApi<[], { ref?: string }>(() => send("browser/create"));

export const fetchSendIdentityEvent = handleApi<
  [identity: { customerReference: string; browserId: string }],
  { ref?: string }
>((identity) => send("events/identity", identity));

export const fetchSendViewEvent = handleApi<
  [view: { page: string; type: string; browserId: string }],
  unknown
>((view) => send("events/view", view));

const recommendedItem = record(
  { title: filledText },
  { text, price: text, link: text, product: listOf(text), quantity: wholeNumber },
);
/** `product` leads to its picture. */
export type RecommendedItem = NonNullable<ReturnType<typeof recommendedItem>>;
export const recommendedItems = listOf(recommendedItem);

/** What would suit the user's home. */
export const fetchProductsRecommendations = handleApi(
  (browserId: string) => send("recommendations", undefined, { browserId }),
  { read: record({}, { items: recommendedItems }) },
);
