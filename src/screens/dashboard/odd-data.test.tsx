import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, onTestFinished, vi } from "vitest";
import { findProfile, findSources, type Registry, setFailureLog } from "@/nodes/decoder";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { nodeList } from "@/nodes/node-shapes";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import { findNeighbours } from "@/nodes/relationships";
import type { FeatureAttribute, Node, ProductItem } from "@/nodes/types";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { refreshNodes } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { largeHome } from "../../../simulator/large-home";
import { DashboardListView } from "./list/dashboard-list-view";

const SEED = Number(process.env.SEED) || 20_261_223;
const VARIATIONS = 100;
const SHOWN_VARIATIONS = 12;

/** Numbers from 0 to 1 that are the same for the same seed. */
function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9) | 0;
    return ((state ^ (state >>> 12)) >>> 0) / 2 ** 32;
  };
}

const ODD_VALUES = [null, undefined, {}, [], [null], [{}], 5, -1, true, "odd", { setpoints: null }];

/** The value with another one at a place somewhere in it. */
function changeWithin(value: unknown, odd: unknown, random: () => number): unknown {
  if (typeof value !== "object" || value === null || random() < 0.2) return odd;
  const names = Object.keys(value);
  const name = names[Math.floor(random() * names.length)];
  if (name === undefined) return odd;
  const copy = (Array.isArray(value) ? [...value] : { ...value }) as Record<string, unknown>;
  copy[name] = changeWithin(copy[name], odd, random);
  return copy;
}

/** The home as a faulty platform might answer it: one node is odd. */
function createVariations(home: readonly Node[], seed: number) {
  const random = createRandom(seed);
  const pick = <T,>(list: readonly T[]) => list[Math.floor(random() * list.length)] as T;
  const changeOne = (attributes: FeatureAttribute[], change: (one: FeatureAttribute) => unknown) => {
    const chosen = pick(attributes);
    return attributes.flatMap((one) => (one === chosen ? change(one) : one));
  };
  return () => {
    const node = pick(home);
    const { featureAttributes } = node;
    const value = pick(ODD_VALUES);
    const withOne = (change: (one: FeatureAttribute) => unknown) => [
      { ...node, featureAttributes: changeOne(featureAttributes, change) },
    ];
    const [name, odd] = pick<() => [string, unknown[]]>([
      () => [`an odd value ${JSON.stringify(value)}`, withOne((one) => ({ ...one, value }))],
      () => [`an odd value ${JSON.stringify(value)}`, withOne((one) => ({ ...one, value }))],
      () => [
        `${JSON.stringify(value)} in a value`,
        withOne((one) => ({ ...one, value: changeWithin(one.value, value, random) })),
      ],
      () => ["an attribute less", withOne(() => [])],
      () => ["an attribute that is null", withOne(() => null)],
      () => ["odd attributes", [{ ...node, featureAttributes: value }]],
      () => ["odd topics", [{ ...node, brokers: value }]],
      () => ["an odd parent", [{ ...node, parentNodeId: value }]],
      () => ["an odd class", [{ ...node, nodeType: value }]],
      () => ["nothing", [null]],
      () => ["a double", [node, node]],
    ])();
    return {
      node,
      name: `${node.id} with ${name}`,
      answer: home.flatMap((other) => (other === node ? odd : other)),
    };
  };
}

const home = largeHome(0);

/** Whether the home is ready for several zones depends on all of its devices. */
const withoutPmz = (item?: ProductItem) => item && { ...item, props: { ...item.props, pmz: undefined } };

/** Whether an item tells anything of the node. All of them do of the hub, and the hub of all. */
function isMadeOf(registry: Registry, id: string, node: Node, nodes: readonly Node[]): boolean {
  if (id === node.id || [id, node.id].includes("hub")) return true;
  const own = nodes.find((other) => other.id === id);
  if (own && findNeighbours(node, nodes).includes(own)) return true;
  const profile = own && findProfile(registry, own, nodes);
  return Boolean(profile && own && findSources(profile, own, nodes).includes(node.id));
}

it(`loses no more than the odd node (seed ${SEED})`, () => {
  const failures: unknown[] = [];
  setFailureLog((error) => failures.push(error));
  onTestFinished(() => setFailureLog(() => undefined));
  const next = createVariations(home, SEED);
  for (const registry of [productRegistry, deviceRegistry]) {
    const before = createHomeDecoder(registry)(home);
    for (let count = 0; count < VARIATIONS; count += 1) {
      const { node, name, answer } = next();
      const nodes = nodeList(answer) ?? [];
      const items = new Map(createHomeDecoder(registry)(nodes).map((item) => [item.id, item]));
      expect(failures, name).toEqual([]);
      const others = before.filter(({ id }) => !isMadeOf(registry, id, node, home));
      for (const item of others)
        expect(withoutPmz(items.get(item.id)), `${item.id} beside ${name}`).toEqual(withoutPmz(item));
    }
  }
});

it(`shows all other devices beside an odd one (seed ${SEED})`, async () => {
  const store = await openTestHome(home);
  store.dispatch(
    receiveDashboardCustomisation({ homeId: "home", products: [], actions: [], customisation: {} }),
  );
  render(
    <Provider store={store}>
      <DashboardListView />
    </Provider>,
  );
  onTestFinished(cleanup);
  const products = createHomeDecoder<ProductItem>(productRegistry)(home);
  const rows = () => screen.getAllByRole("button").map((row) => row.textContent);
  const isNamed = (row: string | null) =>
    products.some(({ state }) => state.name && row?.includes(state.name));
  const all = rows().filter(isNamed);
  expect(all.length).toBeGreaterThan(10);
  const next = createVariations(home, SEED);
  for (let count = 0; count < SHOWN_VARIATIONS; count += 1) {
    const { node, name, answer } = next();
    store.platform.readNodes.mockResolvedValueOnce(Response.json({ nodes: answer }));
    const polls = store.getState().hub.pollCount;
    await act(async () => {
      store.dispatch(refreshNodes());
      await vi.waitUntil(() => store.getState().hub.pollCount > polls);
    });
    const shown = rows();
    const concerned = products.filter(({ id }) => isMadeOf(productRegistry, id, node, home));
    const isConcerned = (row: string | null) =>
      concerned.some(({ state }) => state.name && row?.includes(state.name));
    expect(
      all.filter((row) => !shown.includes(row) && !isConcerned(row)),
      name,
    ).toEqual([]);
  }
});
