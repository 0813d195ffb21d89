/** What answers can lead to without the journey having such a step. */
export const states = { BOOK_ZEV_ENGINEER: "step-call_zev_engineer" } as const;
export const actions = {
  CLOSE: "close",
  SUBMIT: "submit",
  SET_TO_SYSTEMS_CHECK: "setToSystemsCheck",
} as const;
export const transitions = { CLOSE: "close", SUBMIT: "submit" } as const;
