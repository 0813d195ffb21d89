import { call, put, race, type SagaGenerator, select } from "typed-redux-saga";
import { steadyNow } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { getDevices } from "@/state/nodes/device-requests";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitAtMost, waitUntil } from "@/state/waiting";
import { dashboardAddProduct, dashboardRemoveProducts, saveDashboardEdit } from "./actions";

// A home shows the products of a new device some seconds after it, and a dashboard that is saved before that loses them.

export const MINUTE = 60_000;
const PAUSE = 5000;

/** The ids of what is wanted. None until it is there. */
type Find = (state: RootState) => readonly string[];

interface Waiting {
  /** The home that the products belong to: the current one, unless the user may have left it since. */
  homeId?: string;
  /** How long the home may take, in milliseconds. With 0 it is read once. */
  patience?: number;
}

/** What devices bring: their own products, those of what hangs on them, and the controls of valves. */
export const productsOf =
  (...deviceIds: readonly string[]): Find =>
  (state) =>
    getProductItems(state).flatMap(({ id, parent = "", props }) => {
      const parts = [id, parent, ...(props.trvs ?? [])];
      return parts.some((part) => deviceIds.includes(part)) ? [id] : [];
    });

function* readUntilThere(find: Find, patience: number): SagaGenerator<readonly string[]> {
  const start = steadyNow();
  while (true) {
    // Without a network, each read would tell the user so.
    if (yield* select(getIsOnline)) yield* getDevices();
    const ids = yield* select(find);
    const waited = steadyNow() - start;
    if (ids.length > 0 || waited >= patience) return ids;
    // Less often the longer it takes, unless the hub tells of it meanwhile.
    const pause = Math.min(Math.max(PAUSE, waited / 10), patience - waited);
    yield* waitAtMost(pause, (state) => find(state).length > 0);
  }
}

/** Reads the home until products are there. Answers none if they don't come in time, or the user goes to another home. */
export function* waitForProducts(find: Find, { homeId, patience = MINUTE }: Waiting = {}) {
  const home = homeId ?? (yield* select(getCurrentHomeId));
  const { ids = [] } = yield* race({
    isLeft: waitUntil(getCurrentHomeId, (current) => current !== home),
    ids: call(readUntilThere, find, patience),
  });
  return ids;
}

/** Puts products on the dashboard. Those that have their place already stay there. */
export function* placeProducts(ids: readonly string[]) {
  for (const id of ids) yield* put(dashboardAddProduct(id));
  yield* put(saveDashboardEdit());
}

/** Waits until the home has new products, and puts them on the dashboard. Answers whether they have come. */
export function* placeNewProducts(
  find: Find,
  /** The others leave the dashboard for them. */
  { getReplacedIds, ...waiting }: Waiting & { getReplacedIds?: Find } = {},
) {
  const ids = yield* waitForProducts(find, waiting);
  if (ids.length === 0) return false;
  if (getReplacedIds) yield* put(dashboardRemoveProducts({ ids: [...(yield* select(getReplacedIds))] }));
  yield* placeProducts(ids);
  return true;
}
