import type { Secret } from "@/log/secret";
import { handleFetch } from "./plain-request";
import { impatientFetch, userAgent } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting } from "./session-access";
import { filledText, record, type Shape, secret, text } from "./shapes";

// The energy supplier's own service, at which customers sign in to their accounts.

/** A password or a token goes nowhere else than to the supplier. */
async function send(path: string, init: RequestInit): Promise<Response> {
  const address = getSetting("qvo:uaaTokenUrl") + path;
  refuseUnsafe(address);
  return impatientFetch(address, init);
}

export interface SupplierLogin {
  /** The e-mail address of the account. */
  username: string;
  password: Secret;
}
export interface SupplierTokens {
  access_token: Secret;
  refresh_token?: Secret;
}
export const readTokens: Shape<SupplierTokens> = record({ access_token: secret }, { refresh_token: secret });

export const fetchAccessToken = ({ username, password }: SupplierLogin) =>
  handleFetch(() => {
    const body = new FormData();
    body.append("username", username);
    body.append("password", password.reveal());
    body.append("grant_type", "password");
    const headers = { "User-Agent": userAgent(), Authorization: `Basic ${getSetting("qvo:uaaBasicToken")}` };
    return send("/uaa/oauth/token", { method: "POST", headers, body });
  });

/** Whose token it is, and until when it holds. */
export const handleFetchTokenInfo = (accessToken?: Secret) =>
  handleFetch(() =>
    send("/uaa/oauth/tokeninfo", {
      headers: {
        "User-Agent": userAgent(),
        "Content-Type": "application/json",
        Authorization: `Bearer ${accessToken?.reveal() ?? ""}`,
      },
    }),
  );

const refusal = record({}, { error_description: filledText });
/** What the supplier says of a refused request; nothing if that says nothing, or never came. */
export const readDescription = (error: unknown) =>
  error instanceof Error ? undefined : refusal(error)?.error_description;

/** One of the places that the supplier delivers to. */
export interface SupplyAddress {
  uuid: string;
  addressLabel: string;
}
export const supplyAddress: Shape<SupplyAddress> = record({ uuid: filledText, addressLabel: text });
