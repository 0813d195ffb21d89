/*
 * Builds the messages that change nodes, in two steps. First an attribute and its value become a
 * feature update, through encoders bound to a feature; then the updates for one node are gathered
 * into a node update, beside which stand the messages that create or delete a node. Further
 * functions recast feature updates: as an action, without the feature type, or nested by feature
 * and attribute for HTTP. Nothing here sends a message or keeps state, and values pass through
 * unchecked.
 */
import type { AttributeOf, Feature } from "./features";
import * as features from "./features";
import { featureTypeOf } from "./features";
import {
  type DeviceAction,
  type FeatureUpdate,
  type NewNode,
  type Node,
  type NodeFeatures,
  type NodeUpdate,
  updateTypes,
} from "./types";

/**
 * Takes the feature first and the attribute later, so that one call per feature gives a function
 * for any attribute by name, with no check that the feature has it.
 */
export const encodeFeatureAttribute =
  (featureType: string, featureName: string) =>
  (attribute: string, value: unknown): FeatureUpdate => ({ featureType, featureName, attribute, value });

type Encoder = (value: unknown) => FeatureUpdate;

/**
 * The compiler accepts only attributes that belong to the feature, which encodeFeatureAttribute
 * can't ensure with its plain strings. The type of the value is left open by both.
 */
export const encoderOf =
  <F extends Feature>({ featureType, featureName }: F, attribute: AttributeOf<F> & string): Encoder =>
  (value) =>
    encodeFeatureAttribute(featureType, featureName)(attribute, value);

/** One encoder for each given attribute of a feature, under the attribute's name. */
export function encodersOf<F extends Feature, A extends AttributeOf<F> & string>(
  feature: F,
  ...attributes: A[]
) {
  // Object.fromEntries forgets the exact keys, so the cast below brings them back. For onOffDevice
  // and "mode" the result has the single key mode.
  const encoders = attributes.map((attribute) => [attribute, encoderOf(feature, attribute)]);
  return Object.fromEntries(encoders) as Record<A, Encoder>;
}

export const deviceManagementEncoders = encodersOf(features.deviceManagement, "deviceName", "parentNodeId");
export const linksEncoders = encodersOf(features.linksFeature, "links", "reverseLinks");
export const physicalDeviceEncoders = encodersOf(
  features.physicalDevice,
  "powerSupply",
  "softwareVersion",
  "presence",
  "latestSoftwareVersion",
);
export const onOffEncoders = encodersOf(features.onOffDevice, "mode");
export const descriptorEncoders = encodersOf(features.descriptor, "labels");
export const enableActionsEncoders = encodersOf(features.enableActions, "enabled");
export const failureAlertEncoders = encodersOf(features.failureAlert, "failureStatus");
export const identifyEncoders = encodersOf(
  features.identifyDevice,
  "identifyModeActive",
  "identifyModeActiveDurationInSeconds",
);
export const encodeReset = encoderOf(features.reset, "reset");

export const heatingThermostatEncoders = encodersOf(
  features.heatingThermostat,
  "operatingMode",
  "temporaryOperatingModeOverride",
  "targetHeatTemperature",
  "heatSchedule",
  "previousConfiguration",
);
/**
 * Built one by one because encodersOf would name the keys after the attributes: here active writes
 * isActive and enabled writes isEnabled.
 */
export const standbyEncoders = {
  active: encoderOf(features.standby, "isActive"),
  enabled: encoderOf(features.standby, "isEnabled"),
  schedule: encoderOf(features.standby, "schedule"),
};
export const heatingTemperatureControlEncoders = encodersOf(
  features.heatingTemperatureControl,
  "controlMode",
  "optimumStartEnabled",
);
export const frostProtectEncoders = encodersOf(features.frostProtect, "frostProtectTemperature");
export const interlockEncoders = encodersOf(
  features.boilerModuleInterlock,
  "enableControlState",
  "callingForHeatUUIDs",
);
export const autoboostEncoders = encodersOf(features.autoboost, "autoBoostTargetHeatTemperature");
export const transientModeEncoders = {
  ...encodersOf(features.transientMode, "actions", "duration", "endDatetime"),
  enabled: encoderOf(features.transientMode, "isEnabled"),
};
export const waterHeaterEncoders = encodersOf(
  features.waterHeater,
  "operatingMode",
  "temporaryOperatingModeOverride",
  "schedule",
  "isOn",
  "previousConfiguration",
);
export const scheduleEncoders = encodersOf(features.schedule, "schedule");

/** The update that lets a node go. */
export const encodeDelete = () => encoderOf(features.lifecycleState, "lifeCycleState")("DELETED");
/**
 * Goes by attribute and value alone and takes no account of the feature.
 */
export const isDeletion = ({ attribute, value }: Pick<FeatureUpdate, "attribute" | "value">) =>
  attribute === features.lifecycleState.LIFE_CYCLE_STATE && value === "DELETED";

const GENERIC_ACTION = features.schemaType("configuration/configuration.device.action.generic.v1.json#");

/** The update as something that a schedule or a boost does by itself. */
export const asAction = ({ featureType = "", attribute, value }: FeatureUpdate): DeviceAction => ({
  featureType,
  attribute,
  value,
  actionType: GENERIC_ACTION,
});

/** The update without the type of its feature, for features that the home knows by their name alone. */
export const asFeatureUpdate = ({ featureType: _, ...update }: FeatureUpdate): FeatureUpdate => update;

/**
 * Serves as a reducer: it copies what is held and adds one value, so updates of one feature end up
 * side by side and the last value for an attribute wins. Mode ON and then OFF on the same feature
 * leaves mode with the targetValue OFF.
 */
export const encodeNodeFeatures = (held: NodeFeatures, update: FeatureUpdate): NodeFeatures => ({
  ...held,
  [update.featureName]: {
    ...held[update.featureName],
    [update.attribute]: { targetValue: update.value },
  },
});

/** The values of a node that is described by its features. */
export const nodeToFeatureAttributeList = ({ features = {} }: Pick<NewNode, "features">) =>
  Object.entries(features).flatMap(([featureName, attributes]) =>
    Object.entries(attributes).map(([attribute, { targetValue: value }]) => ({
      featureType: featureTypeOf(featureName) ?? "",
      featureName,
      attribute,
      value,
    })),
  );

const isNameUpdate = ({ featureName, attribute }: FeatureUpdate) =>
  featureName === features.deviceManagement.featureName &&
  attribute === features.deviceManagement.DEVICE_NAME;

/** The parts of a node update over HTTP, where the name travels by itself. */
export function featureAttributeToNodeFeatures(updates: readonly FeatureUpdate[]) {
  // Only the first name is taken, while the line below keeps all name updates out of the features.
  // A name and a mode give two parts, one with name and one with features; an empty list gives
  // none.
  const name = updates.find(isNameUpdate)?.value;
  const others = updates.filter((update) => !isNameUpdate(update));
  return [
    ...(name ? [{ name }] : []),
    ...(others.length > 0 ? [{ features: others.reduce(encodeNodeFeatures, {}) }] : []),
  ];
}

/** Leaves out what isn't given: an encoder writes only the keys of the state that hold a value. */
export const encodeGiven = <T>(
  value: T | undefined | null,
  encode: (value: T) => FeatureUpdate,
): FeatureUpdate[] => (value === undefined || value === null ? [] : [encode(value)]);

/**
 * Name and extra get a key in the payload only when they are given. An empty list of updates still
 * makes a node update here; updateOf is what leaves it out.
 */
export const mordellNodeUpdate = (
  id: string,
  updates: FeatureUpdate[],
  name?: string,
  extra?: Record<string, unknown>,
): NodeUpdate => ({
  type: updateTypes.NODE_UPDATE,
  payload: { id, updates, ...(name && { name }), ...(extra && { extra }) },
});

/** One change of the node, or none when there is nothing to write. */
export const updateOf = ({ id }: Pick<Node, "id">, updates: FeatureUpdate[]): NodeUpdate[] =>
  updates.length > 0 ? [mordellNodeUpdate(id, updates)] : [];

export const mordellNodeCreate = (node: NewNode): NodeUpdate => ({
  type: updateTypes.NODE_CREATE,
  payload: node,
});

/**
 * The payload is the bare id. encodeDelete works through an attribute instead, as a feature
 * update.
 */
export const mordellNodeDelete = (id: string): NodeUpdate => ({ type: updateTypes.NODE_DELETE, payload: id });
