import type { Node } from "../types";

/** The home's nodes with what the camera service tells of each camera. As long as nobody asks it, they stay as read. */
export const decorateCameraNodes = async (nodes: Node[]): Promise<Node[]> => nodes;
