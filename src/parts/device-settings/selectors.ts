import { typeNames } from "@/nodes/profile";
import { getConfig } from "@/state/config/selectors";
import {
  getDeviceCapabilities,
  getDeviceName,
  getDeviceSignalStrengthBarCount,
  getDeviceType,
} from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getDeviceById } from "@/state/devices/selectors";
import { getGroupName } from "@/state/groups/selectors";
import { getNameForProduct, getProductCapabilities, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsSirenLight } from "@/state/security/place-selectors";
import { getUserCountry } from "@/state/user/selectors";
import type { Connection } from "./device-connection";
import { deviceImageName } from "./device-image-name";
import { isSettingOffered } from "./setting-table";
import { capabilitySettings, type SettingType, settingTypes } from "./setting-types";

interface ById {
  /** Of a device, a product or a group. */
  id: string;
}

export const getName = (state: RootState, props: ById): string =>
  getDeviceName(state, props) || getGroupName(state, props) || getNameForProduct(state, props) || "";

/** The type of the product, else of the device; empty text without either. */
export const getType = (state: RootState, props: ById): string =>
  getTypeForProduct(state, props) ?? getDeviceType(state, props) ?? "";

/** The name of a device's picture; nothing for what is no device. */
export function getImage(state: RootState, props: ById): string | undefined {
  const device = getDeviceById(state, props);
  if (!device) return undefined;
  const { model, modelVariant, manufacturer } = device.props;
  const country = getUserCountry(state);
  return deviceImageName(device.type, model, modelVariant as string, country, manufacturer as string);
}

/** How a device is powered and connected. */
export function getConnection(state: RootState, props: ById): Connection {
  const { signal, online, battery, power, powerSupplyType } = getDeviceById(state, props)?.props ?? {};
  const isSilent = signal === undefined && online === true;
  return {
    battery: battery as number | undefined,
    power: power as string | undefined,
    powerSupplyType: powerSupplyType as string | undefined,
    signalStrengthBarCount: isSilent ? undefined : getDeviceSignalStrengthBarCount(state, props),
  };
}

/** What devices of other makers call their settings. */
const synonyms: Readonly<Partial<Record<string, SettingType>>> = {
  PARTNER_INFO: settingTypes.INFORMATION,
  DELETE_HUE: settingTypes.DELETE,
};

const BOILER_MONITORS = ["HEAT_SAGE_LITE", "HEAT_SAGE_WIFI", "HEAT_SAGE_FULL"];

/** What the edition of a boiler monitor changes about its list. */
export function getHeatSageFilter(
  deviceType: string,
  capabilities: readonly string[],
  fullEditionSwitch: boolean,
): (items: readonly SettingType[]) => SettingType[] {
  if (deviceType !== typeNames.HEAT_SAGE || !BOILER_MONITORS.some((name) => capabilities.includes(name))) {
    return (items) => [...items];
  }
  return fullEditionSwitch && capabilities.includes("HEAT_SAGE_FULL")
    ? (items) => items.filter((item) => item !== settingTypes.NOTIFICATIONS)
    : (items) => [...items, settingTypes.HSG_ONBOARDING];
}

/** With the switch on, the full edition would lose the page of its alerts. */
const FULL_EDITION_SWITCH = false;

interface SettingItemsProps extends ById {
  geolocationEnabled: boolean;
  sirenBlueStatusLightEnabled: boolean;
}

/** The settings of a device without a list of its own, as far as the app has their pages. */
export function getSettingItems(state: RootState, props: SettingItemsProps): SettingType[] {
  const { id, geolocationEnabled, sirenBlueStatusLightEnabled } = props;
  // The light comes and goes with its siren, which has the other settings.
  if (getIsSirenLight(state, { id })) return [settingTypes.INFORMATION];
  const deviceId = getLinkedDeviceId(state, { id });
  const device = getDeviceById(state, { id: deviceId });
  const capabilities = device
    ? getDeviceCapabilities(state, { id: deviceId })
    : getProductCapabilities(state, { id });
  const held = capabilities.map((name) => synonyms[name] ?? name);
  const isWanted = (item: SettingType) =>
    (item !== settingTypes.GEOLOCATION || geolocationEnabled) &&
    (item !== settingTypes.BLUE_STATUS_LIGHT || sirenBlueStatusLightEnabled);
  const items = capabilitySettings.filter((item) => held.includes(item) && isWanted(item));
  return getHeatSageFilter(
    device?.type ?? "",
    capabilities,
    FULL_EDITION_SWITCH,
  )(items).filter((item) => isSettingOffered(state, { id, item }));
}

export const getIsSirenBlueStatusLightEnabled = (state: RootState) =>
  getConfig(state, "features:sirenBlueStatusLight") === true;
