import { featureTypeOf } from "@/nodes/features";
import { withAttributes } from "@/nodes/nodes-adapter";
import type { FeatureAttribute, Node } from "@/nodes/types";
import type { AttributeChangedEvent } from "@/protocol/containers";
import { readAttributes } from "@/protocol/feature-container";
import type { MessageValues } from "@/protocol/values";
import type { FromDeviceMessage } from "./hub-requests";

type ChangeEvent = MessageValues<typeof AttributeChangedEvent.fields>;

/** The attributes that an event reports, as the node store keeps them. */
function attributesOfEvent({ featureContainer, platform, ...event }: ChangeEvent): FeatureAttribute[] {
  if (!featureContainer) return [];
  return readAttributes(featureContainer).map(({ featureName, featureType, attribute, value }) => ({
    featureType: featureType || featureTypeOf(featureName) || featureName,
    attribute,
    value,
    timestamp: event.changeTimestamp ?? undefined,
    sourceType: event.sourceType,
    sequenceId: event.sequenceId,
    transactionId: platform?.transactionId,
    status: "CONFIRMED",
  }));
}

export interface NodesChange {
  ids: string[];
  change(node: Node): Node;
}

/** What a message of the hub changes. Nothing for an answer to a request. */
export function handleMessageArrived(nodeId: string, message: FromDeviceMessage): NodesChange | undefined {
  const { allEndpointState, attributeChangedEventsMessage } = message;
  const events = attributeChangedEventsMessage
    ? { [nodeId]: attributeChangedEventsMessage }
    : allEndpointState?.endpointEvents;
  if (!events) return undefined;
  return {
    ids: Object.keys(events),
    change(node) {
      const { attributeChangedEvents = [] } = events[node.id] ?? {};
      return withAttributes(node, attributeChangedEvents.flatMap(attributesOfEvent));
    },
  };
}
