import { timePeriods } from "@/state/periods";

const { MONTH, WEEK, DAY } = timePeriods;

/** The periods for which burn times are listed, in this order. */
export const PERIODS = [MONTH, WEEK, DAY] as const;
/** How many of each are shown at most. */
export const dataPeriodMaxItemsMap = { [MONTH]: 7, [WEEK]: 4, [DAY]: 7 } as const;
/** Holds the burn time since the last service. */
export const SINCE_LAST_SERVICE_KEY = "total";

// What a burn time may say besides its value.
/** The monitor was fitted then. */
export const DEVICE_INSTALLED = "DEVICE_INSTALLED";
export const INCOMPLETE_DATA = "INCOMPLETE_DATA";

/** For how long the monitor watches whether a repair has helped. */
export const DEFAULT_SYSTEM_CHECK_EXPIRY_DURATION = 5 * 60_000;
