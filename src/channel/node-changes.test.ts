import { createNextState } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import * as features from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { writeAttribute } from "@/protocol/feature-container";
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

it("brings all that the app reads, but for what the hub's messages have no field for", () => {
  const unsaid = Object.values(features).flatMap((feature) => {
    if (typeof feature !== "object") return [];
    const { featureName, featureType, ...attributes } = feature;
    return Object.values(attributes).filter(
      (attribute) => !writeAttribute({ featureName, featureType, attribute, value: null }),
    );
  });
  expect(unsaid).toEqual([
    "latestSoftwareVersion",
    ...["motionStarted", "motionEnded"],
    "enableMimicMode",
    ...["activeTariffPrice", "hubStatusType", "yearlyBudget", "ragStatus"],
    ...["readyByTime", "scheduleToResume"],
  ]);
});
