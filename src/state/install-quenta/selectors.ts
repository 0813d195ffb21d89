/*
 * Reads the set-up's part of the store, each time through one helper that also covers a store
 * without that part. The home's own hub is the exception in kind: it's looked up among the
 * devices, by the id in the status that the hub has told.
 */
import { getDeviceById } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

/**
 * Without the slice, readers see the initial state: the page GET_STARTED and no handler.
 */
const getSlice = ({ installQuenta = initialState }: Partial<Pick<RootState, "installQuenta">>) =>
  installQuenta;

export const getInstallStage = (state: RootState) => getSlice(state).installStage;
export const getDeviceID = (state: RootState) => getSlice(state).deviceID;
export const getDeviceName = (state: RootState) => getSlice(state).deviceName;
export const getProtocolHandler = (state: RootState) => getSlice(state).protocolHandler;
export const getWiFiStatus = (state: RootState) => getSlice(state).wiFiStatus;
/** The hub that the app is linked with, if the home has it already. It needn't be online. */
export const getHubOfHome = (state: RootState) =>
  getDeviceById(state, { id: getWiFiStatus(state)?.hubId ?? "" });
export const getAvailableOnPlatform = (state: RootState) => getSlice(state).isAvailableOnPlatform;
export const getChangingWifiPassword = (state: RootState) => getSlice(state).isChangingWifiPassword;
export const getMigrationInProgress = (state: RootState) => getSlice(state).migrationInProgress;
export const getUpgradingHub = (state: RootState) => getSlice(state).isUpgradingHub;
