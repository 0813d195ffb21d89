import { capabilities } from "@/nodes/profile";
import { outdoorCameraModel, thermostatModelTypes } from "@/nodes/vocabulary";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { phoneProfile } from "@/phone/profile";
import { getDeviceModel, getWhetherDeviceHasCapability } from "@/state/devices/field-selectors";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { getIsUserTypeOwnerOrPartner } from "@/state/homes/selectors";
import { getProductCapabilities } from "@/state/products/selectors";
import { getHeatingProductItemByZoneId, hasMultipleZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { getTrvControlId } from "@/state/valves/selectors";

type Test = (state: RootState, props: { id: string }) => boolean;

export interface ListRow {
  item: SettingType;
  /** What the setting belongs to, if not to the device itself. */
  getId?: (state: RootState, deviceId: string) => string;
  /** Without this, every device of the list has the row. */
  isShown?: Test;
  /** Without this, everybody may open it. */
  isOpen?: Test;
}

const { DELETE, INFORMATION, NOTIFICATIONS, RENAME, SECURITY_TOGGLE } = settingTypes;

const isThermostat: Test = (state, props) => thermostatModelTypes.includes(getDeviceModel(state, props));

/** Whether the heating that a thermostat controls can do something. */
const canHeating =
  (capability: "HOLIDAY_MODE" | "OPTIMUM_START"): Test =>
  (state, props) => {
    const heating = getHeatingProductItemByZoneId(state, { id: getDeviceZoneId(state, props) });
    return heating !== undefined && getProductCapabilities(state, heating).includes(capability);
  };

const thermostatRows: readonly ListRow[] = [
  { item: RENAME },
  { item: settingTypes.HEATING_ALERTS, isShown: (state) => !hasMultipleZones(state) },
  { item: settingTypes.GEOLOCATION, isShown: () => !phoneProfile.get().isKindle },
  { item: settingTypes.HOLIDAY_MODE, isShown: canHeating("HOLIDAY_MODE") },
  { item: settingTypes.OPTIMUM_START, isShown: canHeating("OPTIMUM_START") },
  { item: settingTypes.TRV_AUTO_BOOST_IN_HEATING },
  { item: settingTypes.SCHEDULE_ASSIST },
  {
    item: DELETE,
    isShown: (state, { id }) =>
      getWhetherDeviceHasCapability(state, { id, capabilityName: capabilities.DELETE }),
  },
];

const isOutdoorCamera: Test = (state, props) => getDeviceModel(state, props) === outdoorCameraModel;
const hasAlarm: Test = (state) => getIsSecurityHomeWithSecurityInstalled(state);

const sensorRows: readonly ListRow[] = [
  { item: INFORMATION },
  { item: RENAME },
  { item: SECURITY_TOGGLE, isShown: hasAlarm },
];

/** Whether the rooms of a valve can rest during a holiday, given what controls it. */
const canControlRest: Test = (state, { id }) =>
  getProductCapabilities(state, { id }).includes("HOLIDAY_MODE");
const getControlId = (state: RootState, deviceId: string) => getTrvControlId(state, { id: deviceId });

/** The settings of devices that have a list of their own, the removal last. What the app doesn't have yet is no row. */
export const deviceRows = {
  heating: [
    { item: INFORMATION },
    ...thermostatRows.map(({ item, isShown }): ListRow => {
      return {
        item,
        isShown: (state, props) => isThermostat(state, props) && (isShown?.(state, props) ?? true),
      };
    }),
  ],
  camera: [
    { item: settingTypes.CAMERA_VIDEO },
    { item: settingTypes.CAMERA_DETECTION },
    { item: settingTypes.CAMERA_DEVICE },
    { item: settingTypes.CAMERA_FITTING, isShown: isOutdoorCamera },
    { item: NOTIFICATIONS, isOpen: getIsUserTypeOwnerOrPartner },
    { item: settingTypes.SIRI_SHORTCUTS, isShown: hasSiriShortcutCapability },
    { item: INFORMATION },
    { item: settingTypes.CHANGE_WIFI },
    { item: RENAME },
    { item: SECURITY_TOGGLE, isShown: hasAlarm },
    { item: settingTypes.CAMERA_RESET, isShown: isOutdoorCamera },
    { item: settingTypes.CAMERA_REBOOT, isShown: isOutdoorCamera },
    { item: DELETE },
  ],
  sensor: [...sensorRows, { item: settingTypes.MOTION_DETECTION_LIGHT }, { item: DELETE }],
  plug: [...sensorRows, { item: DELETE }],
  valve: [
    { item: INFORMATION },
    { item: RENAME },
    {
      item: settingTypes.TRV_AUTO_BOOST,
      getId: getControlId,
      isShown: (state, { id }) => getControlId(state, id) !== "",
    },
    {
      item: settingTypes.HOLIDAY_MODE,
      isShown: (state, { id }) => canControlRest(state, { id: getControlId(state, id) }),
    },
    { item: settingTypes.TRV_CHILD_LOCK },
    { item: settingTypes.TRV_ORIENTATION },
    { item: DELETE },
  ],
  valveGroup: [
    { item: settingTypes.TRV_AUTO_BOOST },
    { item: settingTypes.HOLIDAY_MODE, isShown: canControlRest },
    { item: settingTypes.EDIT_GROUP },
    { item: settingTypes.DELETE_GROUP },
  ],
  lightGroup: [
    { item: settingTypes.MIMIC_MODE },
    { item: settingTypes.EDIT_GROUP },
    { item: settingTypes.DELETE_GROUP },
  ],
} satisfies Record<string, readonly ListRow[]>;
