import { namesOf } from "@/state/journeys/names";

export const states = namesOf(
  "INTRO",
  "ACCEPT_TS_CS",
  "ENTER_CHARGER_ID",
  "ENTER_PIN",
  "REGISTERING",
  "SETUP_FAILURE",
  "PAIRING_COMPLETE",
  "END_INSTALLATION",
);
export const initialState = states.INTRO;

/** What the pages tell the journey. */
export const transitions = namesOf(
  "BACK",
  "ENTER_CHARGER_ID",
  "ACCEPT",
  "ENTER_PIN",
  "PAIR_CHARGER",
  "TRY_AGAIN",
  "DONE",
);

/** The charger couldn't be registered, or its ID or PIN is wrong. */
export const failureReasons = namesOf("SYNC_ERROR", "WRONG_INPUT");
export type FailureReason = keyof typeof failureReasons;
