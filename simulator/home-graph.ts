import { isDeletion } from "@/nodes/encoders";
import type { FeatureAttribute, Node } from "@/nodes/types";

/** Who brought a change about: the device by itself, or a request of the app. */
export type Cause = { source: "DEVICE" } | { source: "PLATFORM"; transactionId?: string; userId?: string };

export type GraphEvent =
  | { type: "changed"; node: Node; attributes: FeatureAttribute[]; cause: Cause }
  | { type: "added"; node: Node }
  | { type: "removed"; node: Node };

export interface ReportedValue {
  featureType: string;
  featureName: string;
  attribute: string;
  value: unknown;
}

/**
 * The one truth about all homes. Every interface of the simulated home reads it and changes it, so that a change over
 * one road shows on all others.
 */
export class HomeGraph {
  private readonly nodes = new Map<string, Node>();
  private readonly listeners = new Set<(event: GraphEvent) => void>();
  private sequence = 0;

  constructor(private readonly now: () => number) {}

  all(homeId?: string): Node[] {
    const nodes = [...this.nodes.values()];
    return homeId === undefined ? nodes : nodes.filter((node) => node.homeId === homeId);
  }

  /** Copies of a home's nodes, which later changes leave alone: the functions of the app expect that. */
  snapshot(homeId?: string): Node[] {
    return this.all(homeId).map((node) => ({ ...node }));
  }

  get(id: string): Node | undefined {
    return this.nodes.get(id);
  }

  add(node: Node): void {
    node.createdOn ??= this.now();
    this.nodes.set(node.id, node);
    this.emit({ type: "added", node });
  }

  remove(id: string): void {
    const node = this.nodes.get(id);
    if (!node) return;
    this.nodes.delete(id);
    this.emit({ type: "removed", node });
  }

  /** The node now has these values. Only what really differs counts as a change. One whose life has ended goes. */
  report(id: string, values: ReportedValue[], cause: Cause = { source: "DEVICE" }): void {
    const node = this.nodes.get(id);
    if (!node) return;
    const isSame = (a: ReportedValue | FeatureAttribute, b: ReportedValue | FeatureAttribute) =>
      a.featureType === b.featureType && a.attribute === b.attribute;
    const attributes = values
      .filter((value) => {
        const before = node.featureAttributes.find((attribute) => isSame(attribute, value));
        return JSON.stringify(before?.value) !== JSON.stringify(value.value);
      })
      .map((value): FeatureAttribute => {
        this.sequence += 1;
        return { ...value, timestamp: this.now(), status: "CONFIRMED", sequenceId: this.sequence };
      });
    if (attributes.length === 0) return;
    node.featureAttributes = [
      ...attributes,
      ...node.featureAttributes.filter((before) => !attributes.some((after) => isSame(before, after))),
    ];
    this.emit({ type: "changed", node, attributes, cause });
    if (attributes.some(isDeletion)) this.remove(id);
  }

  subscribe(listener: (event: GraphEvent) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private emit(event: GraphEvent): void {
    for (const listener of [...this.listeners]) listener(event);
  }
}
