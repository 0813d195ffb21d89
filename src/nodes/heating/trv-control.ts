import { idsOf } from "../lookups";
import { type Profile, sortOrders } from "../profile";
import type { Node } from "../types";
import { getAutoBoost } from "./auto-boost";
import { trvControl } from "./classes";
import { describeHeating, heatingCapabilities } from "./heating";
import {
  findHeatingNodeByBoilerModuleId,
  findTRVNodes,
  findZoneOfControl,
  firstName,
  isAChildOnline,
} from "./heating-zones";
import { childLockReaders } from "./trv-attributes";

/** The valves of a control, and the zone that they call for heat. */
function findRelated(control: Node, nodes: readonly Node[]) {
  const { linked, zone } = findZoneOfControl(control, nodes);
  const heatingNode = linked && findHeatingNodeByBoilerModuleId(linked.id, nodes);
  return { valves: findTRVNodes(control.id, nodes), linked, zone, heatingNode };
}

/** Radiator valves that are controlled as one. */
export const trvControlProfile: Profile = {
  typeName: () => trvControl.TYPE_NAME,
  sortOrder: () => sortOrders.HEATING,
  capabilities: (node, nodes) =>
    heatingCapabilities(node, findZoneOfControl(node, nodes).zone ?? node, nodes),
  decode(node, nodes) {
    const { valves, linked, zone, heatingNode } = findRelated(node, nodes);
    const { error, props, state } = describeHeating(node, zone, valves);
    const { status: _, ...autoBoost } = getAutoBoost(heatingNode);
    const trvs = valves.map(({ id }) => id);
    const isGroup = trvs.length > 1;
    return {
      isGroup,
      error,
      props: {
        ...props,
        online: isAChildOnline(valves),
        autoBoost,
        trvs,
        consumers: isGroup ? trvs : undefined,
      },
      state: {
        ...state,
        zoneName: firstName(heatingNode, linked, node),
        childLock: childLockReaders.childLockActive(node.featureAttributes),
      },
    };
  },
  relevantNodes(node, nodes) {
    const { valves, linked, zone, heatingNode } = findRelated(node, nodes);
    return idsOf(node, ...valves, linked, zone, heatingNode);
  },
};
