import { MORDELL_CLIENT_NAME } from "@/api/mordell";
import { appInfo } from "@/phone/app-info";

export const clientInformation = {
  type: MORDELL_CLIENT_NAME,
  version: `${appInfo.version}/${appInfo.buildNumber}`,
};

/** In seconds: what the hub can't do by then, it leaves. */
export const UPDATE_TTL = 30;

/** Restarts in a row, before changes go over HTTP and the channel takes its time. */
export const MAX_RESTARTS = 5;

/** In milliseconds. */
export const TIMES = {
  SUBSCRIPTION_DURATION: 60_000,
  SUBSCRIPTION_HEAD_START: 15_000,
  SHORTEST_RENEWAL_PAUSE: 5000,
  /** A hub that hasn't answered by then is asked whether it is there. */
  FIRST_DOUBT: 1500,
  HUB_RESPONSE_TIMEOUT: 10_000,
  HUB_PONG_TIMEOUT: 2000,
  /** Then a silent hub is tried again, and the connection to it is made anew if it stays silent. */
  SILENT_HUB_PAUSE: 3000,
  /** After giving up, each pause is about twice as long as the one before. */
  FIRST_PAUSE: 2000,
  LONGEST_PAUSE: 60_000,
  /** What arrives in this time is stored together, so that it is seen three frames later at the most. */
  BURST: 42,
  /** Pages see changes at once. Workflows hear of them once they pause, or after the longest wait. */
  CHANGES_PAUSE: 5000,
  LONGEST_CHANGES_WAIT: 20_000,
};
export type Times = typeof TIMES;
