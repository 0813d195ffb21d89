import { createSelector } from "@reduxjs/toolkit";
import { isHeatSageFull } from "@/nodes/boiler-monitor/boiler-monitor";
import { AUTHENTICATED, ERROR } from "@/nodes/lights/light-bridge";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { bulbTypes, categories } from "@/nodes/vocabulary";
import { now } from "@/phone/clock";
import { createItemsSelector } from "@/state/items-selector";
import type { RootState } from "@/state/root-reducer";
import {
  type ById,
  createDeviceByTypeSelector,
  createDevicePropSelector,
  createDeviceStateSelector,
  createDevicesByTypeSelector,
  getDeviceById,
  getDeviceItems,
  NO_CAPABILITIES,
} from "./selectors";

const SECOND = 1000;
const SIGNAL_OF_A_BAR = 25;

// What a device tells of itself.

export const getDeviceStateById = (state: RootState, props: ById) => getDeviceById(state, props)?.state;
export const getDeviceType = (state: RootState, props: ById) => getDeviceById(state, props)?.type;
export const getDeviceCreatedTimeStamp = (state: RootState, props: ById) =>
  getDeviceById(state, props)?.created;

export const getDeviceName = createDeviceStateSelector("name", "");
export const getStrobeEnabled = createDeviceStateSelector("strobeEnabled", false);
export const getHasTamperDetectionEnabled = createDeviceStateSelector("tamperDetectionEnabled", false);
/** The number of lights at a light bridge. */
export const getConnectedDevices = createDeviceStateSelector("connectedDevices", 0);

export const getDeviceModel = createDevicePropSelector("model", "");
export const getDeviceManufacturer = createDevicePropSelector("manufacturer", "");
export const getDeviceManufacturerDeviceId = createDevicePropSelector("manufacturerDeviceId", "");
export const getDeviceOnlineStatus = createDevicePropSelector("online", false);
export const getDeviceCategory = createDevicePropSelector("category", categories.DEVICE);
export const getDeviceSerialNumber = createDevicePropSelector("hardwareIdentifier", "");
export const getDeviceFirmwareVersion = createDevicePropSelector("version", "");
export const getDeviceHardwareVersion = createDevicePropSelector("hardwareVersion", "");
export const getDeviceNativeIdentifier = createDevicePropSelector("nativeIdentifier", "");
export const getDeviceEUI64 = createDevicePropSelector("eui64", "");
export const getDeviceIPAddress = createDevicePropSelector("ipAddress", "");
export const getDeviceMacAddress = createDevicePropSelector("macAddress", "");
export const getDeviceConnectionType = createDevicePropSelector("connection", "");
export const getDevicePowerSource = createDevicePropSelector("power", "");
export const getDevicePowerSupplyType = createDevicePropSelector("powerSupplyType", "");
export const getDeviceBattery = createDevicePropSelector("battery", undefined);
export const getDeviceSignalStrength = createDevicePropSelector("signal", undefined);
/** For a light bridge, how far its pairing has come. */
export const getDeviceStatus = createDevicePropSelector("status", undefined);

export const getDeviceCapabilities = createDevicePropSelector("capabilities", NO_CAPABILITIES);
export const getWhetherDeviceHasCapability = (
  state: RootState,
  { id, capabilityName }: ById & { capabilityName: string },
) => getDeviceCapabilities(state, { id }).includes(capabilityName);

/** A battery level in per cent as one of the steps that are shown, 0 to 5. */
export const transformNumber = (value?: number | string | null) =>
  value ? Number.parseInt(String(value), 10) * 0.5 * 0.1 : 0;
export const getDeviceBatteryLevelTransformed = (state: RootState, props: ById) =>
  transformNumber(getDeviceBattery(state, props));

/** Of four bars. */
export const getDeviceSignalStrengthBarCount = (state: RootState, props: ById) =>
  Math.min(4, Math.ceil((getDeviceSignalStrength(state, props) ?? 0) / SIGNAL_OF_A_BAR));

/** The seconds since the last contact. Of a hub, it is known for how long it has been running. */
export function getDeviceLastSeen(state: RootState, props: ById): number | undefined {
  const device = getDeviceById(state, props);
  if (device?.type === typeNames.HUB) return device.props.uptime;
  return device?.lastSeen === undefined
    ? undefined
    : Math.floor((now() - new Date(device.lastSeen).getTime()) / SECOND);
}

const NO_UPGRADE: NonNullable<DeviceItem["props"]["upgrade"]> = { available: false, upgrading: false };
const getUpgrade = createDevicePropSelector("upgrade", NO_UPGRADE);
export const getIsFirmwareUpgradeInProgress = (state: RootState, props: ById) =>
  getUpgrade(state, props).upgrading;
/** The last one. */
export const getHasFirmwareUpgradeFailed = (state: RootState, props: ById) =>
  getUpgrade(state, props).status === "FAILED";
export function getShowDeviceFirmwareUpgradeOption(state: RootState, props: ById): boolean {
  const { available, upgrading } = getUpgrade(state, props);
  return available && !upgrading;
}

// Devices by what is known of them.

const findDevice =
  <Props>(test: (device: DeviceItem, props: Props) => boolean) =>
  (state: RootState, props: Props) =>
    getDeviceItems(state).find((device) => test(device, props));
export const getDeviceByHardwareIdentifier = findDevice(
  ({ props }, { hardwareIdentifier }: { hardwareIdentifier: string }) =>
    props.hardwareIdentifier === hardwareIdentifier,
);
export const getDeviceIdByHardwareIdentifier = (state: RootState, props: { hardwareIdentifier: string }) =>
  getDeviceByHardwareIdentifier(state, props)?.id;
export const getDeviceByMacAddressIdentifier = findDevice(
  ({ props }, { macAddress }: { macAddress: string }) => props.macAddress === macAddress,
);

export const getDevicesByParentId = createItemsSelector(
  [getDeviceItems, (_: RootState, { parent }: { parent: string }) => parent],
  (items, parent) => items.filter((device) => device.parent === parent),
);
export const getRemovableOfflineDevices = createItemsSelector([getDeviceItems], (items) =>
  items.filter(({ props }) => props?.online === false),
);
export const getSecurityEnabledDevices = createItemsSelector([getDeviceItems], (items) =>
  items.filter(({ props }) => props.capabilities?.includes("SECURITY_DEVICE")),
);

// Lights, sirens and sensors.

const getBridge = createDeviceByTypeSelector(typeNames.HUE_BRIDGE);
export const getHueBridgeId = (state: RootState) => getBridge(state)?.id;
/** Whether a bridge was never paired. One that the hub can't find any more was. */
export const getHasSemiInstalledHueBridge = (state: RootState) => {
  const bridge = getBridge(state);
  return bridge !== undefined && bridge.props.status !== AUTHENTICATED && bridge.props.status !== ERROR;
};
export const getIsHueDevice = (state: RootState, props: ById) =>
  getDeviceCategory(state, props) === categories.HUE;
export const getIsHueBulb = (state: RootState, props: ById) =>
  getIsHueDevice(state, props) && getDeviceType(state, props) !== typeNames.HUE_BRIDGE;
export const hasBulbs = createSelector([getDeviceItems], (items) =>
  items.some(({ type }) => bulbTypes.includes(type)),
);

const getElectricityMeter = createDeviceByTypeSelector(typeNames.SMART_METER_ELECTRICITY);
const getGasMeter = createDeviceByTypeSelector(typeNames.SMART_METER_GAS);
export const getCADElectricityId = (state: RootState) => getElectricityMeter(state)?.id;
export const getCADGasId = (state: RootState) => getGasMeter(state)?.id;
/** The meters that the energy display reads. */
export const getMeterIds = (state: RootState): string[] =>
  [getCADElectricityId(state), getCADGasId(state)].filter((id) => id !== undefined);

export const getSiren = createDeviceByTypeSelector(typeNames.SIREN);
export const hasSiren = (state: RootState) => getSiren(state) !== undefined;
export const getLeakSensors = createDevicesByTypeSelector(typeNames.LEAK_SENSOR);

/** The service of the first boiler monitors has ended. */
const ENDED_MODELS = ["PYE005"];
export const getIsHeatSageFull = (state: RootState, props: ById) =>
  isHeatSageFull(getDeviceModel(state, props));
export const getIsHeatSageDeprecatedModel = (state: RootState, props: ById) =>
  ENDED_MODELS.includes(getDeviceModel(state, props));
