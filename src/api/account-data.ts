import { handleApi } from "./request";
import { fetchGetRetry } from "./vantrel";

/** A home as the account service gives it. */
export interface AccountHome {
  id: string;
  name: string;
  primary?: boolean;
  /** What the signed-in user is in this home: OWNER, PARTNER, FAMILY or GUEST. */
  type?: string;
  address?: string;
  homePicture?: { url: string; etag: string };
  location?: { country: string; latitude: number; longitude: number; timeZone: string };
}

export interface AccountData {
  user?: Record<string, unknown>;
  alerts?: Record<string, unknown>;
  media?: { allowAnalyticsSharing: boolean };
  homes?: { homes: AccountHome[] };
  actions?: unknown[];
  security?: Record<string, unknown>;
  featureFlags?: Record<string, unknown>;
}

interface AccountDataParts {
  user?: boolean;
  actions?: boolean;
  homes?: boolean;
}

/** Reads the wanted parts of the signed-in account, for the given home. */
export const fetchAccountData = handleApi<[homeId: string, parts: AccountDataParts], AccountData>(
  (homeId, parts) => {
    const query = new URLSearchParams({ homeId });
    for (const [name, isWanted] of Object.entries(parts)) query.set(name, String(isWanted));
    return fetchGetRetry(`nodes/all?${query}`);
  },
);
