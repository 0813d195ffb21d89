import type { Secret } from "@/log/secret";
import { type Action, action } from "./actions-service";
import { handleApi } from "./request";
import {
  anything,
  decimal,
  filledText,
  flag,
  listOf,
  record,
  type Shape,
  secret,
  tableOf,
  text,
  withDefault,
} from "./shapes";
import { fetchGetRetry } from "./vantrel";

/** A home as the account service gives it. */
export interface AccountHome {
  id: string;
  name: string;
  primary?: boolean;
  /** What the signed-in user is in this home: OWNER, PARTNER, FAMILY or GUEST. */
  type?: string;
  /** Whether it is theirs. The service may tell only one of the two. */
  owner?: boolean;
  address?: string;
  homePicture?: { url: string; etag: string };
  location?: { country?: string; latitude?: number; longitude?: number; timeZone?: string };
}

const home: Shape<AccountHome> = record(
  { id: filledText, name: withDefault(text, "") },
  {
    primary: flag,
    type: text,
    owner: flag,
    address: text,
    homePicture: record({ url: filledText, etag: withDefault(text, "") }),
    location: record({}, { country: text, latitude: decimal, longitude: decimal, timeZone: filledText }),
  },
);

const names = [
  ...["username", "firstName", "lastName", "email", "mobile", "phone"],
  ...["address", "city", "postcode", "country", "countryCode", "timezone", "locale", "temperatureUnit"],
];
const user = record(
  { id: filledText },
  {
    ...Object.fromEntries(names.map((name) => [name, text])),
    pin: secret,
    latitude: decimal,
    longitude: decimal,
  },
);

export interface AccountData {
  user?: Record<string, unknown> & { pin?: Secret };
  alerts?: Record<string, unknown>;
  media?: { allowAnalyticsSharing: boolean };
  homes?: { homes: AccountHome[] };
  actions?: Action[];
  security?: Record<string, unknown>;
  featureFlags?: Record<string, unknown>;
}

const accountData: Shape<AccountData> = record(
  {},
  {
    user,
    alerts: tableOf(anything),
    media: record({ allowAnalyticsSharing: flag }),
    homes: record({ homes: listOf(home) }),
    actions: listOf(action),
    security: tableOf(anything),
    featureFlags: tableOf(anything),
  },
);

interface AccountDataParts {
  user?: boolean;
  actions?: boolean;
  homes?: boolean;
}

/** Reads the wanted parts of the signed-in account, for the given home. */
export const fetchAccountData = handleApi(
  (homeId: string, parts: AccountDataParts) => {
    const query = new URLSearchParams({ homeId });
    for (const [name, isWanted] of Object.entries(parts)) query.set(name, String(isWanted));
    return fetchGetRetry(`nodes/all?${query}`);
  },
  { read: accountData },
);
