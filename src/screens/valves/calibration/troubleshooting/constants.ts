/*
 * Holds the names that the chart, its actions and the screen share, so that a misspelt one fails
 * to compile instead of leading nowhere at run time.
 */
import { namesOf } from "@/state/journeys/names";

export const actions = namesOf(
  "START_CALIBRATION",
  "CLOSE_TROUBLESHOOTING",
  "OPEN_LIVE_CHAT",
  "TRACK_HEATING_NOT_ACTIVE",
  "TRACK_VALVE_PIN_STUCK",
  "TRACK_WRONG_ORIENTATION",
  "TRACK_VALVE_HAS_OXIDATION",
  "TRACK_DIAPHRAGM_ISSUE",
);

/**
 * The screen compares the current state with ORIENTATION to show the orientation buttons.
 */
export const states = namesOf(
  "HEATING",
  "HEATING_NOT_ACTIVE",
  "PIN",
  "PIN_STUCK",
  "PIN_FREED",
  "PIN_STAYS_STUCK",
  "ORIENTATION",
  "WRONG_ORIENTATION",
  "OXIDATION",
  "HAS_OXIDATION",
  "DIAPHRAGM",
  "DIAPHRAGM_ISSUE",
  "NO_CAUSE",
  // A new calibration is about to begin.
  "CALIBRATING",
);

export const transitions = namesOf("YES", "NO", "NEXT", "CALIBRATE_AGAIN", "CONTACT", "CLOSE");
