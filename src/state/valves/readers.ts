import { trvCalibration } from "@/nodes/heating/classes";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import {
  getLowBattery as getIsBatteryLow,
  getPoorConnection as getIsFar,
} from "@/state/dashboard-evolution/device-readers";
import {
  getDeviceBatteryLevelTransformed,
  getDeviceName,
  getDeviceOnlineStatus,
  getWhetherDeviceHasCapability,
} from "@/state/devices/field-selectors";
import { createDeviceStateSelector, getDeviceById } from "@/state/devices/selectors";
import { getTRVDevices } from "@/state/devices/zone-selectors";
import { getOnline as getIsHeatingOnline } from "@/state/heating-control/readers";
import { getHeatingModuleNodeId } from "@/state/heating-control/zone-readers";
import { selectAllNodes } from "@/state/nodes/selectors";
import { getProductItemById, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import {
  getCanTrvBeCalibrated,
  getHasCalibrationNews,
  getTrvCalibrationStatus,
  getTrvControlId,
  getTrvMountingModeActive,
  getTrvShowCalibrationIncomplete,
} from "./selectors";

// A radiator valve is a device. The product that the user controls stands for one valve, or for a group of them.

// By the id of the product.

const NO_IDS: readonly string[] = [];
const getValveIds = (state: RootState, productId: string) =>
  getProductItemById(state, { id: productId })?.props.trvs ?? NO_IDS;
const ofAnyValve =
  (test: (state: RootState, deviceId: string) => boolean) => (state: RootState, productId: string) =>
    getValveIds(state, productId).some((deviceId) => test(state, deviceId));

export const getIsTrv = (state: RootState, productId: string) =>
  getTypeForProduct(state, { id: productId }) === typeNames.TRV_CONTROL;
export { getIsHeatingOnline as getOnline };
/** Whether one of the valves needs new batteries soon. */
export const getLowBattery = ofAnyValve(getIsBatteryLow);
export const getPoorConnection = ofAnyValve(getIsFar);

/** The valve whose state a page goes by: of several, the first that works. Empty text for none. */
export function getTrvDeviceIdFromProduct(state: RootState, productId: string): string {
  const ids = getValveIds(state, productId);
  const works = (id: string) =>
    getDeviceOnlineStatus(state, { id }) && getDeviceBatteryLevelTransformed(state, { id }) > 0;
  return ids.find(works) ?? ids[0] ?? "";
}

/** The valves of a group that don't heat with the others. */
export const getTrvsInInstallMode = (state: RootState, groupId: string): string[] =>
  getDeviceItemsInTrvGroup(state, groupId)
    .filter((valve) => getTrvMountingModeActive(state, valve))
    .map(({ id }) => id);

/** The valves of a group. */
export const getDeviceItemsInTrvGroup = (state: RootState, groupId: string): DeviceItem[] =>
  getProductItemById(state, { id: groupId })?.isGroup
    ? getValveIds(state, groupId).flatMap((id) => getDeviceById(state, { id }) ?? [])
    : [];

// By the id of the valve.

export const getTrvControlNodeIdForDevice = (state: RootState, deviceId: string): string | undefined =>
  getTrvControlId(state, { id: deviceId }) || undefined;
export const getTrvProductByDeviceId = (state: RootState, deviceId: string): ProductItem | undefined =>
  getProductItemById(state, { id: getTrvControlId(state, { id: deviceId }) });

const getReceiverId = createDeviceStateSelector("zone", "");
/** The heating of the zone that the valve calls for heat. */
export const getTRVHeatingNodeIdByDeviceId = (state: RootState, deviceId: string): string | undefined =>
  getHeatingModuleNodeId(state, getReceiverId(state, { id: deviceId }));
export const getIsZoneOnlineByDeviceId = (state: RootState, deviceId: string) =>
  getIsHeatingOnline(state, getTRVHeatingNodeIdByDeviceId(state, deviceId) ?? "");

export const getHasCalibrationSupport = (state: RootState, deviceId: string) =>
  getWhetherDeviceHasCapability(state, { id: deviceId, capabilityName: "TRV_CALIBRATION" });
export const getHasLowOrEmptyBatteryState = getIsBatteryLow;

/** All valves of the group that the valve is in; none without a group. */
export const getTrvGroupMembersBySiblingId = (state: RootState, deviceId: string) =>
  getDeviceItemsInTrvGroup(state, getTrvControlId(state, { id: deviceId }));

/** The valve of whose calibration a page tells. Of a group, that is first one that has failed. */
export function getTrvToTellOf(state: RootState, deviceId: string): string {
  const members = getTrvGroupMembersBySiblingId(state, deviceId);
  const told =
    members.find((valve) => getTrvShowCalibrationIncomplete(state, valve)) ??
    members.find((valve) => getHasCalibrationNews(state, valve));
  return told?.id ?? deviceId;
}

/** The valve and those of its group whose calibration stands alike. The user hears of them together. */
export function getTrvsToldTogether(state: RootState, deviceId: string): string[] {
  const status = getTrvCalibrationStatus(state, { id: deviceId });
  const others = getTrvGroupMembersBySiblingId(state, deviceId).filter(({ id }) => id !== deviceId);
  const alike = others.filter((valve) => getTrvCalibrationStatus(state, valve) === status);
  return [deviceId, ...alike.map(({ id }) => id)];
}

/** The name under which the user hears of a valve's calibration: that of its group only when it's about all of them. */
export function getToldTrvName(state: RootState, deviceId: string): string {
  const isOfAll =
    getTrvsToldTogether(state, deviceId).length >= getTrvGroupMembersBySiblingId(state, deviceId).length;
  const control = getTrvProductByDeviceId(state, deviceId);
  return (isOfAll && control?.state.name) || getDeviceName(state, { id: deviceId });
}

/** What is calibrated together with the valve. */
export function getTrvsIdsNotCalibrated(state: RootState, deviceId: string): string[] {
  const members = getTrvGroupMembersBySiblingId(state, deviceId);
  if (members.length === 0) return [deviceId];
  return members.filter((member) => getCanTrvBeCalibrated(state, member)).map(({ id }) => id);
}

/** Whether the valve, or one that is controlled with it, could learn how far it opens. */
export const getNeedsCalibration = (state: RootState, deviceId: string) =>
  getHasCalibrationSupport(state, deviceId) &&
  getTrvsIdsNotCalibrated(state, deviceId).some((id) => getCanTrvBeCalibrated(state, { id }));

// Of the home.

export const getNumberOfInstalledTRVs = (state: RootState) => getTRVDevices(state).length;
/** What takes the commands to calibrate valves. A home has none until it is first needed. */
export const getCalibrationNode = (state: RootState) => selectAllNodes(state).find(trvCalibration.isProfile);
