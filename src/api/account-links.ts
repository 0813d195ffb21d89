import { parseAddress } from "@/phone/open-link";
import { handleApi, impatientFetch, userAgent } from "./request";
import { refuseUnsafe } from "./safe-address";
import { getSetting, sessionHeader } from "./session-access";
import { filledText, listOf, record, type Shape } from "./shapes";

// The makers' accounts that a household links with its own. Each maker has addresses of its own in the settings.

async function send(method: "POST" | "PUT", address: string, body: object): Promise<Response> {
  refuseUnsafe(address);
  return impatientFetch(address, {
    method,
    headers: {
      "User-Agent": userAgent(),
      "Content-Type": "application/json",
      "x-api-key": getSetting("oneCorvel:apiKey"),
      ...sessionHeader(),
    },
    body: JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: true,
  });
}

const post = async (setting: string, body: object) => send("POST", getSetting(setting), body);

/** A page that a browser can open. */
const webAddress: Shape<string> = (value) => {
  const address = filledText(value);
  return address && /^https?:$/.test(parseAddress(address)?.protocol ?? "") ? address : undefined;
};

/** Where the user signs in with the maker, to link the devices there with the home. */
export const fetchAuthorizationUrl = handleApi<[setting: string, homeId: string], { url: string }>(
  (setting, homeId) => post(setting, { homeId }),
  { read: record({ url: webAddress }) },
);

export interface RegisteredDevice {
  id?: string;
}
const devices = listOf<RegisteredDevice>(record({}, { id: filledText }));

/** Brings the devices of the maker's account into the home. It may have none. */
export const registerDevice = handleApi<
  [setting: string, homeId: string, code: string],
  readonly RegisteredDevice[]
>((setting, homeId, code) => post(setting, { homeId, code }), { read: (body) => devices(body) ?? [] });

interface TankState {
  id: string;
  /** In per cent. */
  targetCharge: number;
}

/** Has a hot-water tank heat so much of its water. */
export const setDeviceState = handleApi<[TankState]>(
  async ({ id, targetCharge }) =>
    send("PUT", `${getSetting("mixergy:registerDeviceURL")}/${encodeURIComponent(id)}/state`, {
      features: { mixergy_hotwater_tank_v1: { targetCharge } },
    }),
  { parseBody: false },
);
