import { isMap } from "immutable";
import { typeNames } from "@/nodes/profile";
import { now } from "@/phone/clock";
import { phoneId } from "@/phone/phone-id";
import { buildKey } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { type ById, createDevicePropSelector, createDeviceStateSelector } from "@/state/devices/selectors";
import { getIsProductOnline, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import {
  TRV_CALIBRATION_COMPLETE_SEEN,
  TRV_CALIBRATION_INCOMPLETE_SEEN,
  trvCalibrationFailureReason,
  trvCalibrationStatus,
} from "./constants";

// What a radiator valve tells of itself, by the id of its device.

interface Calibration {
  start?: string | number;
  end?: string | number;
  failureReason?: string;
}
const NO_CALIBRATION: Calibration = {};

/** The last calibration, or the one that runs. */
export const getDeviceCalibration = createDevicePropSelector("calibration", NO_CALIBRATION);
export const getTrvCalibrationStart = (state: RootState, props: ById) =>
  getDeviceCalibration(state, props).start;
export const getTrvCalibrationEnd = (state: RootState, props: ById) => getDeviceCalibration(state, props).end;
export const getTrvCalibrationFailureReason = (state: RootState, props: ById) =>
  getDeviceCalibration(state, props).failureReason;

export const getTrvCalibrationStatus = createDeviceStateSelector("calibrationStatus", undefined);
export const getIsTrvCalibrated = (state: RootState, props: ById) =>
  getTrvCalibrationStatus(state, props) === trvCalibrationStatus.CALIBRATED;

/** Whether a valve that tells this status can be ticked: it neither knows how far it opens nor is learning that. */
export const isCheckBoxActive = (status?: string): boolean =>
  status !== trvCalibrationStatus.CALIBRATED && status !== trvCalibrationStatus.CALIBRATING;
export const getCanTrvBeCalibrated = (state: RootState, props: ById) =>
  isCheckBoxActive(getTrvCalibrationStatus(state, props));

/** The product that controls the valve; empty text for none. */
export const getTrvControlId = createDeviceStateSelector("control", "");
export const getTrvOrientation = createDeviceStateSelector("viewingAngle", undefined);

const getIsLocked = createDeviceStateSelector("childLock", false);
/** Whether the valve's own dial does nothing. */
export const getChildLock = (state: RootState, id: string) => getIsLocked(state, { id });

/** For so long a valve may go on reporting an install mode that it was told to leave. */
const LONGEST_EXIT_MS = 5 * 60_000;
const getReportsMountingMode = createDeviceStateSelector("mountingModeActive", false);

/** Whether a valve is ready to be put on its radiator or taken off. It doesn't heat then. */
export function getTrvMountingModeActive(state: RootState, props: ById): boolean {
  const leftAt = state.valves.leftMountingModeAt[props.id];
  const isLeaving = leftAt !== undefined && now() - leftAt < LONGEST_EXIT_MS;
  return getReportsMountingMode(state, props) && !isLeaving;
}

/** Each phone keeps its own flag for each valve, though they all stand in the account. */
export const buildSeenKey = (deviceId: string) => buildKey(deviceId, phoneId);

export function getSeenFlag(state: RootState, setting: string, deviceId: string): unknown {
  const flags = getAppSetting(state, setting);
  return isMap(flags) ? flags.get(buildSeenKey(deviceId)) : undefined;
}

/** Whether there is nothing to tell of a success. Only this phone's own calibrations are news. */
export const getHasSeenCalibrationCompleteScreen = (state: RootState, { id }: ById) =>
  getSeenFlag(state, TRV_CALIBRATION_COMPLETE_SEEN, id) !== false;

/** Whether the user is to hear that a valve has been calibrated. */
export const getHasCalibrationNews = (state: RootState, props: ById) =>
  getIsTrvCalibrated(state, props) && !getHasSeenCalibrationCompleteScreen(state, props);

/** Whether the last calibration of a valve has failed, and none has begun since. */
export const getHasCalibrationFailed = (state: RootState, props: ById) =>
  getTrvCalibrationFailureReason(state, props) === trvCalibrationFailureReason.FAILED &&
  getCanTrvBeCalibrated(state, props);

/** Whether the user is to hear that a valve couldn't be calibrated. */
export function getTrvShowCalibrationIncomplete(state: RootState, props: ById): boolean {
  if (state.valves.withLowBatteries[props.id]) return true;
  const isNews = getSeenFlag(state, TRV_CALIBRATION_INCOMPLETE_SEEN, props.id) === false;
  return isNews && getHasCalibrationFailed(state, props);
}

/** For the product that controls valves. */
export const getTrvOfflineTroubleshootingEnabled = (state: RootState, props: ById) =>
  getTypeForProduct(state, props) === typeNames.TRV_CONTROL && !getIsProductOnline(state, props);
