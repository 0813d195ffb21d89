/*
 * Measures the way of one attribute change from the cached nodes to the product that a selector
 * gives, in a home of 100 nodes and in one of 2,000. Every run has its own store, filled before
 * the clock starts. The changes then run one by one, and their mean is what counts.
 */
import { createStore } from "@/app/store";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { loadHomePart } from "@/state/home-part-loader";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes, nodesApi } from "@/state/nodes/nodes-api";
import { watchNodes } from "@/state/nodes/workflows";
import { getProductItemById } from "@/state/products/selectors";
import { PersistenceManager } from "@/storage/persistence-manager";

const HOME = "home";
const ZONE = "zone1-heating";
const NODES_A_ZONE = 4;
const CHANGES = 1000;

/** The mean time from a reported value to the product that a screen reads. */
async function measure(nodeCount: number): Promise<number> {
  const store = createStore(watchNodes);
  await loadHomePart();
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: HOME, name: HOME }] } }));
  // 100 nodes make 25 zones, and 2,000 make 500. Only one of them changes below.
  const nodes = testHome(Math.floor(nodeCount / NODES_A_ZONE));
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", HOME, nodes));
  const start = performance.now();
  for (let index = 0; index < CHANGES; index += 1) {
    // Runs through 10 to 29 and starts again, so each target differs from the one before and no
    // change is empty.
    const target = 10 + (index % 20);
    const change = reported({ "heating_thermostat_v1.targetHeatTemperature": target }, 2000 + index);
    store.dispatch(changeNodes(HOME, [ZONE], (node) => withAttributes(node, change)));
    store.dispatch(nodesChanged());
    // Read at once, without waiting, so the product must be up to date as soon as the dispatches
    // return. The check keeps a stale product from counting as a fast one.
    const shown = getProductItemById(store.getState(), { id: ZONE })?.state.target;
    if (shown !== target) throw new Error(`The product shows ${shown} in place of ${target}`);
  }
  return (performance.now() - start) / CHANGES;
}

await PersistenceManager.open();
// The first run only warms the engine up.
await measure(100);
/**
 * Awaited in turn, so that the two sizes don't share the thread while they are timed.
 */
const small = await measure(100);
const large = await measure(2000);
Object.assign(window, { result: { small, large } });
