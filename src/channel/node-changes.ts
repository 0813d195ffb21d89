import { original } from "@reduxjs/toolkit";
import { findPlace } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";

/** What the hub tells of one node: `change` makes the next node from the held one. A missing node is `undefined`. */
export interface ReportedChange {
  id: string;
  change(held: Node | undefined): Node | undefined;
}

/** Takes the changes over, in their order, into the draft of a home's nodes. */
export function applyChanges(draft: Node[], changes: readonly ReportedChange[]): void {
  const nodes = original(draft) ?? [];
  const changed = new Map<string, Node | undefined>();
  for (const { id, change } of changes) {
    const held = changed.has(id) ? changed.get(id) : nodes[findPlace(id, nodes) ?? -1];
    changed.set(id, change(held));
  }

  const removed: number[] = [];
  for (const [id, node] of changed) {
    const place = findPlace(id, nodes);
    if (node) draft[place ?? draft.length] = node;
    else if (place !== undefined) removed.push(place);
  }
  for (const place of removed.toSorted((a, b) => b - a)) draft.splice(place, 1);
}
