import { namesOf } from "@/state/journeys/names";

/** What the steps are told. */
export const TRANSITIONS = namesOf(
  "START_TROUBLESHOOTING",
  "APP_WAKES_FROM_NAP",
  "NEXT",
  "PERFORM_SYSTEM_CHECK",
  "YES",
  "NO",
  // The light of a receiver.
  "NO_LIGHT",
  "GREEN_LIGHT",
  "OTHER_LIGHT",
  // While the journey waits.
  "TICK",
  "DEVICES_READ",
  "PAIRING_FAILED",
);
/** What every step takes. */
export const L1_TRANSITIONS = namesOf("QUIT", "INACTIVITY_TRESHOLD_REACHED");

export const STATES = namesOf(
  "UNSUCCESSFUL_PAGE",
  "SUCCESS_PAGE",
  "PERFORM_SYSTEM_CHECK",
  "T1_CHECK_DISPLAY",
  "T2_NEW_BATTERIES",
  "RESET_AND_REPAIR",
);
export const HUB_STATES = namesOf(
  "H1_CHECK_LIGHT",
  "H2_CHECK_POWER",
  "H3_CHECK_CABLE",
  "H4_CHECK_STATUS_LIGHTS",
  "H5_RESTART",
  "H6_WAIT_FOR_HUB",
  "H55_NETWORK_RESTART_STEP_1",
  "H55_NETWORK_RESTART_STEP_2",
  "H55_NETWORK_RESTART_STEP_3",
  "H55_NETWORK_RESTART_STEP_4",
  "H55_NETWORK_RESTART_STEP_5",
  "H55_NETWORK_RESTART_STEP_6",
  "H55_NETWORK_RESTART_STEP_7",
);
export const RC_STATES = namesOf(
  "R1_CHECK_STATUS_LIGHTS_ZDW1",
  "R1_CHECK_STATUS_LIGHTS_ZDW2",
  "R2_FUSE_SWITCH",
);
export type StepName = keyof typeof STATES | keyof typeof HUB_STATES | keyof typeof RC_STATES;

export const ACTIONS = namesOf(
  "REFRESH_CONTEXT_DEVICES",
  "REFRESH_SC_PROGRESSBAR",
  "REFRESH_WAIT_PROGRESSBAR",
  "RESET_PROGRESSBAR",
  "SHOW_LOADING",
  "TO_DASHBOARD",
  "TRACK_ACTION_SUCCESS",
  "TRACK_ACTION_FAIL",
  "LOG_CONTEXT",
  "ADD_NAP_ELAPSED_TIME",
);

/** In milliseconds. */
export const DELAYS = {
  /** Between two ticks of a wait. */
  WAIT_FOR_NODES_MS: 1000,
  /** Together, how long devices have to come back. */
  WAITING_PERIOD: 60_000,
  POLLING_PERIOD: 120_000,
  WAIT_FOR_HUB_RECONNECT_2_MINUTES: 120_000,
  /** Between two looks at the home. */
  READ_INTERVAL: 10_000,
  /** What is left of a wait for a user who comes back to the app after its end. */
  LAST_LOOK: 15_000,
  /** Whoever quits gets away by then, whatever the hub does. */
  LONGEST_QUIT: 10_000,
};

// When the user says nothing, in milliseconds.
export const INACTIVITY_WARNING = 300_000;
export const INACTIVITY_QUIT = 600_000;
