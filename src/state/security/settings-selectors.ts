import { createSelector } from "@reduxjs/toolkit";
import groupBy from "lodash/groupBy";
import { type SecurityMode, TWO_TRIGGER_ON_VALUE } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { bulbTypes } from "@/nodes/vocabulary";
import {
  SEEN_FEATURE_CAMERA_SIREN,
  SEEN_FLASH_LIGHTS_BEFORE_ALARM,
  SEEN_KEEPWARD_LITE,
} from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getDeviceItems, getHubHasCapability } from "@/state/devices/selectors";
import { getAPIHomeId } from "@/state/homes/selectors";
import { getProductItems, safeSortProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { compareNames } from "@/texts/compare-names";
import { HOME_NOTIFIER_MESSAGE } from "./constants";
import { getIsSecurityHomeWithSecurityInstalled, getSecurityState } from "./selectors";

interface ByMode {
  mode: SecurityMode;
}

const NO_IDS: string[] = [];
type Lists = Partial<Record<SecurityMode, string[]>>;

/** What acts when the alarm goes off in a mode. */
export const getActionDeviceIdsLinkedToMode = (state: RootState, { mode }: ByMode) =>
  (getSecurityState(state)?.actions as Lists | undefined)?.[mode] ?? NO_IDS;
/** What raises the alarm in a mode. */
export const getTriggerDeviceIdsLinkedToMode = (state: RootState, { mode }: ByMode) =>
  (getSecurityState(state)?.triggers as Lists | undefined)?.[mode] ?? NO_IDS;
export const getMonitoringCameraIdsLinkedToMode = (state: RootState, { mode }: ByMode) =>
  (getSecurityState(state)?.monitoringCameras as Lists | undefined)?.[mode] ?? NO_IDS;

export const getIsTwoStepTriggerActive = (state: RootState, { mode }: ByMode) => {
  const counts = getSecurityState(state)?.numberOfTriggersToAlarm as Partial<Record<SecurityMode, number>>;
  return counts?.[mode] === TWO_TRIGGER_ON_VALUE;
};

/** The place of products that guard none. */
export const NOWHERE = "";

/**
 * Puts products together by the place that they guard, which may be that of the device that they belong to. Those
 * without a place are left out.
 */
export const groupProductsBySecurityZone =
  (lookup: Partial<Record<string, readonly Pick<DeviceItem, "state">[]>>) =>
  (products: readonly ProductItem[]): Map<string, ProductItem[]> => {
    const zoneOf = ({ state, parent = "" }: ProductItem) =>
      String(state.securityZone || lookup[parent]?.[0]?.state.securityZone || NOWHERE);
    const { [NOWHERE]: _, ...byZone } = groupBy(products, zoneOf);
    return new Map(Object.entries(byZone).map(([zone, items]) => [zone, items.sort(safeSortProducts)]));
  };

const getMemberIds = createSelector([getSecurityState], (alarm) => new Set(alarm?.devices));

/** The products of the alarm, and its devices without one. A siren's light comes with its siren. */
const getItemsInSecurity = createSelector(
  [getProductItems, getDeviceItems, getMemberIds],
  (products, devices, members): ProductItem[] => {
    const sirens = new Set(devices.filter(({ type }) => type === typeNames.SIREN).map(({ id }) => id));
    const own = products.filter(({ id, parent = "" }) => members.has(id) && !sirens.has(parent));
    const known = new Set(own.map(({ id }) => id));
    return [...own, ...devices.filter(({ id }) => members.has(id) && !known.has(id))];
  },
);

const can = ({ props }: ProductItem, capability: string) => props.capabilities?.includes(capability) ?? false;
const isCamera = ({ type }: ProductItem) => type === typeNames.CORVEL_CAMERA;

/** Whether something can act when the alarm goes off. Cameras sound at hubs that can use them, and for help anywhere. */
const canAct = (item: ProductItem, mode: SecurityMode, hasCameraSirens: boolean) =>
  can(item, "SECURITY_ACTION") ||
  (mode === "sos" ? can(item, "SECURITY_SOS_ACTION") : hasCameraSirens && isCamera(item));

export interface SecurityDevice {
  id: string;
  name: string;
  type: string;
  model?: string;
  /** Whether it does so in the mode. */
  isLinked: boolean;
  /** Whether it can't do anything at the moment. */
  isOffline?: boolean;
  /** Whether it stands open, and so has nothing left to notice. */
  isOpen?: boolean;
  /** Whether it makes itself heard when it responds. */
  canSound?: boolean;
}

export type SecurityZones = ReadonlyMap<string, readonly SecurityDevice[]>;

/** In the order of their names, which no choice changes. */
export const byName = (a: SecurityDevice, b: SecurityDevice) =>
  Number(a.name > b.name) - Number(a.name < b.name);

const canSound = (item: ProductItem) =>
  item.type === typeNames.SIREN || (isCamera(item) && item.state.soundAlert !== false);

/** Puts devices together by the place that they guard. What guards none comes last, under `NOWHERE`. */
function groupDevices(
  able: readonly ProductItem[],
  devices: readonly DeviceItem[],
  linked: readonly string[],
): SecurityZones {
  const zones = groupProductsBySecurityZone(groupBy(devices, "id"))(able);
  const placed = new Set([...zones.values()].flat());
  const others = able.filter((item) => !placed.has(item));
  const inOrder = [...zones].sort(([a], [b]) => compareNames(a, b));
  const all = [...inOrder, ...(others.length > 0 ? [[NOWHERE, others] as const] : [])];
  const describe = (item: ProductItem): SecurityDevice => {
    const { id, type, state, props } = item;
    return {
      ...{ id, type, model: props.model },
      name: state.name ?? "",
      isLinked: linked.includes(id),
      isOffline: props.online === false,
      isOpen: props.status === "OPEN",
      canSound: canSound(item),
    };
  };
  return new Map(all.map(([zone, products]) => [zone, products.map(describe).sort(byName)]));
}

/** What can act when the alarm goes off, by the place that it guards. */
export const getActionDevicesGroupedByZonesForMode = createSelector(
  [
    getItemsInSecurity,
    getDeviceItems,
    (state: RootState) => getHubHasCapability(state, "CAMERA_SIREN"),
    getActionDeviceIdsLinkedToMode,
    (_: RootState, { mode }: ByMode) => mode,
  ],
  (items, devices, hasCameraSirens, linked, mode) =>
    groupDevices(
      items.filter((item) => canAct(item, mode, hasCameraSirens)),
      devices,
      linked,
    ),
);

/** What can raise the alarm, by the place that it guards. */
export const getTriggerDevicesGroupedByZonesForMode = createSelector(
  [getItemsInSecurity, getDeviceItems, getTriggerDeviceIdsLinkedToMode],
  (items, devices, linked) =>
    groupDevices(
      items.filter((item) => can(item, "SECURITY_TRIGGER")),
      devices,
      linked,
    ),
);

/** Whether a light belongs to the alarm. That of a siren doesn't count. */
export const getHasLightInSecurity = (state: RootState) =>
  getItemsInSecurity(state).some(({ type }) => bulbTypes.includes(type));

/** The cameras of the alarm. */
export const getAllCameraProductsInSecurity = createSelector([getItemsInSecurity], (items) =>
  items.filter(isCamera).map(({ id, state }) => ({ id, name: state.name ?? "" })),
);
/** Whether nothing in the home could belong to the alarm. */
export const getHasNoSecurityDevices = createSelector(
  [getProductItems, getDeviceItems],
  (products, devices) => ![...products, ...devices].some((item) => can(item, "SECURITY_DEVICE")),
);

/** Names the place where it is kept how the user hears of alarms. */
export const getPlaceOfAlarms = (state: RootState) =>
  `alarm notifications ${getUserId(state)} ${getAPIHomeId(state)}`;
/** How the users hear of a change of mode. */
export const getModeChangeNotificationChannels = createSelector(
  [(state: RootState) => state.security.notifierChannels[HOME_NOTIFIER_MESSAGE.SECURITY_SYSTEM_MODE_CHANGED]],
  (channels = []) => ({ push: channels.includes("PUSH") }),
);

const isUnseen = (key: string) => (state: RootState) =>
  getAppSettingsLoaded(state) && getAppSetting(state, key) !== true;

// True as long as the user has still to be told.

/** In the menu of the alarm, which only homes with one have. */
export const getIsKeepwardLiteMenuFirstTime = isUnseen(SEEN_KEEPWARD_LITE);
export const getIsKeepwardLiteFirstTime = (state: RootState) =>
  getIsSecurityHomeWithSecurityInstalled(state) && getIsKeepwardLiteMenuFirstTime(state);
export const getHasSeenFlashLightsBeforeAlarm = isUnseen(SEEN_FLASH_LIGHTS_BEFORE_ALARM);
export const getHasSeenFeatureCameraSiren = isUnseen(SEEN_FEATURE_CAMERA_SIREN);
