import { featureAttributeToNodeFeatures } from "../../encoders";
import type { FeatureUpdate } from "../../types";

/** The body of a node that holds nothing but these changes; an empty one for none. */
export function featureAttributeListToNode(updates: readonly FeatureUpdate[]) {
  const features = featureAttributeToNodeFeatures(updates);
  return features.length > 0 ? { id: "", name: "", nodeType: "", features, featureAttributes: [] } : {};
}
