import * as sirenLight from "../alarm/siren-light";
import * as features from "../features";
import { deviceManagementReaders, isPresent } from "../readers";
import type { FeatureUpdate, Node, NodeChange, ProductItem } from "../types";
import { getConsumers } from "./groups";

type Nodes = readonly Node[];

const nameOf = ({ featureAttributes }: Node) => deviceManagementReaders.deviceName(featureAttributes) ?? "";

/** The members of a group in the order of their names. */
export const consumers = (group: Node, nodes: Nodes): Node[] =>
  getConsumers(group, nodes).sort((a, b) => nameOf(a).localeCompare(nameOf(b), undefined, { numeric: true }));

/** A group can be reached through any of its members. */
export const online = (group: Node, nodes: Nodes): boolean =>
  getConsumers(group, nodes).some(({ featureAttributes }) => isPresent(featureAttributes));

const SHARED = [
  features.onOffDevice,
  features.dimmableLight,
  features.colourLight,
  features.colourTunableLight,
  features.temperatureTunableLight,
].map(({ featureType }) => featureType);

/** What a change of a group does to its lights. Each takes the values that it has. */
export function changesOfMembers(
  group: Node,
  updates: readonly FeatureUpdate[],
  nodes: Nodes,
): Pick<NodeChange, "id" | "updates">[] {
  const shared = updates.filter(({ featureType = "" }) => SHARED.includes(featureType));
  return getConsumers(group, nodes)
    .filter(({ featureAttributes }) => isPresent(featureAttributes))
    .map(({ id, featureAttributes }) => ({
      id,
      updates: shared.filter((update) =>
        featureAttributes.some(
          ({ featureType, attribute }) =>
            featureType === update.featureType && attribute === update.attribute,
        ),
      ),
    }))
    .filter((change) => change.updates.length > 0);
}

/** How a member shows in the list of its group. The light of a siren shows as the siren. */
export interface GroupMember {
  id: string;
  isOnline: boolean;
  name: string;
  icon: "SIREN" | "LIGHT";
}

export const groupContent = (group: Node, nodes: Nodes): GroupMember[] =>
  consumers(group, nodes).map((member) =>
    sirenLight.findSiren(member, nodes)
      ? {
          id: member.id,
          isOnline: sirenLight.online(member, nodes),
          name: sirenLight.name(member, nodes),
          icon: "SIREN",
        }
      : { id: member.id, isOnline: isPresent(member.featureAttributes), name: nameOf(member), icon: "LIGHT" },
  );

/** The members of all groups but the given one. */
export const productAssignedToOtherGroups = (
  groups: readonly ProductItem[],
  group: Pick<ProductItem, "id"> | undefined,
): string[] => groups.filter(({ id }) => id !== group?.id).flatMap(({ props }) => props.consumers ?? []);
