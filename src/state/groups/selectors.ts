import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import * as members from "@/nodes/lights/group-members";
import { productGroup } from "@/nodes/lights/groups";
import { typeNames } from "@/nodes/profile";
import { isPresent, onOffReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { createItemsSelector } from "@/state/items-selector";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";

interface ById {
  id: string;
}

// Groups of lights or radiator valves as products.

export const getGroupItems = createItemsSelector([getProductItems], (items) =>
  items
    .filter(({ isGroup }) => isGroup)
    .toSorted((a, b) => compareNames(a.state.name ?? "", b.state.name ?? "")),
);
export const getTRVGroupItems = createSelector([getGroupItems], (groups) =>
  groups.filter(({ type }) => type === typeNames.TRV_CONTROL),
);
export function getGroupById(state: RootState, props: ById) {
  const product = getProductItemById(state, props);
  return product?.isGroup ? product : undefined;
}
export const getGroupName = (state: RootState, props: ById) => getGroupById(state, props)?.state.name ?? "";

const NO_IDS: string[] = [];
export const getGroupConsumers = (state: RootState, props: ById) =>
  getGroupById(state, props)?.props.consumers ?? NO_IDS;

/** Whether the home has lost a group, as when another phone has removed it. */
export const getIsGroupGone = (state: RootState, id?: string) =>
  id !== undefined && selectAllNodes(state).length > 0 && !getGroupById(state, { id });

export const getIsSaving = (state: RootState) => state.groups.saving;

/** A group can be reached through any of its members. Nothing for what the home doesn't have. */
export function getGroupOrProductIsOnline(state: RootState, props: ById): boolean | undefined {
  const online = getProductItemById(state, props)?.props.online;
  const consumers = getGroupConsumers(state, props);
  if (online || consumers.length === 0) return online;
  return consumers.some((id) => getProductItemById(state, { id })?.props.online === true);
}

// Groups of lights as nodes, which follow each change at once.

const ofGroup = <T>(read: (group: Node, nodes: readonly Node[]) => T, fallback: T) =>
  createSelector(
    [selectNodeById, selectAllNodes],
    (group, nodes) => (group ? read(group, nodes) : fallback),
    // Members that are still the same must not draw anything anew.
    { memoizeOptions: { resultEqualityCheck: isEqual } },
  );

const idsOfMembers = (test: (member: Node) => boolean) =>
  ofGroup<string[]>(
    (group, nodes) =>
      members
        .consumers(group, nodes)
        .filter(test)
        .map(({ id }) => id),
    NO_IDS,
  );

const isOnline = ({ featureAttributes }: Node) => isPresent(featureAttributes);
const isOn = (member: Node) => isOnline(member) && onOffReaders.mode(member.featureAttributes) === "ON";

export const getConsumers = ofGroup<Node[]>(members.consumers, []);
export const getConsumerIds = idsOfMembers(() => true);
export const getOfflineConsumers = idsOfMembers((member) => !isOnline(member));
export const getOnConsumers = idsOfMembers(isOn);
export const getOnline = ofGroup<boolean | undefined>(members.online, undefined);
export const getGroupContent = ofGroup<members.GroupMember[]>(members.groupContent, []);
export const getGroups = createSelector([selectAllNodes], (nodes) => nodes.filter(productGroup.isProfile));
