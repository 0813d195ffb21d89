/*
 * Builds the readers through which values are taken out of a node's attributes or a list of
 * actions. A reader finds the entry by feature type and attribute name, then passes its value
 * through a shape that checks or converts it. What a shape makes of an object is remembered under
 * that object, which is why reported values must be replaced and not changed in place. Timestamps
 * and the installed firmware take paths of their own, since they need more of the entry than its
 * value.
 */
import {
  anything,
  decimal,
  flag,
  listOf,
  oneOf,
  record,
  type Shape,
  text,
  time,
  wholeNumber,
  withDefault,
} from "@/api/shapes";
import type { AttributeOf, Feature } from "./features";
import * as features from "./features";
import { deviceActions, platformWeek } from "./node-shapes";
import type { DeviceAction, FeatureAttribute } from "./types";

/** What readers look through: the attributes of a node, or actions, which name attributes in the same way. */
export type Attributes = readonly (FeatureAttribute | DeviceAction)[] | undefined;
/** Gives nothing when the attribute is missing. */
export type Reader<T> = (attributes: Attributes) => T | undefined;

/** Times are texts over HTTP and milliseconds over the channel. */
export const toMilliseconds = (time: unknown) => new Date(time as string | number).getTime();

interface NamedValue {
  featureType: string;
  attribute: string;
}
/**
 * Needs the feature type alone, so it also accepts values that name no attribute.
 */
export const isFeature = (featureType: string) => (value: Pick<NamedValue, "featureType">) =>
  value.featureType === featureType;
export const isFeatureAttribute = (featureType: string, attribute: string) => (value: NamedValue) =>
  value.attribute === attribute && value.featureType === featureType;

/** A plain loop, since it runs for each thing that the app knows of each device that reports. */
function find(attributes: Attributes = [], featureType: string, attribute: string) {
  // The first match wins, and later entries for the same attribute are ignored. Undefined
  // attributes have become an empty list by now, so the loop is simply skipped.
  for (const entry of attributes) {
    if (entry.attribute === attribute && entry.featureType === featureType) return entry;
  }
  return undefined;
}

/** Remembers what a shape has made of a list or record: of one device, several others may ask for it. */
function remember<T>(shape: Shape<T>): Shape<T> {
  // Keys are held weakly, so a result can be dropped together with the list or record it was made
  // from. The lookup goes by identity: an equal copy is shaped anew, while an object changed in
  // place would still give its old result.
  const known = new WeakMap<object, T | undefined>();
  return (value) => {
    // A WeakMap can't take texts, numbers or flags as keys, so these go straight to the shape.
    if (typeof value !== "object" || value === null) return shape(value);
    // Asking has() rather than testing the result means that an undefined outcome is remembered
    // too, and a value the shape turns down isn't tried again.
    if (!known.has(value)) known.set(value, shape(value));
    return known.get(value);
  };
}

function select<T>(shape: Shape<T>) {
  // The memory belongs to the shape and not to one attribute, so all readers made by one selector
  // share it. That works because the result depends on the value and the shape alone. Callers get
  // the same object each time and must not modify it.
  const read = remember(shape);
  return (featureType: string, attribute: string): Reader<T> =>
    (attributes) => {
      // Null is treated like a missing value, whereas false, 0 and an empty text are kept and
      // reach the shape.
      const value = find(attributes, featureType, attribute)?.value ?? undefined;
      // The shape never sees a missing value, so a default within it can't stand in for an absent
      // attribute.
      return value === undefined ? undefined : read(value);
    };
}

/** The value as it was reported, which the caller has to check. */
export const selectFeatureAttribute = <T = string>(featureType: string, attribute: string) =>
  select(anything as Shape<T>)(featureType, attribute);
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
    // Without this check a missing field would come out as NaN, because new Date(undefined) is an
    // invalid date.
    return found?.[field] === undefined ? undefined : toMilliseconds(found[field]);
  };

/** When the attribute last changed. */
export const selectFeatureAttributeTimestamp = selectTime("timestamp");
export const selectFeatureAttributeReportReceivedTime = selectTime("reportReceivedTime");

/**
 * For a single attribute, or for a reader that is to have another name than its attribute. The
 * attribute must belong to the given feature, which the type checks.
 */
export const readerOf = <F extends Feature, T>(
  { featureType }: F,
  attribute: AttributeOf<F> & string,
  shape: Shape<T>,
) => select(shape)(featureType, attribute);

/** One reader for each given attribute of a feature, under the attribute's name. */
export function readersOf<F extends Feature, S extends { [A in AttributeOf<F> & string]?: Shape<unknown> }>(
  { featureType }: F,
  shapes: S,
) {
  // Each attribute gets its own reader with its own memory, even where two of them use the same
  // shape.
  const readers = Object.entries(shapes).map(([attribute, shape]) => [
    attribute,
    select(shape as Shape<unknown>)(featureType, attribute),
  ]);
  // Object.fromEntries loses which key has which type, so the cast restores it from the given
  // shapes. NonNullable removes the undefined that Reader adds back itself.
  return Object.fromEntries(readers) as {
    [A in keyof S]: Reader<NonNullable<ReturnType<NonNullable<S[A]>>>>;
  };
}

export const deviceManagementReaders = readersOf(features.deviceManagement, {
  deviceName: text,
  productType: text,
  parentNodeId: text,
  supportedFeatures: listOf(text),
  initialisedStatus: text,
});

export const lifecycleStateReaders = readersOf(features.lifecycleState, { lifeCycleState: text });

const boundNodes = listOf(record({ id: text }));
/** The list stands by itself, or under a name where the hub has sent it. */
const namedBoundNodes = record({ name: boundNodes });
/**
 * The plain list is tried first, then the named form. Both [{ id: "a" }] and { name: [{ id: "a" }]
 * } come out as the list, so callers needn't know which one was sent.
 */
export const relationshipReaders = readersOf(features.relationship, {
  relationships: record(
    {},
    { boundNodes: (value: unknown) => boundNodes(value) ?? namedBoundNodes(value)?.name },
  ),
});

export const linksReaders = readersOf(features.linksFeature, {
  links: listOf(record({ boundNode: text, bindingGroupId: withDefault(text, "") })),
  reverseLinks: listOf(record({ boundNode: text }, { bindingGroupIds: listOf(text) })),
});

/** Firmware that was only asked for isn't installed before the device says so. */
function readSoftwareVersion(attributes: Attributes): string | undefined {
  const { featureType, SOFTWARE_VERSION } = features.physicalDevice;
  let held = find(attributes, featureType, SOFTWARE_VERSION) as FeatureAttribute | undefined;
  // A pending request keeps the earlier entry under `reported`, and that entry may hold a request
  // too. If "3" was asked for over "2", itself asked for over an installed "1", the loop ends at
  // "1". It also ends when nothing had been reported before.
  while (held?.request) held = held.request.reported;
  return text(held?.value);
}

/**
 * softwareVersion is kept out of readersOf because a plain reader would return the version that
 * was asked for. The other attributes are read as they stand.
 */
export const physicalDeviceReaders = {
  ...readersOf(features.physicalDevice, {
    presence: text,
    model: text,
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
  softwareVersion: readSoftwareVersion,
  presenceTimestamp: selectFeatureAttributeTimestamp(
    features.physicalDevice.featureType,
    features.physicalDevice.PRESENCE,
  ),
};

/**
 * A device that has reported no presence counts as absent.
 */
export const isPresent = (attributes: Attributes) => physicalDeviceReaders.presence(attributes) === "PRESENT";

export const resetReaders = readersOf(features.reset, { reset: flag });

export const radioDeviceReaders = readersOf(features.radioDevice, { signalStrength: wholeNumber });

export const zigbeeDeviceReaders = readersOf(features.zigbeeDevice, {
  lastKnownLQI: wholeNumber,
  eui64: text,
  zigBeeBindingTable: listOf(record({}, { sourceAddress: text, destinationAddress: text })),
});

export const batteryDeviceReaders = readersOf(features.batteryDevice, {
  batteryLevel: wholeNumber,
  batteryState: text,
});

export const ethernetDeviceReaders = readersOf(features.ethernetDevice, {
  internalIPAddress: text,
  macAddress: text,
});

/**
 * The mode reader also serves lists of actions, as in the plug schedule, but modeTimestamp needs
 * entries that carry a time.
 */
export const onOffReaders = {
  ...readersOf(features.onOffDevice, { mode: text }),
  modeTimestamp: selectFeatureAttributeTimestamp(features.onOffDevice.featureType, features.onOffDevice.MODE),
};

export const descriptorReaders = readersOf(features.descriptor, { labels: listOf(text) });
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
  operatingMode: oneOf("MANUAL", "SCHEDULE"),
  temporaryOperatingModeOverride: text,
  targetHeatTemperature: decimal,
  minHeatTargetTemperature: decimal,
  maxHeatTargetTemperature: decimal,
  heatSchedule: platformWeek,
  operatingState: text,
  operatingStateReason: text,
  previousConfiguration: deviceActions,
});

/**
 * Built one by one because the names differ from the attributes: `active` reads isActive and
 * `enabled` reads isEnabled.
 */
export const standbyReaders = {
  active: readerOf(features.standby, "isActive", flag),
  enabled: readerOf(features.standby, "isEnabled", flag),
  schedule: readerOf(
    features.standby,
    "schedule",
    record({ startDateTime: text, endDateTime: text }, { temperature: decimal }),
  ),
};

export const heatingTemperatureControlReaders = readersOf(features.heatingTemperatureControl, {
  controlMode: text,
  optimumStartEnabled: flag,
});
export const frostProtectReaders = readersOf(features.frostProtect, { frostProtectTemperature: decimal });
export const interlockReaders = readersOf(features.boilerModuleInterlock, {
  enableControlState: text,
  callingForHeatUUIDs: listOf(text),
});
export const autoboostReaders = readersOf(features.autoboost, {
  autoBoostTargetHeatTemperature: decimal,
  autoBoostDuration: wholeNumber,
});

/**
 * The attributes are spelled startDatetime and endDatetime, with a small t, unlike the reader
 * names. Both must stay as they are for the lookup to match.
 */
export const transientModeReaders = {
  enabled: readerOf(features.transientMode, "isEnabled", flag),
  duration: readerOf(features.transientMode, "duration", wholeNumber),
  startDateTime: readerOf(features.transientMode, "startDatetime", time),
  endDateTime: readerOf(features.transientMode, "endDatetime", time),
  actions: readerOf(features.transientMode, "actions", deviceActions),
};

/**
 * The accepted modes differ from those of heating: ON takes the place of MANUAL, and CUSTOM is
 * added.
 */
export const waterHeaterReaders = readersOf(features.waterHeater, {
  operatingMode: oneOf("ON", "SCHEDULE", "CUSTOM"),
  temporaryOperatingModeOverride: text,
  isOn: flag,
  schedule: platformWeek,
  previousConfiguration: deviceActions,
});
