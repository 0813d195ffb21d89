import type { BrokerTopics, Node } from "@/nodes/types";

// A hub takes requests for a node at hub/<hubId>/<nodeId>/in and reports at hub/<hubId>/<nodeId>/out.

/** Where messages for a node go; fails for one that no hub serves. */
export function brokerOf({ brokers }: Node): BrokerTopics {
  if (!brokers) throw new Error("Node missing");
  return brokers.REMOTE;
}

export function getConnectionUrl(hubNode: Node, isLocal: boolean): string {
  const { host } = brokerOf(hubNode);
  if (!host) throw new Error("The hub names no broker");
  return `${isLocal ? "ws" : "wss"}://${host}/mqtt`;
}

/** The topic on which all nodes of a hub report, made of that of one. */
export const constructHubSubscriptionTopic = (topic: string) => topic.replace(/[^/]+\/out$/, "+/out");

export const getNodeIDFromTopic = (topic: string) => /^hub\/[^/]+\/([^/]+)\/out$/.exec(topic)?.[1];
