import {
  autoboost,
  boilerModuleInterlock,
  deviceManagement,
  failureAlert,
  frostProtect,
  heatingTemperatureControl,
  heatingThermostat,
  onOffDevice,
  reset,
  schemaType,
  transientMode,
} from "./features";
import {
  type DeviceAction,
  type FeatureUpdate,
  type NodeFeatures,
  type NodeUpdate,
  updateTypes,
} from "./types";

export const encodeFeatureAttribute =
  (featureType: string, featureName: string) =>
  (attribute: string, value: unknown): FeatureUpdate => ({ featureType, featureName, attribute, value });

const encoder =
  ({ featureType, featureName }: { featureType: string; featureName: string }, attribute: string) =>
  (value: unknown) =>
    encodeFeatureAttribute(featureType, featureName)(attribute, value);

export const deviceManagementEncoders = {
  deviceName: encoder(deviceManagement, deviceManagement.DEVICE_NAME),
};
export const onOffEncoders = { mode: encoder(onOffDevice, onOffDevice.MODE) };
export const heatingThermostatEncoders = {
  operatingMode: encoder(heatingThermostat, heatingThermostat.OPERATING_MODE),
  temporaryOperatingModeOverride: encoder(
    heatingThermostat,
    heatingThermostat.TEMPORARY_OPERATING_MODE_OVERRIDE,
  ),
  targetHeatTemperature: encoder(heatingThermostat, heatingThermostat.TARGET_HEAT_TEMPERATURE),
  heatSchedule: encoder(heatingThermostat, heatingThermostat.HEAT_SCHEDULE),
  previousConfiguration: encoder(heatingThermostat, heatingThermostat.PREVIOUS_CONFIGURATION),
};
export const transientModeEncoders = {
  duration: encoder(transientMode, transientMode.DURATION),
  enabled: encoder(transientMode, transientMode.IS_ENABLED),
  endDatetime: encoder(transientMode, transientMode.END_DATETIME),
};
export const frostProtectEncoders = {
  frostProtectTemperature: encoder(frostProtect, frostProtect.FROST_PROTECT_TEMPERATURE),
};
export const heatingTemperatureControlEncoders = {
  optimumStartEnabled: encoder(heatingTemperatureControl, heatingTemperatureControl.OPTIMUM_START_ENABLED),
};
export const interlockEncoders = {
  enableControlState: encoder(boilerModuleInterlock, boilerModuleInterlock.ENABLE_CONTROL_STATE),
};
export const autoboostEncoders = {
  autoBoostTargetHeatTemperature: encoder(autoboost, autoboost.AUTO_BOOST_TARGET_HEAT_TEMPERATURE),
};
export const failureAlertEncoders = { failureStatus: encoder(failureAlert, failureAlert.FAILURE_STATUS) };
export const encodeReset = encoder(reset, reset.RESET);

const GENERIC_ACTION = schemaType("configuration/configuration.device.action.generic.v1.json#");

/** The update as something that a schedule or a boost does by itself. */
export const asAction = ({ featureType = "", attribute, value }: FeatureUpdate): DeviceAction => ({
  featureType,
  attribute,
  value,
  actionType: GENERIC_ACTION,
});

export const encodeNodeFeatures = (features: NodeFeatures, update: FeatureUpdate): NodeFeatures => ({
  ...features,
  [update.featureName]: {
    ...features[update.featureName],
    [update.attribute]: { targetValue: update.value },
  },
});

const isNameUpdate = ({ featureName, attribute }: FeatureUpdate) =>
  featureName === deviceManagement.featureName && attribute === deviceManagement.DEVICE_NAME;

/** The parts of a node update over HTTP, where the name travels by itself. */
export function featureAttributeToNodeFeatures(updates: readonly FeatureUpdate[]) {
  const name = updates.find(isNameUpdate)?.value;
  const others = updates.filter((update) => !isNameUpdate(update));
  return [
    ...(name ? [{ name }] : []),
    ...(others.length > 0 ? [{ features: others.reduce(encodeNodeFeatures, {}) }] : []),
  ];
}

export const mordellNodeUpdate = (id: string, updates: FeatureUpdate[]): NodeUpdate => ({
  type: updateTypes.NODE_UPDATE,
  payload: { id, updates },
});
