import { log } from "@/log/log";
import { featureTypeOf } from "@/nodes/features";
import { withReports } from "@/nodes/nodes-adapter";
import type { FeatureAttribute, Node } from "@/nodes/types";
import { now } from "@/phone/clock";
import type { AttributeChangedEvent } from "@/protocol/containers";
import { readAttributes } from "@/protocol/feature-container";
import type { MessageValues } from "@/protocol/values";
import type { FromDeviceMessage } from "./hub-requests";
import type { ReportedChange } from "./node-changes";
import type { OwnRequests } from "./own-requests";

type ChangeEvent = MessageValues<typeof AttributeChangedEvent.fields>;

/** The attributes that an event reports, as the node store keeps them. */
function attributesOfEvent({ featureContainer, platform, ...event }: ChangeEvent): FeatureAttribute[] {
  if (!featureContainer) return [];
  return readAttributes(featureContainer).map(({ featureName, featureType, attribute, value }) => ({
    featureType: featureType || featureTypeOf(featureName) || featureName,
    attribute,
    value,
    timestamp: event.changeTimestamp ?? undefined,
    arrivedAt: now(),
    sourceType: event.sourceType,
    sequenceId: event.sequenceId,
    transactionId: platform?.transactionId,
    status: "CONFIRMED",
  }));
}

type WithNews = (node: Node, attributes: readonly FeatureAttribute[]) => Node;

/** The complete state that follows a subscription. It says nothing of nodes that aren't held. */
function handleAllEndpointState(
  { endpointEvents }: NonNullable<FromDeviceMessage["allEndpointState"]>,
  withNews: WithNews,
): ReportedChange[] {
  return Object.entries(endpointEvents).map(([id, { attributeChangedEvents }]) => {
    const attributes = attributeChangedEvents.flatMap(attributesOfEvent);
    return { id, change: (held) => held && withNews(held, attributes) };
  });
}

/** A node that is known from its changes only has no topics yet, so that nothing is sent to it. */
function handleAttributeChangedEventsMessage(
  id: string,
  homeId: string,
  { attributeChangedEvents }: NonNullable<FromDeviceMessage["attributeChangedEventsMessage"]>,
  withNews: WithNews,
): ReportedChange {
  const attributes = attributeChangedEvents.flatMap(attributesOfEvent);
  const unknown: Node = { id, homeId, nodeType: "", featureAttributes: [] };
  return { id, change: (held = unknown) => withNews(held, attributes) };
}

function handleDeviceDiscovered(
  homeId: string,
  { nodeId: id, nodeType, ...topics }: NonNullable<FromDeviceMessage["deviceDiscovered"]>,
): ReportedChange {
  return {
    id,
    change: (held) => ({
      featureAttributes: [],
      ...held,
      id,
      homeId,
      nodeType,
      createdOn: held?.createdOn ?? now(),
      protocol: nodeType.includes("synthetic") ? "SYNTHETIC" : undefined,
      brokers: {
        REMOTE: {
          ...held?.brokers?.REMOTE,
          inboundTopic: topics.toDeviceTopic,
          outboundTopic: topics.fromDeviceTopic,
        },
      },
    }),
  };
}

/**
 * What a message changes about the home's nodes: nothing when it only answers a request. `stateAskedAt` is when the app has
 * last asked for their whole state.
 */
export function handleMessageArrived(
  nodeId: string | undefined,
  homeId: string,
  message: FromDeviceMessage,
  ownRequests: OwnRequests,
  stateAskedAt: number,
): ReportedChange[] {
  const { allEndpointState, attributeChangedEventsMessage, deviceDiscovered, deviceRemoved } = message;
  const readAt = allEndpointState ? stateAskedAt : undefined;
  const withNews: WithNews = (node, attributes) =>
    withReports(node, attributes, (report) => ownRequests.isLate(node.id, report), readAt);
  if (allEndpointState) return handleAllEndpointState(allEndpointState, withNews);
  if (deviceDiscovered) return [handleDeviceDiscovered(homeId, deviceDiscovered)];
  if (deviceRemoved) return [{ id: deviceRemoved.nodeId, change: () => undefined }];
  if (!attributeChangedEventsMessage) return [];
  if (nodeId) {
    return [handleAttributeChangedEventsMessage(nodeId, homeId, attributeChangedEventsMessage, withNews)];
  }
  log.info("No node id in AttributeChangedEventsMessage");
  return [];
}
