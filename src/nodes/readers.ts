import type { AttributeOf, Feature } from "./features";
import * as features from "./features";
import type { DeviceAction, FeatureAttribute } from "./types";
import type { PlatformWeek } from "./weekly";

/** What readers look through: the attributes of a node, or actions, which name attributes in the same way. */
export type Attributes = readonly (FeatureAttribute | DeviceAction)[] | undefined;
/** Gives nothing when the attribute is missing. */
export type Reader<T> = (attributes: Attributes) => T | undefined;

/** Turns a value, as any road delivers it, into the type that the app works with. */
type Conversion<T> = (value: unknown) => T;

/** Times are texts over HTTP and milliseconds over the channel. */
export const toMilliseconds = (time: unknown) => new Date(time as string | number).getTime();

// Numbers and flags may come as text. A value of a wrong kind is none, so that it costs no other device.
export const text = (value: unknown) => (typeof value === "object" ? undefined : String(value));
export const flag: Conversion<boolean> = (value) => value === true || value === "true";
export const wholeNumber: Conversion<number> = (value) => Number.parseInt(String(value), 10);
export const decimal: Conversion<number> = (value) => Number.parseFloat(String(value));
export const time: Conversion<number> = toMilliseconds;
/** For records, which are as reported. */
export const as =
  <T>(): Conversion<T> =>
  (value) =>
    value as T;
const isThere = (item: unknown) => (item ?? null) !== null;
export const listOf =
  <T>() =>
  (value: unknown): T[] | undefined => {
    if (!Array.isArray(value)) return undefined;
    return value.every(isThere) ? value : value.filter(isThere);
  };

interface NamedValue {
  featureType: string;
  attribute: string;
}
export const isFeature = (featureType: string) => (value: Pick<NamedValue, "featureType">) =>
  value.featureType === featureType;
export const isFeatureAttribute = (featureType: string, attribute: string) => (value: NamedValue) =>
  value.attribute === attribute && value.featureType === featureType;

/** A plain loop, since it runs for each thing that the app knows of each device that reports. */
function find(attributes: Attributes = [], featureType: string, attribute: string) {
  for (const entry of attributes) {
    if (entry.attribute === attribute && entry.featureType === featureType) return entry;
  }
  return undefined;
}

const select =
  <T>(convert: Conversion<T>) =>
  (featureType: string, attribute: string): Reader<T> =>
  (attributes) => {
    const value = find(attributes, featureType, attribute)?.value ?? undefined;
    return value === undefined ? undefined : convert(value);
  };

export const selectFeatureAttribute = <T = string>(featureType: string, attribute: string) =>
  select(as<T>())(featureType, attribute);
export const selectFeatureAttributeBool = select(flag);
export const selectFeatureAttributeInt = select(wholeNumber);
export const selectFeatureAttributeFloat = select(decimal);
export const selectFeatureAttributeDate = select(time);

/** The time that an entry carries beside its value. */
const selectTime =
  (field: "timestamp" | "reportReceivedTime") =>
  (featureType: string, attribute: string): Reader<number> =>
  (attributes) => {
    const found = find(attributes, featureType, attribute) as FeatureAttribute | undefined;
    return found?.[field] === undefined ? undefined : toMilliseconds(found[field]);
  };

/** When the attribute last changed. */
export const selectFeatureAttributeTimestamp = selectTime("timestamp");
export const selectFeatureAttributeReportReceivedTime = selectTime("reportReceivedTime");

export const readerOf = <F extends Feature, T>(
  { featureType }: F,
  attribute: AttributeOf<F> & string,
  convert: Conversion<T>,
) => select(convert)(featureType, attribute);

/** One reader for each given attribute of a feature, under the attribute's name. */
export function readersOf<
  F extends Feature,
  C extends { [A in AttributeOf<F> & string]?: Conversion<unknown> },
>({ featureType }: F, conversions: C) {
  const readers = Object.entries(conversions).map(([attribute, convert]) => [
    attribute,
    select(convert as Conversion<unknown>)(featureType, attribute),
  ]);
  return Object.fromEntries(readers) as { [A in keyof C]: Reader<ReturnType<NonNullable<C[A]>>> };
}

export const deviceManagementReaders = readersOf(features.deviceManagement, {
  deviceName: text,
  productType: text,
  parentNodeId: text,
  supportedFeatures: listOf<string>(),
  initialisedStatus: text,
});

export const lifecycleStateReaders = readersOf(features.lifecycleState, { lifeCycleState: text });

/** A node that another one is bound to. */
interface BoundNode {
  type: string;
  id: string;
}
export const relationshipReaders = readersOf(features.relationship, {
  relationships: as<{ boundNodes?: BoundNode[] | { name?: BoundNode[] } }>(),
});

export const linksReaders = readersOf(features.linksFeature, {
  links: listOf<{ bindingGroupId: string; boundNode: string }>(),
  reverseLinks: listOf<{ bindingGroupIds: string[]; boundNode: string }>(),
});

export const physicalDeviceReaders = {
  ...readersOf(features.physicalDevice, {
    presence: text,
    model: text,
    softwareVersion: text,
    manufacturer: text,
    hardwareIdentifier: text,
    hardwareFault: text,
    hardwareVersion: text,
    powerSupply: text,
    lastSeen: time,
    latestSoftwareVersion: text,
    upgradeProgress: wholeNumber,
    upgradeStatus: text,
    nativeIdentifier: text,
  }),
  presenceTimestamp: selectFeatureAttributeTimestamp(
    features.physicalDevice.featureType,
    features.physicalDevice.PRESENCE,
  ),
};

export const isPresent = (attributes: Attributes) => physicalDeviceReaders.presence(attributes) === "PRESENT";

export const radioDeviceReaders = readersOf(features.radioDevice, { signalStrength: wholeNumber });

export const zigbeeDeviceReaders = readersOf(features.zigbeeDevice, {
  lastKnownLQI: wholeNumber,
  eui64: text,
  zigBeeBindingTable: listOf<{ sourceAddress: string; destinationAddress: string }>(),
});

export const batteryDeviceReaders = readersOf(features.batteryDevice, {
  batteryLevel: wholeNumber,
  batteryState: text,
});

export const ethernetDeviceReaders = readersOf(features.ethernetDevice, {
  internalIPAddress: text,
  macAddress: text,
});

export const onOffReaders = {
  ...readersOf(features.onOffDevice, { mode: text }),
  modeTimestamp: selectFeatureAttributeTimestamp(features.onOffDevice.featureType, features.onOffDevice.MODE),
};

export const descriptorReaders = readersOf(features.descriptor, { labels: listOf<string>() });
export const enableActionsReaders = readersOf(features.enableActions, { enabled: flag });

export const failureAlertReaders = readersOf(features.failureAlert, {
  failureSource: text,
  failureStatus: text,
  failureCode: text,
  failureTimestamp: time,
  acknowledgedTimestamp: time,
});
export const deviceAlertsReaders = readersOf(features.deviceAlerts, { deviceStatus: text });
export const temperatureSensorReaders = readersOf(features.temperatureSensor, { temperature: decimal });

export const heatingThermostatReaders = readersOf(features.heatingThermostat, {
  operatingMode: as<"MANUAL" | "SCHEDULE">(),
  temporaryOperatingModeOverride: text,
  targetHeatTemperature: decimal,
  minHeatTargetTemperature: decimal,
  maxHeatTargetTemperature: decimal,
  heatSchedule: as<PlatformWeek>(),
  operatingState: text,
  operatingStateReason: text,
  previousConfiguration: listOf<DeviceAction>(),
});

export const standbyReaders = {
  active: readerOf(features.standby, "isActive", flag),
  enabled: readerOf(features.standby, "isEnabled", flag),
  schedule: readerOf(
    features.standby,
    "schedule",
    as<{ startDateTime: string; endDateTime: string; temperature: number }>(),
  ),
};

export const heatingTemperatureControlReaders = readersOf(features.heatingTemperatureControl, {
  controlMode: text,
  optimumStartEnabled: flag,
});
export const frostProtectReaders = readersOf(features.frostProtect, { frostProtectTemperature: decimal });
export const interlockReaders = readersOf(features.boilerModuleInterlock, {
  enableControlState: text,
  callingForHeatUUIDs: listOf<string>(),
});
export const autoboostReaders = readersOf(features.autoboost, {
  autoBoostTargetHeatTemperature: decimal,
  autoBoostDuration: wholeNumber,
});

export const transientModeReaders = {
  enabled: readerOf(features.transientMode, "isEnabled", flag),
  duration: readerOf(features.transientMode, "duration", wholeNumber),
  startDateTime: readerOf(features.transientMode, "startDatetime", time),
  endDateTime: readerOf(features.transientMode, "endDatetime", time),
  actions: readerOf(features.transientMode, "actions", listOf<DeviceAction>()),
};

export const waterHeaterReaders = readersOf(features.waterHeater, {
  operatingMode: as<"ON" | "SCHEDULE">(),
  temporaryOperatingModeOverride: text,
  isOn: flag,
  schedule: as<PlatformWeek>(),
  previousConfiguration: listOf<DeviceAction>(),
});
