export const FIRST_STEP = "step-1";

/** What answers can lead to without the journey having such a step. */
export const states = {
  CALL_ENGINEER_QK: "step-call-engineer-QK",
  CALL_ENGINEER: "step-call-engineer",
  FIXWELL_PROS_BOOKING: "step-fixwell-pros-booking-screen",
} as const;
export const actions = Object.freeze({
  CLOSE: "close",
  IGNORE: "ignore",
  FINISH: "finish",
  SUBMIT: "submit",
});
export const transitions = { CLOSE: "close", SUBMIT: "submit" } as const;
