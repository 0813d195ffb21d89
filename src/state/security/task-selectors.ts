import { createSelector } from "@reduxjs/toolkit";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import type { RootState } from "@/state/root-reducer";
import { getSecurityState } from "./selectors";
import {
  byName,
  getActionDevicesGroupedByZonesForMode,
  getTriggerDevicesGroupedByZonesForMode,
  type SecurityZones,
} from "./settings-selectors";

// Who raises the alarm, and who answers it. Whatever tells the user whether the home is guarded asks here.

const findLinked = (zones: SecurityZones) =>
  [...zones.values()]
    .flat()
    .filter(({ isLinked }) => isLinked)
    .sort(byName);

/** What raises the alarm in a mode, by name. */
export const getTriggers = createSelector([getTriggerDevicesGroupedByZonesForMode], findLinked);
/** What answers it there. */
export const getResponders = createSelector([getActionDevicesGroupedByZonesForMode], findLinked);

interface ById {
  id: string;
}

/** The modes in which a device does anything. */
export function getModesWithTask(state: RootState, { id }: ById): SecurityMode[] {
  const { triggers, actions, monitoringCameras } = getSecurityState(state) ?? {};
  return Object.values(SECURITY_MODES).filter((mode) =>
    [triggers, actions, monitoringCameras].some((lists) =>
      (lists as Partial<Record<SecurityMode, string[]>> | undefined)?.[mode]?.includes(id),
    ),
  );
}

/** Whether a device of the alarm could do something, and does nothing in any mode. */
export function getIsIdle(state: RootState, { id }: ById): boolean {
  const away = { mode: SECURITY_MODES.away };
  const canHelp = [
    getTriggerDevicesGroupedByZonesForMode(state, away),
    getActionDevicesGroupedByZonesForMode(state, away),
  ].some((zones) => [...zones.values()].flat().some((device) => device.id === id));
  return canHelp && getModesWithTask(state, { id }).length === 0;
}
