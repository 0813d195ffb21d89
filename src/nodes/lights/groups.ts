import { nodeClass } from "../classes";
import { findById } from "../lookups";
import { typeNames } from "../profile";
import { linksReaders } from "../readers";
import { findLinkedTo } from "../relationships";
import type { Node } from "../types";
import { getLightConfig } from "./light-types";

type Nodes = readonly Node[];

/** What the links of a group call its members. The consumers of schedulers are something else. */
export const MEMBERS = "consumers";

export const getConsumerIds = ({ featureAttributes }: Node): string[] =>
  (linksReaders.links(featureAttributes) ?? [])
    .filter(({ bindingGroupId }) => bindingGroupId === MEMBERS)
    .map(({ boundNode }) => boundNode);

export const getConsumers = (group: Node, nodes: Nodes): Node[] =>
  getConsumerIds(group).flatMap((id) => findById(id, nodes) ?? []);

export const isConsumer =
  (id: string) =>
  (group: Node): boolean =>
    getConsumerIds(group).includes(id);

const groupClass = nodeClass("synthetic.group", { productType: "GROUP", type: typeNames.PRODUCT_GROUP });

/** Lights that are controlled as one. */
export const productGroup = {
  ...groupClass,
  isProfile: (node: Node) =>
    groupClass.isProfile(node) && getLightConfig(node) !== undefined && getConsumerIds(node).length > 0,
};

/** The groups that a light belongs to. */
export const findGroupIdsByConsumer = (id: string, nodes: Nodes): string[] =>
  findLinkedTo(id, nodes)
    .filter((node) => productGroup.isProfile(node) && isConsumer(id)(node))
    .map((group) => group.id);
