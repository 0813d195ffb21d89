import * as automation from "./features/automation";
import * as camerasAndSound from "./features/cameras-and-sound";
import * as devices from "./features/devices";
import * as energy from "./features/energy";
import * as heating from "./features/heating";
import * as lights from "./features/lights";
import * as networks from "./features/networks";
import * as radiatorValves from "./features/radiator-valves";
import * as security from "./features/security";
import * as sensors from "./features/sensors";
import { message, oneof } from "./message";
import type { AnyMessageClass, PlainObject } from "./message-types";
import type { MessageValues } from "./values";

/** A value of one attribute, as JSON. */
export const FeatureAttributeUpdate = message("schemas.FeatureAttributeUpdate", {
  featureType: [1, "string"],
  featureName: [2, "string"],
  attribute: [3, "string"],
  value: [4, "string"],
});

/** Carries the attributes of all features that have no message of their own. */
const GenericAttributes = message("schemas.Node_feature_generic_attributes_v1", {
  attributes: [1, FeatureAttributeUpdate, "list"],
});

const features = {
  asleepModeConfigurationV1: [2, security.AsleepModeConfiguration],
  assistedLivingMonitoringConfigurationV1: [3, sensors.AssistedLivingMonitoringConfiguration],
  audioQuentaSoftwareSensorConfigV1: [4, camerasAndSound.AudioSensorConfig],
  autoLockDeviceV1: [5, security.AutoLockDevice],
  autoUnlockDeviceV1: [6, security.AutoUnlockDevice],
  autoboostV1: [7, heating.Autoboost],
  awayModeConfigurationV1: [8, security.AwayModeConfiguration],
  awsIotConnectedDeviceV1: [9, networks.AwsIotConnectedDevice],
  batteryDeviceV1: [10, devices.BatteryDevice],
  buttonV1: [11, devices.Button],
  childLockV1: [12, radiatorValves.ChildLock],
  colourTunableLightV1: [13, lights.ColourTunableLight],
  connectedBoilerStatusV1: [14, heating.ConnectedBoilerStatus],
  contactSensorV1: [15, sensors.ContactSensor],
  coolingThermostatV1: [16, heating.CoolingThermostat],
  dailyMonitoringScheduleV1: [17, sensors.DailyMonitoringSchedule],
  descriptorV1: [18, devices.Descriptor],
  deviceAlertsV1: [19, devices.DeviceAlerts],
  deviceLockOutV1: [20, devices.DeviceLockOut],
  deviceManagementV1: [21, devices.DeviceManagement],
  dimmableLightV1: [22, lights.DimmableLight],
  displayDeviceV1: [23, devices.DisplayDevice],
  displayOrientationV1: [24, radiatorValves.DisplayOrientation],
  doublePressButtonV1: [25, devices.DoublePressButton],
  enableActionsV1: [26, automation.EnableActions],
  energyStarConnectedThermostatDataV1: [27, heating.EnergyStarConnectedThermostatData],
  energyUsageMeasurementDeviceV1: [28, energy.EnergyUsageMeasurementDevice],
  ethernetDeviceV1: [29, networks.EthernetDevice],
  failureAlertV1: [30, devices.FailureAlert],
  fanControllerV1: [31, heating.FanController],
  frostProtectV1: [32, heating.FrostProtect],
  groupV1: [33, devices.Group],
  heatCoolThermostatV1: [34, heating.HeatCoolThermostat],
  heatingTemperatureControlDeviceV1: [35, heating.HeatingTemperatureControlDevice],
  heatingTemperatureControlV1: [36, heating.HeatingTemperatureControl],
  heatingThermostatV1: [37, heating.HeatingThermostat],
  corvelLinkConfigurationV1: [38, security.CorvelLinkConfiguration],
  homeModeConfigurationV1: [39, security.HomeModeConfiguration],
  humidityControllerV1: [40, heating.HumidityController],
  humiditySensorV1: [41, sensors.HumiditySensor],
  identifyDeviceV1: [42, devices.IdentifyDevice],
  inUseV1: [43, devices.InUse],
  keypadV1: [44, security.Keypad],
  lifecycleStateV1: [45, devices.LifecycleState],
  liquidLeakDetectorConfigurationV1: [46, sensors.LiquidLeakDetectorConfiguration],
  liquidLeakDetectorV1: [47, sensors.LiquidLeakDetector],
  lockV1: [48, security.Lock],
  monitorStatusV1: [49, sensors.MonitorStatus],
  motionHysteresisV1: [50, sensors.MotionHysteresis],
  motionV1: [51, sensors.Motion],
  muteV1: [52, camerasAndSound.Mute],
  notificationStatusV1: [53, devices.NotificationStatus],
  onOffDeviceV1: [54, devices.OnOffDevice],
  philipsHueBridgeV1: [55, lights.PhilipsHueBridge],
  physicalDeviceV1: [56, devices.PhysicalDevice],
  piHeatingDemandV1: [57, heating.PiHeatingDemand],
  privacyModeDeviceV1: [58, camerasAndSound.PrivacyModeDevice],
  radioDeviceV1: [59, networks.RadioDevice],
  relationshipV1: [60, automation.Relationship],
  ruleActionV1: [61, automation.RuleActionFeature],
  scheduleV1: [62, automation.Schedule],
  singleSetpointScheduleV1: [63, automation.SingleSetpointSchedule],
  securityLiteConfigurationV1: [64, security.SecurityLiteConfiguration],
  sirenV1: [65, security.Siren],
  syntheticDeviceV1: [66, automation.SyntheticDevice],
  syntheticDeviceDaylightConfigurationV1: [67, automation.DaylightConfiguration],
  syntheticDeviceDaylightStateV1: [68, automation.DaylightState],
  tamperDeviceV1: [69, sensors.TamperDevice],
  temperatureSensorV1: [70, sensors.TemperatureSensor],
  templateInfoV1: [71, automation.TemplateInfo],
  thermostatRunningStateV1: [72, heating.ThermostatRunningState],
  thermostatUiV1: [73, heating.ThermostatUi],
  transientModeV1: [74, heating.TransientMode],
  trvCalibrationV1: [75, radiatorValves.TrvCalibration],
  trvErrorDiagnosticsV1: [76, radiatorValves.TrvErrorDiagnostics],
  tunnelDataV1: [77, devices.TunnelData],
  waterHeaterV1: [78, heating.WaterHeater],
  wifiDeviceV1: [79, networks.WifiDevice],
  zigbeeDeviceV1: [80, networks.ZigbeeDevice],
  zigbeeRoutingDeviceV1: [81, networks.ZigbeeRoutingDevice],
  evChargerV1: [116, energy.EvCharger],
  featureFlagV1: [117, devices.FeatureFlag],
  audioOutputDeviceV1: [118, camerasAndSound.AudioOutputDevice],
  ipDeviceV1: [119, networks.IpDevice],
  loggingLevelV1: [120, devices.LoggingLevel],
  alexaGuardV1: [121, security.AlexaGuard],
  sensorLedV1: [122, sensors.SensorLed],
  alexaGuardEventV1: [123, security.AlexaGuardEvent],
  colourLoopV1: [124, lights.ColourLoop],
  smartMeterV1: [125, energy.SmartMeter],
  gasMeterV1: [126, energy.GasMeter],
  electricityMeterV1: [127, energy.ElectricityMeter],
  resetV1: [128, devices.Reset],
  zigbeeEnhancedSecurityV1: [129, networks.ZigbeeEnhancedSecurity],
  trvWindowStateV1: [130, radiatorValves.TrvWindowState],
  systemSettingsV1: [131, camerasAndSound.SystemSettings],
  genericAttributesV1: [132, GenericAttributes],
} as const;

/** Reports attributes of one feature. The mask lists their fields; what it leaves out isn't reported. */
export const FeatureContainer = message("schemas.FeatureContainer", {
  fieldMask: [1, "int32", "list"],
  ...oneof("feature", features),
});

/** An attribute on its way to the app. */
interface ReportedAttribute {
  featureName: string;
  /** Read only with an attribute whose feature has no message of its own. */
  featureType?: string;
  attribute: string;
  value: unknown;
}

const featureNameOf = (type: AnyMessageClass) => type.type.replace("Node_feature_", "");

/** The attributes that the app understands, by the name of their feature. */
export const supportedAttributes = Object.fromEntries(
  Object.values(features).map(([, type]) => [featureNameOf(type), { attributes: Object.keys(type.fields) }]),
);

/** The attributes that a container reports, without those whose value can't be read. */
export function readAttributes(
  container: MessageValues<typeof FeatureContainer.fields>,
): ReportedAttribute[] {
  const { feature, fieldMask, genericAttributesV1 } = container;
  if (!feature) return [];
  if (genericAttributesV1) return genericAttributesV1.attributes.filter((update) => "value" in update);
  const type: AnyMessageClass = features[feature][1];
  const featureName = featureNameOf(type);
  const values = container[feature] as PlainObject;
  return [...new Set(fieldMask)].flatMap((number) => {
    const attribute = type.fieldByNumber(number);
    const value = attribute && values[attribute];
    return attribute && value !== undefined ? { featureName, attribute, value } : [];
  });
}

const membersByName = new Map(
  Object.entries(features).map(([member, [, type]]) => [featureNameOf(type), { member, type }]),
);

const FEATURE_PATH = /node\.feature\.(\w+)\.(v\d+)/;

/** A container that reports one attribute. Nothing for one that its feature's message has no field for. */
export function writeAttribute(attribute: ReportedAttribute): object | undefined {
  // A feature's message goes by the words in its type; its name may have others.
  const [, word, version] = FEATURE_PATH.exec(attribute.featureType ?? "") ?? [];
  const found = membersByName.get(word ? `${word}_${version}` : attribute.featureName);
  if (!found) return { fieldMask: [1], genericAttributesV1: { attributes: [attribute] } };
  const number = found.type.fieldNumberByName(attribute.attribute);
  if (Number.isNaN(number)) return undefined;
  return { fieldMask: [number], [found.member]: { [attribute.attribute]: attribute.value } };
}
