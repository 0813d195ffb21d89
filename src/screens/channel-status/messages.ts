/*
 * Declares the texts for reading the nodes and for the state of the channel, with English
 * defaults.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The ids are the keys of it-it.ts, so the two must change together.
 */
export const channelMessages = defineMessages({
  loading: { id: "lqc.lqc-loading", defaultMessage: "Loading..." },
  loadingError: { id: "lqc.lqc-loading-error", defaultMessage: "Failed to load!" },
  nodesError: { id: "lqc.lqc-nodes-error", defaultMessage: "Couldn't load your nodes!" },
  connecting: { id: "lqc.lqc-connecting", defaultMessage: "Connecting to hub" },
  connected: { id: "lqc.lqc-connected", defaultMessage: "All connected and ready to go!" },
  loadingNodes: { id: "lqc.lqc-loading-nodes", defaultMessage: "Nodes Loading" },
});
