/** Between two ticks of an asynchronous step's progress, in milliseconds. */
export const ASYNC_PROCESS_UPDATE_INTERVAL = 1800;
/** For how long a hub may look for a valve, in milliseconds. */
export const TRV_ACQUISITION_TIMEOUT = 180_000;

/** How long a text stands by itself before the next one, in milliseconds. */
export const READING_TIME = 4000;

/** The types of events that tell of failing heating. */
export const heatingEventTypes = { HEATING_FAILURE: "HEATING_ALERT" } as const;
/** What a zone's failure can be set to. */
export const heatingStateTypes = { ACKNOWLEDGED: "ACKNOWLEDGED" } as const;

/** What a zone's failure becomes with the end of its journey. One that ends with an action of its own leaves it as it is. */
export const heatingOverrideStatus = (action?: string) =>
  action ? undefined : heatingStateTypes.ACKNOWLEDGED;

/** The words with which the names of completed journeys begin. */
export const troubleshootingAnswersTypes = {
  HIGH_NODE: "HIGH_NODE",
  LOW_NODE: "LOW_NODE",
  HEATING_FAILURE: "HEATING_FAILURE",
} as const;

/** What a completed journey was about. */
export const troubleshootingStepSubmitTypes = {
  LEAK_HIGH_USAGE: "LEAK_HIGH_USAGE",
  LEAK_LOW_FLOW: "LEAK_LOW_FLOW",
} as const;
