import { isAnyOf, type UnknownAction } from "@reduxjs/toolkit";
import { devices } from "./devices/reducer";
import { forgetAlerts } from "./heating-alerts/reducer";
import { receiveNodesData, receiveNodesSuccess } from "./hub/actions";
import { hub } from "./hub/reducer";
import { mimicMode } from "./mimic-mode/reducer";
import type { RootState } from "./root-reducer";
import { forgetPeople } from "./security/people-reducer";
import { forgetAlarm } from "./security/reducer";

type RootReducer = (state: RootState | undefined, action: UnknownAction) => RootState;

const isNodeResult = isAnyOf(receiveNodesData, receiveNodesSuccess);

/**
 * The devices, the alarm, the people, alerts about heating, and what the hub can do, are those of the current home: another
 * home starts without them, and what was read for a home that is no longer the current one doesn't reach them.
 */
export const keepToCurrentHome =
  (reduce: RootReducer): RootReducer =>
  (before, action) => {
    const after = reduce(before, action);
    const { currentHomeId } = after.homes;
    if (before?.homes && before.homes.currentHomeId !== currentHomeId) {
      const { hasHub: _, pmzStatus: __, ...kept } = before.hub;
      return {
        ...after,
        devices: devices(undefined, action),
        heatingAlerts: forgetAlerts(after.heatingAlerts),
        hub: hub({ ...kept, isRefreshed: false }, action),
        mimicMode: mimicMode(undefined, action),
        security: forgetAlarm(after.security),
        securityPeople: forgetPeople(after.securityPeople),
      };
    }
    const homeId = isNodeResult(action) ? action.payload.homeId : undefined;
    const isOfOtherHome = before !== undefined && Boolean(homeId) && homeId !== currentHomeId;
    return isOfOtherHome ? { ...after, devices: before.devices, hub: before.hub } : after;
  };
