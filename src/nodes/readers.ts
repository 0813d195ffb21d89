import {
  autoboost,
  boilerModuleInterlock,
  deviceManagement,
  failureAlert,
  frostProtect,
  heatingTemperatureControl,
  heatingThermostat,
  onOffDevice,
  physicalDevice,
  temperatureSensor,
  transientMode,
  waterHeater,
} from "./features";
import type { DeviceAction, FeatureAttribute } from "./types";
import type { PlatformWeek } from "./weekly";

/** What readers look through: the attributes of a node, or actions, which name attributes in the same way. */
export type Attributes = readonly (FeatureAttribute | DeviceAction)[] | undefined;
/** Gives nothing when the attribute is missing. */
export type Reader<T> = (attributes: Attributes) => T | undefined;

export const selectFeatureAttribute =
  <T = string>(featureType: string, attribute: string): Reader<T> =>
  (attributes) => {
    const found = attributes?.find(
      (other) => other.attribute === attribute && other.featureType === featureType,
    );
    return (found?.value ?? undefined) as T | undefined;
  };

const selectAs =
  <T>(convert: (value: unknown) => T) =>
  (featureType: string, attribute: string): Reader<T> => {
    const read = selectFeatureAttribute<unknown>(featureType, attribute);
    return (attributes) => {
      const value = read(attributes);
      return value === undefined ? undefined : convert(value);
    };
  };

/** Times are texts over HTTP and milliseconds over the channel. */
export const toMilliseconds = (time: unknown) => new Date(time as string | number).getTime();

// Numbers and flags may come as text.
export const selectFeatureAttributeBool = selectAs((value) => value === true || value === "true");
export const selectFeatureAttributeFloat = selectAs((value) => Number.parseFloat(String(value)));
export const selectFeatureAttributeDate = selectAs(toMilliseconds);

const managementType = deviceManagement.featureType;
export const deviceManagementReaders = {
  deviceName: selectFeatureAttribute(managementType, deviceManagement.DEVICE_NAME),
  productType: selectFeatureAttribute(managementType, deviceManagement.PRODUCT_TYPE),
  parentNodeId: selectFeatureAttribute(managementType, deviceManagement.PARENT_NODE_ID),
  supportedFeatures: selectFeatureAttribute<string[]>(managementType, deviceManagement.SUPPORTED_FEATURES),
};

const deviceType = physicalDevice.featureType;
export const physicalDeviceReaders = {
  presence: selectFeatureAttribute(deviceType, physicalDevice.PRESENCE),
  model: selectFeatureAttribute(deviceType, physicalDevice.MODEL),
  softwareVersion: selectFeatureAttribute(deviceType, physicalDevice.SOFTWARE_VERSION),
  hardwareVersion: selectFeatureAttribute(deviceType, physicalDevice.HARDWARE_VERSION),
  hardwareFault: selectFeatureAttribute(deviceType, physicalDevice.HARDWARE_FAULT),
};

export const isPresent = (attributes: Attributes) => physicalDeviceReaders.presence(attributes) === "PRESENT";

const thermostatType = heatingThermostat.featureType;
export const heatingThermostatReaders = {
  operatingMode: selectFeatureAttribute<"MANUAL" | "SCHEDULE">(
    thermostatType,
    heatingThermostat.OPERATING_MODE,
  ),
  temporaryOperatingModeOverride: selectFeatureAttribute(
    thermostatType,
    heatingThermostat.TEMPORARY_OPERATING_MODE_OVERRIDE,
  ),
  targetHeatTemperature: selectFeatureAttributeFloat(
    thermostatType,
    heatingThermostat.TARGET_HEAT_TEMPERATURE,
  ),
  heatSchedule: selectFeatureAttribute<PlatformWeek>(thermostatType, heatingThermostat.HEAT_SCHEDULE),
  operatingState: selectFeatureAttribute(thermostatType, heatingThermostat.OPERATING_STATE),
  operatingStateReason: selectFeatureAttribute(thermostatType, heatingThermostat.OPERATING_STATE_REASON),
  previousConfiguration: selectFeatureAttribute<DeviceAction[]>(
    thermostatType,
    heatingThermostat.PREVIOUS_CONFIGURATION,
  ),
};

export const onOffReaders = { mode: selectFeatureAttribute(onOffDevice.featureType, onOffDevice.MODE) };

export const waterHeaterReaders = {
  operatingMode: selectFeatureAttribute(waterHeater.featureType, waterHeater.OPERATING_MODE),
  temporaryOperatingModeOverride: selectFeatureAttribute(
    waterHeater.featureType,
    waterHeater.TEMPORARY_OPERATING_MODE_OVERRIDE,
  ),
};

export const transientModeReaders = {
  endDateTime: selectFeatureAttributeDate(transientMode.featureType, transientMode.END_DATETIME),
};

export const temperature = selectFeatureAttributeFloat(
  temperatureSensor.featureType,
  temperatureSensor.TEMPERATURE,
);
export const optimumStartEnabled = selectFeatureAttributeBool(
  heatingTemperatureControl.featureType,
  heatingTemperatureControl.OPTIMUM_START_ENABLED,
);
export const frostProtectTemperature = selectFeatureAttributeFloat(
  frostProtect.featureType,
  frostProtect.FROST_PROTECT_TEMPERATURE,
);
export const enableControlState = selectFeatureAttribute(
  boilerModuleInterlock.featureType,
  boilerModuleInterlock.ENABLE_CONTROL_STATE,
);
export const autoBoostTargetHeatTemperature = selectFeatureAttributeFloat(
  autoboost.featureType,
  autoboost.AUTO_BOOST_TARGET_HEAT_TEMPERATURE,
);
export const failureStatus = selectFeatureAttribute(failureAlert.featureType, failureAlert.FAILURE_STATUS);
