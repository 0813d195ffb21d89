/** What a charger can report, as far as something follows from it. */
export const chargerStatuses = {
  FAULTED: "FAULTED",
  OFFLINE: "OFFLINE",
  UNKNOWN: "UNKNOWN",
  AVAILABLE: "AVAILABLE",
  /** The phone can't reach it. */
  NO_NETWORK: "NO_NETWORK",
  FETCH_NODE_ERROR: "FETCH_NODE_ERROR",
} as const;

const { FAULTED, OFFLINE, UNKNOWN, NO_NETWORK, FETCH_NODE_ERROR } = chargerStatuses;
const failing: readonly string[] = [FAULTED, OFFLINE];
const untold: readonly string[] = ["", UNKNOWN, NO_NETWORK, FETCH_NODE_ERROR];

export const isFailing = (status: string) => failing.includes(status);
/** Whether the charger itself has said that it works. */
export const isWorking = (status: string) => !isFailing(status) && !untold.includes(status);
