import { featureTypeOf } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import type { ReportedValue } from "./home-graph";

/** The values of a node by "<feature>.<attribute>". */
export type Attributes = Record<string, unknown>;

export const attributesOf = (node: Node): Attributes =>
  Object.fromEntries(
    node.featureAttributes.map(({ featureName, attribute, value }) => [`${featureName}.${attribute}`, value]),
  );

export function toReport(attributes: Attributes): ReportedValue[] {
  return Object.entries(attributes).map(([name, value]) => {
    const [featureName = "", attribute = ""] = name.split(".");
    const featureType = featureTypeOf(featureName);
    if (!featureType || !attribute) throw new Error(`No attribute has the name ${name}`);
    return { featureType, featureName, attribute, value };
  });
}
