/*
 * Measures the dashboard in two ways and puts both into window.result. First it times the drawing
 * of homes with 20 and with 200 products, each as the median of seven rounds on a single store.
 * Then it opens the other dashboard, changes the temperature of one zone and counts the cards
 * whose elements were touched. Both parts draw into the same root element, and the count comes
 * last because it leaves its page mounted.
 */
import { createRoot } from "react-dom/client";
import type { Screen } from "@/navigation/screen-table";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { withAttributes } from "@/nodes/nodes-adapter";
import { productRegistry } from "@/nodes/registries";
import { reported } from "@/nodes/test-home";
import type { Node } from "@/nodes/types";
import { Dashboard } from "@/screens/dashboard/dashboard";
import { DashboardEvolution } from "@/screens/dashboard-evolution/dashboard-evolution";
import { withProvider } from "@/screens/shell/with-provider";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { HOME, nextFrame, openHome, ZONE } from "./open-home";

const ROUNDS = 7;

const allNodes = largeHome(1000);

/** So many of the nodes that they make the wanted number of products. */
function nodesFor(products: number): Node[] {
  // Adds one node at a time and decodes the slice with a new decoder until there are enough
  // products. The large home must hold that many, since a slice past its end no longer grows and
  // the loop would go on.
  let count = products;
  while (createHomeDecoder(productRegistry)(allNodes.slice(0, count)).length < products) count += 1;
  return allNodes.slice(0, count);
}

type Store = Awaited<ReturnType<typeof openHome>>;

const page = document.getElementById("root") as HTMLElement;

async function draw(Page: Screen, store: Store) {
  const root = createRoot(page);
  const Wrapped = withProvider(Page, store, "bench");
  const start = performance.now();
  root.render(<Wrapped />);
  // The page counts as drawn once this text is in it, which is looked up once a frame, so the time
  // includes the wait for a frame.
  while (!page.textContent.includes("Annexe")) await nextFrame();
  return { root, time: performance.now() - start };
}

async function measureDashboard(products: number): Promise<number> {
  const store = await openHome(nodesFor(products));
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const { root, time } = await draw(Dashboard, store);
    times.push(time);
    // The text of a page left standing would end the wait of the next round at once.
    root.unmount();
  }
  // Of seven sorted times the one at index 3 is the median.
  return times.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)] ?? 0;
}

/** How many cards change on the page when a zone gets warmer. */
async function countDrawnCards() {
  const store = await openHome(nodesFor(200));
  await draw(DashboardEvolution, store);
  // Lets late drawing settle first, so that it isn't taken for an effect of the change.
  for (let frame = 0; frame < 20; frame += 1) await nextFrame();
  const cards = [...page.querySelectorAll("[role=group]")];
  const drawn = new Set<Element>();
  const observer = new MutationObserver((changes) => {
    for (const { target } of changes) {
      // A change may hit a text or an element deep inside a card, so the card around it is looked
      // up. What lies outside the cards is left out.
      const card = cards.find((other) => other.contains(target));
      if (card) drawn.add(card);
    }
  });
  observer.observe(page, { subtree: true, childList: true, characterData: true, attributes: true });
  const isAt = (value: number) => reported({ "temperature_sensor_v1.temperature": value }, Date.now());
  // Whatever the zone showed before, at least one of the two values differs from it. A card
  // touched by both still counts once, as the set holds it once.
  for (const temperature of [12, 13]) {
    store.dispatch(changeNodes(HOME, [ZONE], (node) => withAttributes(node, isAt(temperature))));
    store.dispatch(nodesChanged());
    for (let frame = 0; frame < 5; frame += 1) await nextFrame();
  }
  observer.disconnect();
  if (drawn.size === 0) throw new Error("The change doesn't show");
  return { cards: cards.length, drawnCards: drawn.size };
}

await PersistenceManager.open();
// The first run only warms the engine up.
await measureDashboard(20);
const small = await measureDashboard(20);
const large = await measureDashboard(200);
Object.assign(window, { result: { small, large, ...(await countDrawnCards()) } });
