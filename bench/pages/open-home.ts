import { createStore } from "@/app/store";
import type { Node } from "@/nodes/types";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { loadHomePart } from "@/state/home-part-loader";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesChanged } from "@/state/nodes/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { watchNodes } from "@/state/nodes/workflows";
import { getProductItems } from "@/state/products/selectors";

export const HOME = "home";
/** A heating zone that every home has. */
export const ZONE = "downstairs-heating";

export const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** As many as a measured movement takes. */
export const FRAMES = 120;

/** The longest time between two frames while something happens in each. */
export async function longestFrame(act: (frame: number) => void): Promise<number> {
  let longest = 0;
  let last = await nextFrame();
  for (let frame = 0; frame < FRAMES; frame += 1) {
    act(frame);
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}

/** The app's store as it is once the home has been read. */
export async function openHome(nodes: Node[]) {
  const store = createStore(watchNodes);
  await loadHomePart();
  store.dispatch(
    receiveNodesSuccess({ homes: { homes: [{ id: HOME, name: HOME }] }, homeId: HOME, actions: [] }),
  );
  await store.dispatch(nodesApi.util.upsertQueryData("getNodes66ForHome", HOME, nodes));
  store.dispatch(nodesChanged());
  const products = getProductItems(store.getState());
  store.dispatch(receiveDashboardCustomisation({ homeId: HOME, products, actions: [], customisation: {} }));
  return store;
}
