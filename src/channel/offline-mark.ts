import { physicalDevice } from "@/nodes/features";
import { optimisticallyUpdateNodeState, undoRequest } from "@/nodes/nodes-adapter";
import type { FeatureUpdate, Node } from "@/nodes/types";

// The devices of a silent hub count as absent, as if that had been asked for. What they reported themselves is
// remembered and shows again once the mark is gone, unless something newer has come.
const MARK = "hub-offline";
const absence: FeatureUpdate = {
  featureName: physicalDevice.featureName,
  attribute: physicalDevice.PRESENCE,
  value: "ABSENT",
};

export const markOffline = (node: Node) => optimisticallyUpdateNodeState(node, [absence], MARK);
export const unmarkOffline = (node: Node) => undoRequest(node, MARK);
export const isMarkedOffline = ({ featureAttributes }: Node) =>
  featureAttributes.some(({ request }) => request?.id === MARK);
