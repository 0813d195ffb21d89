import { createSelector } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { heatSage } from "@/nodes/boiler-monitor/boiler-monitor";
import { heating, hotWater, thermostatUIModel } from "@/nodes/classes";
import { trvControl } from "@/nodes/heating/classes";
import { getParentNodeId } from "@/nodes/lookups";
import { deviceManagementReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { GROUPS, NODES_SORT_ORDER, nodeTypes, SUPPORTED_DEVICE_TYPES } from "@/state/dashboard/node-filters";
import { getHubNode } from "@/state/hub/node-selectors";
import { selectAllNodesNotInGroups } from "@/state/nodes/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";
import { initialState } from "./reducer";

type Section = (typeof GROUPS)[keyof typeof GROUPS];

/** What the list of cards knows of a card. */
export interface CardItem {
  id: string;
  name: string;
  type: string;
  group: Section;
  order: number;
}

const getSlice = (state: Partial<RootState>) => state.dashboardEvolution ?? initialState;
export const getGroupOrder = (state: Partial<RootState>) => getSlice(state).groupOrder;
export const getItemOrder = (state: Partial<RootState>) => getSlice(state).itemOrder;

/** Right below the hub, a thermostat's node is the receiver of a zone, except for these. */
const isZoneByItself = (node: Node) =>
  trvControl.isProfile(node) || thermostatUIModel(node.featureAttributes) === "QPX5";

/** The nodes that get a card. What is being deleted, or can't be controlled, is no product. */
export const selectDashboardNodes = createSelector(
  [selectAllNodesNotInGroups, getHubNode, getProductItems],
  (nodes, hub, products) => {
    const ids = new Set(products.map(({ id }) => id));
    return nodes.filter(
      (node) =>
        ids.has(node.id) &&
        SUPPORTED_DEVICE_TYPES.includes(node.nodeType) &&
        (node.nodeType !== nodeTypes.HEATING || getParentNodeId(node) !== hub?.id || isZoneByItself(node)),
    );
  },
);

const nameOf = ({ featureAttributes }: Node) => deviceManagementReaders.deviceName(featureAttributes);
/** One edition of the boiler monitor passes for a thermostat. */
const typeOf = (node: Node) => (heatSage.isProfile(node) ? nodeTypes.HEAT_SAGE : node.nodeType);
const rankOf = (node: Node) => NODES_SORT_ORDER[typeOf(node)] ?? 0;

/** Heating stands first among the nodes of a rank, then hot water. */
const firstOfRank = [heating, hotWater];

function compareNodes(a: Node, b: Node): number {
  if (rankOf(a) !== rankOf(b)) return rankOf(a) - rankOf(b);
  const [nameOfA, nameOfB] = [nameOf(a), nameOf(b)];
  if (!nameOfA || !nameOfB) return 0;
  const kind = firstOfRank.find(({ isProfile }) => isProfile(a) !== isProfile(b));
  if (kind) return kind.isProfile(a) ? -1 : 1;
  return compareNames(nameOfA, nameOfB);
}

const toCard = (node: Node): CardItem => ({
  id: node.id,
  name: nameOf(node) || "unknown",
  type: typeOf(node),
  group: GROUPS.PRODUCTS,
  order: 0,
});

/** The cards in the order in which they are shown. Most changes of a home leave the list as it is. */
export const getProductNodeCards = createSelector(
  [selectDashboardNodes],
  (nodes) => [...nodes].sort(compareNodes).map(toCard),
  { memoizeOptions: { resultEqualityCheck: isEqual } },
);

export const getDashboardSections = createSelector([getProductNodeCards], (data) => [
  { group: GROUPS.PRODUCTS, data },
]);
