import { parseAddress } from "@/phone/open-link";
import { openWeb, openWebSSO } from "@/state/application/actions";

/** Opens where an offer leads. Only the shop's own site learns who the user is. */
export function openOffer(link: string, shop: string) {
  const origin = parseAddress(link)?.origin;
  return origin !== undefined && origin === parseAddress(shop)?.origin ? openWebSSO(link) : openWeb(link);
}
