import { lruMemoize } from "reselect";
import { linksReaders, type Reader } from "../readers";
import type { Node } from "../types";

type Nodes = readonly Node[];

/** The nodes that name another one, by its id. One look at a home serves all its devices. */
const indexOf = (read: Reader<{ boundNode: string }[]>) =>
  lruMemoize((nodes: Nodes) => {
    const naming = new Map<string, Node[]>();
    for (const node of nodes) {
      for (const { boundNode } of read(node.featureAttributes) ?? []) {
        naming.set(boundNode, [...(naming.get(boundNode) ?? []), node]);
      }
    }
    return naming;
  });

const links = indexOf(linksReaders.links);
const reverseLinks = indexOf(linksReaders.reverseLinks);

/** The nodes with a link to this one. */
export const findLinkedTo = (id: string, nodes: Nodes) => links(nodes).get(id) ?? [];

/** The nodes that know of a link from this one. */
export const findLinkedFrom = (id: string, nodes: Nodes) => reverseLinks(nodes).get(id) ?? [];
