import * as features from "./features";
import { type Attributes, deviceManagementReaders, isFeature } from "./readers";

/** A node names the features that it supports. One that names none supports those that it reports. */
export function isSupported({ featureName, featureType }: features.Feature, attributes: Attributes): boolean {
  const names = deviceManagementReaders.supportedFeatures(attributes);
  if (names) return names.includes(featureName) || names.includes(featureType);
  return attributes?.some(isFeature(featureType)) ?? false;
}

const supports = (feature: features.Feature) => (attributes: Attributes) => isSupported(feature, attributes);

export const isCorvelkitIntegrationSupported = supports(features.homekitIntegration);
export const isConnectedBoilerConfigurationSupported = supports(features.connectedBoilerConfiguration);
export const isConnectedBoilerStatusSupported = supports(features.connectedBoilerStatus);
export const isAutoBoostSupported = supports(features.autoboost);
export const isWaterHeaterSupported = supports(features.waterHeater);
export const isTRVCalibrationSupported = supports(features.trvCalibration);
export const isMotionHysteresSupported = supports(features.motionHysteresis);
