import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";

const SHORTEST_INTERVAL = 1000;
const DEFAULT_INTERVAL = 5000;

const settingAt = (name: string) => (state: RootState) =>
  Number(getConfig(state, `acquireDevices:${name}`) ?? 0);

/** A pause between two requests: a wrong setting must not make them follow without one. */
export function getIntervalAt(state: RootState, key: string): number {
  const interval = Number(getConfig(state, key));
  return interval >= SHORTEST_INTERVAL ? interval : DEFAULT_INTERVAL;
}
export const getPollInterval = (state: RootState) => getIntervalAt(state, "acquireDevices:pollInterval");
export const getPatchHubInterval = (state: RootState) =>
  getIntervalAt(state, "acquireDevices:patchHubInterval");
export const getPollExpiry = settingAt("pollExpiry");
export const getPollErrorsBeforeWarning = settingAt("pollErrorsBeforeWarning");
export const getPollErrorsBeforeStop = settingAt("pollErrorsBeforeStop");

export const getAcquireDevicesErrors = ({ acquireDevices }: RootState) => acquireDevices.errors;
export const getAcquiredDevices = ({ acquireDevices }: RootState) => acquireDevices.devices;
export const getDevicesWithoutHub = createSelector([getAcquiredDevices], (devices) =>
  devices.filter(({ type }) => type !== typeNames.HUB),
);
export const getAcquiredDeviceIsOnline = (state: RootState, { id }: { id: string }) =>
  getAcquiredDevices(state).find((device) => device.id === id)?.props.online === true;
export const getAcquiredThermostatId = (state: RootState) =>
  getAcquiredDevices(state).find(({ type }) => type === typeNames.THERMOSTAT_UI)?.id;
export const getFinishedAcquiring = ({ acquireDevices }: RootState) => acquireDevices.finishedAcquiring;
/** Why the last search has ended early, if it has. */
export const getSearchFailure = ({ acquireDevices }: RootState) => acquireDevices.failure;
export const getInstallInProgress = ({ acquireDevices }: RootState) => acquireDevices.installInProgress;
