/*
 * Checks that nodes are found through bindings, radio addresses and links, from either end. Each
 * test takes the test home, mostly with a few attributes replaced, and compares the ids of the
 * nodes found.
 */
import { expect, it } from "vitest";
import { findHub } from "./lookups";
import { withAttributes } from "./nodes-adapter";
import {
  findNeighbours,
  getRelationshipNodesFromEUI64,
  getRelationshipNodesFromSourceIDs,
  relationships,
} from "./relationships";
import { reported, testHome } from "./test-home";
import type { Node } from "./types";

/** The test home, in which some nodes hold other values. */
const homeWith = (values: Record<string, Record<string, unknown>>) =>
  testHome().map((node) => withAttributes(node, reported(values[node.id] ?? {})));
/**
 * The cast hides a miss: an id that the home lacks gives undefined here and fails only where the
 * node is used.
 */
const find = (id: string, nodes: Node[]) => nodes.find((node) => node.id === id) as Node;
const ids = (nodes: Node[] | undefined) => nodes?.map(({ id }) => id);

const BOUND = [{ type: "binding", id: "zone1-heating" }];

// Vitest spreads a case that is an array into arguments, so the first run gets the bare object
// inside BOUND and the second the object that holds the list under a name.
it.each([BOUND, { name: BOUND }])("finds what a relationship names, in either form", (boundNodes) => {
  const home = homeWith({ "zone1-thermostat": { "relationship_v1.relationships": { boundNodes } } });
  const thermostat = find("zone1-thermostat", home);
  expect(ids(getRelationshipNodesFromSourceIDs(thermostat, home))).toEqual(["zone1-heating"]);
  expect(getRelationshipNodesFromSourceIDs(find("zone1", home), home)).toBeUndefined();
  // Only the thermostat holds the relationship, so this needs the search in the other direction.
  expect(ids(findNeighbours(find("zone1-heating", home), home))).toContain("zone1-thermostat");
});

it("knows radios by their addresses, however these are written", () => {
  // Without separators and in capitals these become 000B and 000A, and the second equals the
  // address of the heating node.
  const table = [{ sourceAddress: "00:0b", destinationAddress: "00-0a" }];
  const home = homeWith({
    "zone1-thermostat": { "zigbee_device_v1.zigBeeBindingTable": table },
    "zone1-heating": { "zigbee_device_v1.eui64": "000A" },
  });
  const thermostat = find("zone1-thermostat", home);
  expect(ids(getRelationshipNodesFromEUI64(thermostat, home))).toEqual(["zone1-heating"]);
  expect(ids(relationships(thermostat, home))).toEqual(["zone1-heating"]);
  expect(ids(findNeighbours(find("zone1-heating", home), home))).toContain("zone1-thermostat");
});

it("finds nodes in each home that it is asked for, as they are now", () => {
  const home = testHome();
  expect(findHub(home)?.id).toBe("hub");
  expect(findHub(home.slice(1))).toBeUndefined();
  const link = [{ bindingGroupId: "group", boundNode: "zone1-hot-water" }];
  const linked = homeWith({ hub: { "links_v1.links": link } });
  const neighbours = (nodes: Node[]) => ids(findNeighbours(find("zone1-hot-water", nodes), nodes));
  // The first home is asked for again after the linked one, so an answer kept from one array must
  // not turn up for another.
  expect([home, linked, home].map(neighbours)).toEqual([["zone1"], ["zone1", "hub"], ["zone1"]]);
});
