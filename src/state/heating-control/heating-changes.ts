import { encode } from "@/nodes/encode";
import type { HeatingState } from "@/nodes/heating/heating-encoder";
import { BOOST_DURATION, BOOST_TARGET, MANUAL_TARGET_SETTING } from "@/state/app-settings/keys";
import { type Change, change } from "@/state/nodes/change";
import type { ChosenMode } from "@/state/products/actions";
import type { RootState } from "@/state/root-reducer";
import { DEFAULT_TARGET } from "./constants";
import {
  getCurrentScheduleEvent,
  getIsScheduleOverridden,
  getMode,
  getPreviousMode,
  getPreviousTarget,
} from "./readers";
import { lastingModeOf, noteWith, recall, recallMode, remember, rememberMode } from "./remembered";

// What can be changed about a heating zone or a valve control, by the id of its product.

export const updateHeating = (id: string, state: HeatingState): Change =>
  change((nodes) => encode(id, "heating", state, nodes));

/** The target that goes with a mode. */
function targetFor(mode: ChosenMode, state: RootState, id: string, defaultTarget: number) {
  if (mode === "MANUAL") return recall(state, MANUAL_TARGET_SETTING, id) ?? defaultTarget;
  return mode === "SCHEDULE" ? getCurrentScheduleEvent(state, id)?.value.target : undefined;
}

export const writeHeatingMode =
  (id: string, mode: ChosenMode, defaultTarget = DEFAULT_TARGET): Change =>
  (dispatch, getState) =>
    dispatch(updateHeating(id, { mode, target: targetFor(mode, getState(), id, defaultTarget) }));

/** "PREV" turns the product on as it was before. */
export type HeatingModeChoice = ChosenMode | "PREV";

export const changeHeatingMode =
  (id: string, choice: HeatingModeChoice): Change =>
  (dispatch, getState) => {
    const mode = choice === "PREV" ? recallMode(id) : choice;
    // The user may turn it on again before the home has answered.
    rememberMode(id, lastingModeOf(getState(), id));
    return dispatch(writeHeatingMode(id, mode));
  };

/** Turns a zone on that is off, and overrides the event in force of one that follows its schedule. */
export const setHeatingTarget =
  (id: string, target: number): Change =>
  (dispatch, getState) => {
    const current = getMode(getState(), id);
    const mode = current === "OFF" ? "MANUAL" : current;
    const scheduleOverride = mode === "SCHEDULE" ? true : undefined;
    return noteWith(dispatch(updateHeating(id, { target, mode, scheduleOverride })), () => {
      if (mode === "MANUAL") dispatch(remember(MANUAL_TARGET_SETTING, id, target));
      if (mode === "BOOST") dispatch(remember(BOOST_TARGET, id, target));
    });
  };

export interface Boost {
  /** In minutes. */
  duration: number;
  /** Without one, the zone keeps the target that it has. */
  target?: number;
}

/** Starts a boost, or gives the running one another length. */
export const boostHeating =
  (id: string, { duration, target }: Boost): Change =>
  (dispatch) =>
    noteWith(dispatch(updateHeating(id, { mode: "BOOST", boost: duration, target })), () => {
      dispatch(remember(BOOST_DURATION, id, duration));
      if (target !== undefined) dispatch(remember(BOOST_TARGET, id, target));
    });

/** Returns to what was before the boost, and turns the zone off when that isn't known. */
export const stopHeatingBoost =
  (id: string): Change =>
  (dispatch, getState) => {
    const mode = getPreviousMode(getState(), id) ?? "OFF";
    // What the user had set by hand holds until the next event, also through a boost.
    const isByEvent = mode === "SCHEDULE" && !getIsScheduleOverridden(getState(), id);
    const target = isByEvent
      ? getCurrentScheduleEvent(getState(), id)?.value.target
      : getPreviousTarget(getState(), id);
    return dispatch(updateHeating(id, { mode, target }));
  };
