import { chargerStatuses } from "./constants";

const { FAULTED, OFFLINE, UNKNOWN, NO_NETWORK, FETCH_NODE_ERROR } = chargerStatuses;
const failing: readonly string[] = [FAULTED, OFFLINE];
/** The app sets them while it can't ask the charger. */
const outOfReach: readonly unknown[] = [NO_NETWORK, FETCH_NODE_ERROR];
/** The car charges, or has charged. Chargers have two words for that. */
const underWay: readonly string[] = ["CHARGING", "FINISHING", "COMPLETED", "COMPLETE"];
/** The charge waits for something that the user can pass over. */
const planned: readonly string[] = [
  "SCHEDULED",
  "PAUSED",
  "OPTIMISED",
  "WAITING_TO_START",
  "WAITING_TO_RESUME",
];

export const isUnderWay = (status: string) => underWay.includes(status);
export const isPlanned = (status: string) => planned.includes(status);
export const isFailing = (status: string) => failing.includes(status);
export const isOutOfReach = (status: unknown) => outOfReach.includes(status);
/** Whether the charger itself has said that it works. */
export const isWorking = (status: string) =>
  !isFailing(status) && !isOutOfReach(status) && status !== "" && status !== UNKNOWN;
