import { createSelector } from "@reduxjs/toolkit";
import type { DateTime } from "luxon";
import * as readers from "@/nodes/plugs/plugs";
import type { Node } from "@/nodes/types";
import { findCurrentEvent } from "@/nodes/weekly";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";

// What a plug tells, by its id. Nothing as long as it isn't there.

const ofPlug = <T>(read: (plug: Node, nodes: readonly Node[]) => T) =>
  createSelector([selectNodeById, selectAllNodes], (plug, nodes) => plug && read(plug, nodes));

/** Whether the plugged-in appliance draws power. */
export const getInUse = ofPlug(readers.inUse);
export const getMode = ofPlug(readers.mode);
/** Since when the appliance has been running, in milliseconds. */
export const getOnSince = ofPlug(readers.onSince);
/** In watts. */
export const getPowerConsumption = ofPlug(readers.powerConsumption);
export const getSchedule = ofPlug(readers.schedule);

/** The event of the plug's week that is in force at a time of the home. */
export const getCurrentScheduleFromParams = (
  { weekday }: DateTime,
  minutesSinceMidnight: number,
  schedule: readers.PlugWeek | undefined,
) => schedule && findCurrentEvent(schedule, weekday - 1, minutesSinceMidnight);

export function getCurrentSchedule(state: RootState, id: string) {
  const now = getTimeMoment(state);
  return getCurrentScheduleFromParams(now, now.hour * 60 + now.minute, getSchedule(state, id));
}
