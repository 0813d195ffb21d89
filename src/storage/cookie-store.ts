import { createTextCache } from "./text-cache";

/** Small texts that features keep on the phone. */
export const CookieStore = createTextCache("CookieStoreKey");
