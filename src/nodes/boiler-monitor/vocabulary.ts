/** How the boiler is, as its monitor tells it. A failure is what the node itself reports. */
export const heatSageStatusTypes = {
  NORMAL: "NORMAL",
  FAILURE: "FAILURE",
  /** Somebody has seen to the boiler, and the monitor watches whether that has helped. */
  SYSTEM_CHECK: "SYSTEM_CHECK",
} as const;

/** How far a fault is that the full edition has found, in the words of the alert service. */
export const heatSageFullStatusTypes = {
  OPEN: "open",
  SYSTEMS_CHECK: "systemscheck",
  BOOKED: "booked",
  CLOSED: "closed",
} as const;

/** Whether the user may be able to mend a fault. */
export const heatSageFullTreatmentTypes = { POSSIBLE: "possible", ENGINEER: "engineer" } as const;
