import {
  DeviceManagement,
  HeatingThermostat,
  OnOffDevice,
  PhysicalDevice,
  TemperatureSensor,
  TransientMode,
} from "./features";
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
  deviceManagementV1: [21, DeviceManagement],
  heatingThermostatV1: [37, HeatingThermostat],
  onOffDeviceV1: [54, OnOffDevice],
  physicalDeviceV1: [56, PhysicalDevice],
  temperatureSensorV1: [70, TemperatureSensor],
  transientModeV1: [74, TransientMode],
  genericAttributesV1: [132, GenericAttributes],
} as const;

/** Reports attributes of one feature. The mask lists their fields; what it leaves out isn't reported. */
export const FeatureContainer = message("schemas.FeatureContainer", {
  fieldMask: [1, "int32", "list"],
  ...oneof("feature", features),
});

/** An attribute on its way to the app. */
export interface ReportedAttribute {
  featureName: string;
  /** Stands only with an attribute whose feature has no message of its own. */
  featureType?: string;
  attribute: string;
  value: unknown;
}

const featureNameOf = (type: AnyMessageClass) => type.type.replace("Node_feature_", "");

/** The attributes that the app understands, by the name of their feature. */
export const supportedAttributes = Object.fromEntries(
  Object.values(features).map(([, type]) => [featureNameOf(type), { attributes: Object.keys(type.fields) }]),
);

/** The attributes that a container reports. */
export function readAttributes(
  container: MessageValues<typeof FeatureContainer.fields>,
): ReportedAttribute[] {
  const { feature, fieldMask, genericAttributesV1 } = container;
  if (!feature) return [];
  if (genericAttributesV1) return genericAttributesV1.attributes;
  const type: AnyMessageClass = features[feature][1];
  const featureName = featureNameOf(type);
  const values = container[feature] as PlainObject;
  return fieldMask.flatMap((number) => {
    const attribute = type.fieldByNumber(number);
    return attribute ? { featureName, attribute, value: values[attribute] } : [];
  });
}

/** A container that reports one attribute. Nothing for one that its feature's message has no field for. */
export function writeAttribute(attribute: ReportedAttribute): object | undefined {
  const found = Object.entries(features).find(
    ([, [, type]]) => featureNameOf(type) === attribute.featureName,
  );
  if (!found) return { fieldMask: [1], genericAttributesV1: { attributes: [attribute] } };
  const [member, [, type]] = found;
  const number = type.fieldNumberByName(attribute.attribute);
  if (Number.isNaN(number)) return undefined;
  return { fieldMask: [number], [member]: { [attribute.attribute]: attribute.value } };
}
