import type { FeatureAttribute } from "@/nodes/types";

type Changed = Pick<FeatureAttribute, "featureType" | "attribute">;

const keyOf = (nodeId: string, { featureType, attribute }: Changed) =>
  `${nodeId} ${featureType} ${attribute}`;

/** What this phone has asked of a home's hub. All phones of the home hear the answers, on the same topics. */
export class OwnRequests {
  private readonly ids = new Set<string>();
  /** The accepted and open changes of each attribute, the latest last. */
  private readonly changes = new Map<string, string[]>();

  add(id: string): void {
    this.ids.add(id);
  }

  has(id: string): boolean {
    return this.ids.has(id);
  }

  addChange(id: string, nodeId: string, changed: readonly Changed[]): void {
    for (const key of changed.map((attribute) => keyOf(nodeId, attribute))) {
      this.changes.set(key, [...(this.changes.get(key) ?? []), id]);
    }
  }

  /** A change that has failed brings no report. */
  dropChange(id: string): void {
    for (const [key, ids] of this.changes) {
      if (ids.includes(id))
        this.changes.set(
          key,
          ids.filter((other) => other !== id),
        );
    }
  }

  /** Whether a report tells what came of an earlier change than the latest. */
  isLate(nodeId: string, { transactionId = "", ...report }: FeatureAttribute): boolean {
    const ids = this.changes.get(keyOf(nodeId, report)) ?? [];
    return ids.slice(0, -1).includes(transactionId);
  }
}
