/*
 * Groups the nodes by product type and lets the reader open one type, then one node in it, then
 * that node's features. The choice of a type lives in the outer list and the choice of a node in
 * the inner one. The inner list is mounted only below the open type, so its choices start afresh
 * whenever another type opens.
 */
import groupBy from "lodash/groupBy";
import { Fragment, useState } from "react";
import { useSelector } from "react-redux";
import { Icon } from "@/icons/icon";
import { deviceManagementReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { selectAllNodes } from "@/state/nodes/selectors";
import { Features } from "./features";
import { productIcon, shortNodeType } from "./node-labels";
import { DetailRow, TitleRowExpander } from "./rows";

const { productType, deviceName } = deviceManagementReaders;
/**
 * Nodes that report no product type share the group "-".
 */
const typeOf = ({ featureAttributes }: Node) => productType(featureAttributes) ?? "-";

/** The choice of one among several, which a second press takes back. */
function useChoice(): [string | undefined, (id: string) => void] {
  const [chosen, setChosen] = useState<string>();
  // Setting a new id replaces the old one, so at most one is open: with "a" chosen, "b" moves the
  // choice to "b", and another "b" clears it.
  return [chosen, (id) => setChosen(id === chosen ? undefined : id)];
}

/** The nodes by the kind of product that they belong to. */
export function WebsocketProducts() {
  const nodes = useSelector(selectAllNodes);
  const [openType, choose] = useChoice();
  // The types are keys of one object and so never equal, which is why the comparison needs no case
  // for 0. Sorting keeps the order steady however the nodes arrive.
  const groups = Object.entries(groupBy(nodes, typeOf)).sort(([a], [b]) => (a < b ? -1 : 1));
  return groups.map(([type, members]) => (
    <Fragment key={type}>
      <TitleRowExpander
        label={`${type} (${members.length})`}
        active={type === openType}
        icon={<Icon type={productIcon(type)} />}
        onPress={() => choose(type)}
      />
      {type === openType && <NodeConnectionsView nodes={members} />}
    </Fragment>
  ));
}

function NodeConnectionsView({ nodes }: { nodes: Node[] }) {
  const [openId, choose] = useChoice();
  // One flag serves the whole group. It is enough because one node is open at a time, and it means
  // that the features stay shown when another node of the group is chosen.
  const [areFeaturesShown, setFeaturesShown] = useState(false);
  // A node alone in its group opens at once and gets no header, as there is nothing to choose
  // from.
  const isAlone = nodes.length === 1;
  return nodes.map((node) => {
    const isOpen = isAlone || node.id === openId;
    // May be missing or empty; the || below covers both, with "(--)" in the header and "-" in the
    // details.
    const name = deviceName(node.featureAttributes);
    return (
      <Fragment key={node.id}>
        {!isAlone && (
          <TitleRowExpander
            label={name || "(--)"}
            isPrimary={false}
            active={isOpen}
            iconType={isOpen ? "ARROW_UP" : undefined}
            onPress={() => choose(node.id)}
          />
        )}
        {isOpen && (
          <>
            <DetailRow label="ID">{node.id}</DetailRow>
            <DetailRow label="Name">{name || "-"}</DetailRow>
            <DetailRow label="Node Type">{shortNodeType(node.nodeType)}</DetailRow>
            <DetailRow label="Product Type">{typeOf(node)}</DetailRow>
            <TitleRowExpander
              label={`${areFeaturesShown ? "Hide" : "View"} Features (${node.featureAttributes.length})`}
              active={areFeaturesShown}
              iconType={areFeaturesShown ? "ARROW_UP" : "ARROW_DOWN"}
              onPress={() => setFeaturesShown(!areFeaturesShown)}
            />
            {areFeaturesShown && <Features attributes={node.featureAttributes} />}
          </>
        )}
      </Fragment>
    );
  });
}
