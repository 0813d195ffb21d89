/*
 * Names the states, transitions and actions that the leak journey is built from. The types come
 * from the same lists, so a name added to a list widens its type too. Several words, such as
 * WHAT_IT_WAS, are both a state and a transition; going back relies on that, because the screen
 * sends the earlier state's name as a transition.
 */
import { namesOf } from "@/state/journeys/names";

export const states = namesOf(
  "INTRO",
  "USED_WATER",
  "WHAT_IT_WAS",
  "OTHER",
  "COMMON_TRIGGER_HIGH_FLOWS",
  "FIX_IT_YOURSELF",
  "WATER_TANKS",
  "VALVE_DRIPPING",
  "CALL_PLUMBER_TO_INVESTIGATE",
  "CALL_PLUMBER",
  "DONE",
  "CLOSE",
  "CALL_LOCAL_PLUMBER",
  "TAP_DRIPPING",
  "COMMON_TRIGGER_LOW_FLOWS",
);
export type StateName = keyof typeof states;

export const transitions = namesOf(
  "YES",
  "NO",
  "OTHER",
  "USER_INTENDED_USAGE",
  "NONE",
  "WATER_TANK",
  "CALL_PLUMBER_TO_INVESTIGATE",
  "FIX_IT_YOURSELF",
  "CALL_PLUMBER",
  "IGNORE",
  "DONE",
  "CLOSE",
  "COMMON_TRIGGER_HIGH_FLOWS",
  "COMMON_TRIGGER_LOW_FLOWS",
  "WHAT_IT_WAS",
  "VALVE_DRIPPING",
  "START",
  // The sensor hasn't taken the status, and the user doesn't try again.
  "NOT_SAVED",
);
export type TransitionName = keyof typeof transitions;

export const actions = namesOf(
  "UPDATE_LEAK_STATUS",
  "UPDATE_LEAK_STATUS_AND_CLOSE",
  "SUBMIT_ANSWERS",
  "CLOSE",
);
