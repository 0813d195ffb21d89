import { homePart } from "@/app/home-part";
import { createStore } from "@/app/store";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported, testHome } from "@/nodes/test-home";
import { loadHomePart } from "@/state/home-part-loader";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes, nodesApi } from "@/state/nodes/nodes-api";
import { watchNodes } from "@/state/nodes/workflows";
import { PersistenceManager } from "@/storage/persistence-manager";

const HOME = "home";
const DEVICES = 200;
const NODES_A_ZONE = 4;
const LARGE_HOME = 2000;
const ROUNDS = 5;
/** With the half second before it, longer than the app waits before it writes. */
const PAUSE_MS = 1000;

await PersistenceManager.open();
const store = createStore(watchNodes);
await loadHomePart();
store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: HOME, name: HOME }] } }));
const nodes = testHome(DEVICES / NODES_A_ZONE);

/** The longest time for which the event thread was busy. */
async function longestTask(change: () => void): Promise<number> {
  change();
  await new Promise((resolve) => setTimeout(resolve, 500));
  let longest = 0;
  let last = performance.now();
  const end = last + PAUSE_MS;
  while (last < end) {
    await new Promise((resolve) => setTimeout(resolve));
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}

/** The longest work after one device of a large home has reported a value. */
async function measureReport(round: number): Promise<number> {
  const change = reported({ "heating_thermostat_v1.targetHeatTemperature": 10 + round }, 2000 + round);
  return longestTask(() => {
    store.dispatch(changeNodes(HOME, ["zone1-heating"], (node) => withAttributes(node, change)));
    store.dispatch(nodesChanged());
  });
}

const writing: number[] = [];
const idle: number[] = [];
for (let round = 0; round < ROUNDS; round += 1) {
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", HOME, [...nodes]));
  writing.push(await longestTask(() => store.dispatch(nodesChanged())));
  idle.push(await longestTask(() => undefined));
}
const reporting: number[] = [];
const largeHome = testHome(LARGE_HOME / NODES_A_ZONE);
await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", HOME, largeHome));
// The first write makes the text of every node.
await measureReport(0);
for (let round = 1; round <= ROUNDS; round += 1) reporting.push(await measureReport(round));
if (!homePart.restore().slices.homes) throw new Error("Nothing was written");
Object.assign(window, { result: { writing, idle, reporting } });
