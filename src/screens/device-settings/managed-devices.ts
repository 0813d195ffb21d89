import { createSelector } from "@reduxjs/toolkit";
import partition from "lodash/partition";
import type { IconType } from "@/icons/glyphs";
import { deviceTypeToIcon } from "@/icons/icon-choice";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { choosePowerIcon, chooseSignalIcon } from "@/parts/device-settings/device-connection";
import { getConnection, getName, getSettingItems } from "@/parts/device-settings/selectors";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getDeviceById, getDeviceItems } from "@/state/devices/selectors";
import { getGroupItems, getGroupOrProductIsOnline } from "@/state/groups/selectors";
import { sortLights } from "@/state/products/sort-lights";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./manage-devices-messages";
import { getDeviceSettingsScreenId, type SettingsScreen } from "./settings-routes";

const { BOILER_MODULE, SMART_METER_ELECTRICITY, SMART_METER_GAS, TRV, TRV_CONTROL } = typeNames;

/** A receiver goes by its thermostat, and the meters by the energy display. */
const isListed = ({ type, props }: DeviceItem) =>
  !(type === BOILER_MODULE && props.tui) && type !== SMART_METER_ELECTRICITY && type !== SMART_METER_GAS;

const isOfPartner = ({ partnerDevice }: DeviceItem) => partnerDevice === true;

/** The ids of the home's devices: Corvel's own, and those of other makers. Groups, which pass for devices, have a tab. */
export const getManagedDevices = createSelector([getDeviceItems, getGroupItems], (devices, groups) => {
  const groupIds = new Set(groups.map(({ id }) => id));
  const listed = devices.filter((device) => isListed(device) && !groupIds.has(device.id));
  const [ofPartners, own] = partition(
    sortLights(listed, ({ state }) => state),
    isOfPartner,
  );
  const idsOf = (items: readonly DeviceItem[]) => items.map(({ id }) => id);
  return { own: idsOf(own), ofPartners: idsOf(ofPartners) };
});

export const getGroupIds = (state: RootState) => getGroupItems(state).map(({ id }) => id);

/** What a device shows in the list. */
export interface ManagedDevice {
  title: string;
  subtitle: MessageDescriptor;
  mainIcon: IconType;
  batteryIcon?: IconType;
  signalIcon?: IconType;
  isOffline: boolean;
  isDisconnected?: boolean;
  /** There is nothing to set. */
  isDisabled: boolean;
  a11yStatus?: MessageDescriptor[];
}

/** A valve works only once it knows how far it can move. */
const calibrations: Readonly<Partial<Record<string, MessageDescriptor>>> = {
  NOT_CALIBRATED: messages.requiresCalibration,
  FAILED: messages.requiresCalibration,
  CALIBRATING: messages.calibrating,
};

function getStatus({ type, props, state }: DeviceItem): MessageDescriptor {
  if (!props.online) return messages.offline;
  const calibration = type === TRV ? calibrations[String(state.calibrationStatus)] : undefined;
  return calibration ?? messages.connected;
}

/** The screen made for the device's settings, as far as the app has it. */
function findScreen(device: DeviceItem): SettingsScreen | undefined {
  const screen = getDeviceSettingsScreenId(device);
  return screen && screens.has(screen) ? screen : undefined;
}

const hasSettings = (state: RootState, id: string) =>
  getSettingItems(state, { id, geolocationEnabled: true, sirenBlueStatusLightEnabled: true }).length > 0;

/** Lights have a screen of their own only as a group. */
const hasOwnList = (device: DeviceItem) =>
  ![undefined, screenIds.bulbSettings].includes(findScreen(device) as typeof screenIds.bulbSettings);

export function readDevice(state: RootState, id: string): ManagedDevice | undefined {
  const device = getDeviceById(state, { id });
  if (!device) return undefined;
  const connection = getConnection(state, { id });
  const power = choosePowerIcon(connection);
  const signal = chooseSignalIcon(connection);
  const localeSuffix = getIconLocaleSuffix(state);
  return {
    title: getName(state, { id }),
    subtitle: getStatus(device),
    mainIcon: deviceTypeToIcon({ type: device.type, model: device.props.model, localeSuffix }),
    batteryIcon: power?.type,
    signalIcon: signal?.type,
    isOffline: !device.props.online,
    isDisconnected: power?.isDisconnected,
    isDisabled: !hasOwnList(device) && !hasSettings(state, id),
    a11yStatus: device.props.online ? [power, signal].flatMap((icon) => icon?.spoken ?? []) : [],
  };
}

export function readGroup(state: RootState, id: string): ManagedDevice | undefined {
  const group = getGroupItems(state).find((item) => item.id === id);
  if (!group) return undefined;
  const isOnline = getGroupOrProductIsOnline(state, { id }) ?? false;
  const isOfValves = group.type === TRV_CONTROL;
  return {
    title: group.state.name ?? "",
    subtitle: isOnline ? messages.connected : messages.offline,
    mainIcon: isOfValves ? "TRV_GROUP" : "LIGHT_GROUP",
    isOffline: !isOnline,
    isDisabled: false,
  };
}

/** Opens what there is to set of a device or a group. */
export function openSettings(state: RootState, id: string): void {
  const group = getGroupItems(state).find((item) => item.id === id);
  const valveGroup = group?.type === TRV_CONTROL ? screenIds.trvGroupSettings : undefined;
  const device = getDeviceById(state, { id });
  const own = group ? (valveGroup ?? screenIds.bulbSettings) : device && findScreen(device);
  if (own && screens.has(own)) void corvelNavigate.push(own, { deviceId: id });
  else void corvelNavigate.push(screenIds.settings, { id });
}
