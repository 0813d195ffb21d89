/*
 * Translates between the list of attributes that a node holds and a flat record with names such as
 * "mute_v1.mute". Reading goes through attributesOf, which remembers its result, and toReport
 * turns a record back into values to report.
 */
import { featureTypeOf } from "@/nodes/features";
import type { FeatureAttribute, Node } from "@/nodes/types";
import type { ReportedValue } from "./home-graph";

/** Values by "<feature>.<attribute>". */
export type Attributes = Record<string, unknown>;

// What most devices have.
export const NAME = "device_management_v1.deviceName";
export const TYPE = "device_management_v1.productType";
export const PARENT = "device_management_v1.parentNodeId";
export const PRESENCE = "physical_device_v1.presence";
export const POWER = "on_off_device_v1.mode";

type NamedValue = Pick<FeatureAttribute, "featureName" | "attribute" | "value">;

/**
 * If a name occurs twice, the later value wins.
 */
export const toAttributes = (values: readonly NamedValue[]): Attributes =>
  Object.fromEntries(
    values.map(({ featureName, attribute, value }) => [`${featureName}.${attribute}`, value]),
  );

/**
 * Keyed by the list and not by the node, so a copy of a node with another list gets its own
 * record. A list changed in place would still give the old one.
 */
const known = new WeakMap<readonly FeatureAttribute[], Attributes>();

/** A node that reports has new attributes, so these stay right for as long as it holds them. */
export function attributesOf({ featureAttributes }: Node): Readonly<Attributes> {
  const before = known.get(featureAttributes);
  if (before) return before;
  // Frozen because all callers share it. Whoever wants to change something has to copy it first.
  const attributes = Object.freeze(toAttributes(featureAttributes));
  known.set(featureAttributes, attributes);
  return attributes;
}

export function toReport(attributes: Attributes): ReportedValue[] {
  return Object.entries(attributes).map(([name, value]) => {
    const [featureName = "", attribute = ""] = name.split(".");
    const featureType = featureTypeOf(featureName);
    // A name without a dot, or with an unknown feature, fails here instead of being reported.
    if (!featureType || !attribute) throw new Error(`No attribute has the name ${name}`);
    return { featureType, featureName, attribute, value };
  });
}
