import type { Node, NodeUpdate } from "./types";

/** What an encoder may need to bring a product or device into the wanted state. */
export interface EncoderInputs<State> {
  /** What is left out stays as it is. */
  state: State;
  node: Node;
  parentNode?: Node;
  /** The scheduler that drives the node, if it has one. */
  scheduleNode?: Node;
  hubNode?: Node;
}

/** The changes that bring a kind of product or device into a wanted state. What they write reads back as that state. */
export type TypeEncoder<State> = (inputs: EncoderInputs<State>) => NodeUpdate[];
