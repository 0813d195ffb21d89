import {
  deviceManagementEncoders,
  encodeNodeFeatures,
  linksEncoders,
  mordellNodeCreate,
  mordellNodeUpdate,
} from "../encoders";
import { trv, trvControl } from "../heating/classes";
import { expectKnown } from "../heating/held-values";
import { encodeTrvMembers } from "../heating/trv-encoders";
import { findById, findHub } from "../lookups";
import { linksReaders } from "../readers";
import { findLinkedTo } from "../relationships";
import type { Node, NodeUpdate } from "../types";
import { MEMBERS, productGroup } from "./groups";
import { hueLight } from "./light-bridge";
import { light } from "./lights";

type Nodes = readonly Node[];

export interface GroupChange {
  /** Empty text keeps the name. */
  name?: string;
  /** The ids of all members, not only of new ones. */
  consumers?: readonly string[];
}

const canBeMember = (node: Node, nodes: Nodes) =>
  light.isProfile(node) || hueLight.isProfile(node, nodes) || trv.isProfile(node, nodes);

const linksOf = ({ featureAttributes }: Node) => linksReaders.links(featureAttributes) ?? [];

/** A light belongs to one group at a time. */
function leaveOtherGroups(members: readonly string[], group: Node | undefined, nodes: Nodes): NodeUpdate[] {
  const left = new Set(members.flatMap((id) => findLinkedTo(id, nodes)));
  return [...left]
    .filter((other) => other.id !== group?.id && productGroup.isProfile(other))
    .map((other) => {
      const staying = linksOf(other).filter(({ boundNode }) => !members.includes(boundNode));
      return mordellNodeUpdate(other.id, [linksEncoders.links(staying)]);
    });
}

/** Gives a group another name or other members. Without one, a new group is made. */
export function encodeGroup(
  { name, consumers = [] }: GroupChange,
  group: Node | undefined,
  nodes: Nodes,
): NodeUpdate[] {
  if (group && trvControl.isProfile(group)) return encodeTrvMembers({ name, consumers }, group, nodes);

  const members = consumers.filter((id) => {
    const node = findById(id, nodes);
    return node && canBeMember(node, nodes);
  });
  if (group && members.length > 0) expectKnown(group);
  const others = group ? linksOf(group).filter(({ bindingGroupId }) => bindingGroupId !== MEMBERS) : [];
  const links = [...others, ...members.map((boundNode) => ({ boundNode, bindingGroupId: MEMBERS }))];
  const hubId = group ? undefined : findHub(nodes)?.id;
  const updates = [
    ...(name ? [deviceManagementEncoders.deviceName(name)] : []),
    ...(hubId ? [deviceManagementEncoders.parentNodeId(hubId)] : []),
    ...(members.length > 0 ? [linksEncoders.links(links)] : []),
  ];
  if (updates.length === 0) return [];
  const change = group
    ? mordellNodeUpdate(group.id, updates, name, { consumers: links.map(({ boundNode }) => boundNode) })
    : mordellNodeCreate({
        nodeType: productGroup.NODE_TYPE,
        name,
        parentNodeId: hubId ?? "",
        features: updates.reduce(encodeNodeFeatures, {}),
        links: { consumers },
      });
  return [...leaveOtherGroups(members, group, nodes), change];
}
