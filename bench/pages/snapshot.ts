import { homePart } from "@/app/home-part";
import { createStore } from "@/app/store";
import { testHome } from "@/nodes/test-home";
import { loadHomePart } from "@/state/home-part-loader";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { watchNodes } from "@/state/nodes/workflows";
import { PersistenceManager } from "@/storage/persistence-manager";

const HOME = "home";
const DEVICES = 200;
const NODES_A_ZONE = 4;
const ROUNDS = 5;
/** Longer than the app waits before it writes. */
const PAUSE_MS = 2000;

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

const writing: number[] = [];
const idle: number[] = [];
for (let round = 0; round < ROUNDS; round += 1) {
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", HOME, [...nodes]));
  writing.push(await longestTask(() => store.dispatch(nodesChanged())));
  idle.push(await longestTask(() => undefined));
}
if (!homePart.restore().slices.homes) throw new Error("Nothing was written");
Object.assign(window, { result: { writing, idle } });
