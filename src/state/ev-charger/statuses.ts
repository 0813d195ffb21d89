import { chargerStatuses } from "./constants";

const { FAULTED, OFFLINE, UNKNOWN, NO_NETWORK, FETCH_NODE_ERROR } = chargerStatuses;
const failing: readonly string[] = [FAULTED, OFFLINE];
/** The app sets them while it can't ask the charger. */
const outOfReach: readonly unknown[] = [NO_NETWORK, FETCH_NODE_ERROR];

export const isFailing = (status: string) => failing.includes(status);
export const isOutOfReach = (status: unknown) => outOfReach.includes(status);
/** Whether the charger itself has said that it works. */
export const isWorking = (status: string) =>
  !isFailing(status) && !isOutOfReach(status) && status !== "" && status !== UNKNOWN;
