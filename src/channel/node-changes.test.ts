import { createNextState } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import type { Node } from "@/nodes/types";
import { applyChanges, type ReportedChange } from "./node-changes";

const node = (id: string, lastSeen = 0): Node => ({ id, nodeType: "", lastSeen, featureAttributes: [] });
const seen = (id: string): ReportedChange => ({
  id,
  change: (held) => held && { ...held, lastSeen: Number(held.lastSeen) + 1 },
});
const added = (id: string): ReportedChange => ({ id, change: (held = node(id)) => held });
const removed = (id: string): ReportedChange => ({ id, change: () => undefined });

it("takes the changes of a moment over in their order", () => {
  const held = ["a", "b", "c", "d"].map((id) => node(id));
  const changes = [
    ...[seen("b"), removed("a"), seen("b"), added("e"), seen("e"), removed("c"), added("c")],
    ...[removed("d"), added("f"), removed("f"), seen("unknown")],
  ];
  const next = createNextState(held, (draft) => applyChanges(draft, changes));
  expect(next).toEqual([node("b", 2), node("c"), node("e", 1)]);
});
