/*
 * Keeps the nodes of a home consistent when one is removed. Both functions listen to the graph and
 * return what ends their subscription. One removes nodes that can't stand without the lost one,
 * the other takes its id out of the links of those that stay.
 */
import { linksFeature } from "@/nodes/features";
import { trvControl, VALVES } from "@/nodes/heating/classes";
import { getParentNodeId } from "@/nodes/lookups";
import { linksReaders } from "@/nodes/readers";
import { findScheduleNode } from "@/nodes/scheduler";
import type { SimulatedHome } from "./simulated-home";

const LINKS: string[] = [linksFeature.LINKS, linksFeature.REVERSE_LINKS];

/** With a device go the nodes below it, its scheduler, and the control that has lost its last valve. */
export const removeDependents = ({ graph }: SimulatedHome): (() => void) =>
  graph.subscribe(({ type, node: { id, homeId } }) => {
    if (type !== "removed") return;
    const nodes = graph.snapshot(homeId);
    const scheduler = findScheduleNode(id, nodes);
    const dependents = nodes.filter((node) => {
      const valves = (linksReaders.links(node.featureAttributes) ?? []).filter(
        ({ bindingGroupId }) => bindingGroupId === VALVES,
      );
      // `every` is true for an empty list, so without the check of the length a control that has
      // no valves would go with any node.
      const hasLostValves = valves.length > 0 && valves.every(({ boundNode }) => boundNode === id);
      return (
        getParentNodeId(node) === id || node === scheduler || (trvControl.isProfile(node) && hasLostValves)
      );
    });
    // Each removal is an event of its own, so whatever depends on these nodes goes in turn.
    for (const dependent of dependents) graph.remove(dependent.id);
  });

/** Nodes forget the links that they had with one that goes. */
export const dropDeadLinks = ({ graph }: SimulatedHome): (() => void) =>
  graph.subscribe((event) => {
    if (event.type !== "removed") return;
    const isAlive = ({ boundNode }: { boundNode: string }) => boundNode !== event.node.id;
    for (const { id, featureAttributes } of graph.all(event.node.homeId)) {
      // Only link attributes that a node has already are rewritten, so others don't gain empty
      // ones.
      const linked = featureAttributes.filter(({ attribute }) => LINKS.includes(attribute));
      const values = linked.map(({ attribute, value }) => ({
        ...linksFeature,
        attribute,
        value: (value as { boundNode: string }[]).filter(isAlive),
      }));
      graph.report(id, values);
    }
  });
