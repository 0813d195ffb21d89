import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { getProductItemById } from "@/state/products/selectors";
import { getApplicationContext } from "@/state/watch-companion/selectors";
import { updateAppleWatchTask } from "@/state/watch-companion/update-task";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { HOME, openHome, ZONE } from "./open-home";

const DEVICES = 100;
const REPORTS = 50;
const ROUNDS = 400;

await PersistenceManager.open();
const store = await openHome(largeHome(DEVICES));
store.dispatch(rehydrationCompletedWhenLoggedIn());
if (!getApplicationContext(store.getState()).products?.length)
  throw new Error("The watch has nothing to show");
let count = 0;

/** The time that the app takes for many reports in a row, each of which a screen looks at. */
function measureBurst(): number {
  const start = performance.now();
  for (let report = 0; report < REPORTS; report += 1) {
    count += 1;
    const target = 10 + (count % 20);
    const change = reported({ "heating_thermostat_v1.targetHeatTemperature": target }, Date.now() + count);
    store.dispatch(changeNodes(HOME, [ZONE], (node) => withAttributes(node, change)));
    const shown = getProductItemById(store.getState(), { id: ZONE })?.state.target;
    if (shown !== target) throw new Error(`The product shows ${shown} in place of ${target}`);
  }
  store.dispatch(nodesChanged());
  return performance.now() - start;
}

const withWatch: number[] = [];
const without: number[] = [];
// They take turns, so that whatever else the machine does slows both. The first rounds only warm the engine up.
for (let round = -10; round < ROUNDS; round += 1) {
  const end = updateAppleWatchTask(store);
  const time = measureBurst();
  end();
  const plainTime = measureBurst();
  if (round < 0) continue;
  withWatch.push(time);
  without.push(plainTime);
}
Object.assign(window, { result: { withWatch, without } });
