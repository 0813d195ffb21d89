import { featureTypeOf } from "@/nodes/features";
import type { FeatureAttribute, Node } from "@/nodes/types";
import type { ReportedValue } from "./home-graph";

/** Values by "<feature>.<attribute>". */
export type Attributes = Record<string, unknown>;

type NamedValue = Pick<FeatureAttribute, "featureName" | "attribute" | "value">;

export const toAttributes = (values: readonly NamedValue[]): Attributes =>
  Object.fromEntries(
    values.map(({ featureName, attribute, value }) => [`${featureName}.${attribute}`, value]),
  );

export const attributesOf = (node: Node) => toAttributes(node.featureAttributes);

export function toReport(attributes: Attributes): ReportedValue[] {
  return Object.entries(attributes).map(([name, value]) => {
    const [featureName = "", attribute = ""] = name.split(".");
    const featureType = featureTypeOf(featureName);
    if (!featureType || !attribute) throw new Error(`No attribute has the name ${name}`);
    return { featureType, featureName, attribute, value };
  });
}
