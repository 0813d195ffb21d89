import { setTimeout as wait } from "node:timers/promises";
import { deviceManagementEncoders, encodeDelete, nodeToFeatureAttributeList } from "@/nodes/encoders";
import type { FeatureUpdate, NewNode, NodeUpdate } from "@/nodes/types";
import type { Account } from "./first-state";
import { nodeCreator } from "./node-creator";
import { Refusal } from "./router";
import { REPORT_DELAY, type SimulatedHome } from "./simulated-home";

const STATUSES = { INVALID: 400, NOT_AUTHORIZED: 403, OFFLINE: 409 };

/** All that a node is to hold. Its name travels by itself. */
export const toUpdates = ({ name, features }: Pick<NewNode, "name" | "features">): FeatureUpdate[] => [
  ...nodeToFeatureAttributeList({ features }),
  ...(name ? [deviceManagementEncoders.deviceName(name)] : []),
];

/** How requests over HTTP change the nodes of a home. Each answers once the device has reported back. */
export function nodeChanges(home: SimulatedHome) {
  const createAtHub = nodeCreator(home);
  /** The references of creations that the hub has refused. */
  const refused = new Set<string>();
  /** Those of what is no device. */
  const completed = new Set<string>();
  let creations = 0;

  async function update({ id: userId }: Account, nodeId: string, updates: FeatureUpdate[]): Promise<void> {
    const outcome = home.request(nodeId, updates, { userId });
    if (outcome.status !== "VALID") {
      throw new Refusal(STATUSES[outcome.status], outcome.status, outcome.errorText);
    }
    await wait(REPORT_DELAY);
  }

  /** Gives the reference by which the new node is waited for. */
  function create(account: Account, homeId: string, node: NewNode, creationTime?: number): string {
    if ((account.homes[homeId] ?? "GUEST") === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    creations += 1;
    const requestId = `http-${creations}`;
    const hub = home.graph.get(home.homes.find(({ id }) => id === homeId)?.hubId ?? "");
    const request = { requestId, nodeType: node.nodeType, updates: toUpdates(node), creationTime };
    const outcome = hub && createAtHub(hub, request);
    if (outcome?.caretakerId) return outcome.caretakerId;
    refused.add(requestId);
    return requestId;
  }

  const remove = (account: Account, nodeId: string) => update(account, nodeId, [encodeDelete()]);

  return {
    update,
    create,
    remove,
    async commit(account: Account, homeId: string, items: readonly NodeUpdate[]): Promise<void> {
      for (const { type, payload } of items) {
        if (type === "NODE_UPDATE") await update(account, payload.id, payload.updates);
        if (type === "NODE_CREATE") create(account, homeId, payload);
        if (type === "NODE_DELETE") for (const id of [payload].flat()) await remove(account, id);
      }
    },
    /** These tell what has become of a creation that isn't made here, whose reference is its id. */
    complete: (reference: string) => void completed.add(reference),
    refuse(reference: string): string {
      refused.add(reference);
      return reference;
    },
    /** What has become of a creation. */
    statusOf(reference: string) {
      if (home.graph.get(reference) || completed.has(reference)) return { id: reference };
      return { creationRequest: { status: refused.has(reference) ? "FAILED" : "PENDING" } };
    },
  };
}
export type NodeChanges = ReturnType<typeof nodeChanges>;
