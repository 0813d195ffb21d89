import { call, delay, put, race, select } from "typed-redux-saga";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { dashboardAddProduct, dashboardRemoveProducts, saveDashboardEdit } from "./actions";

const PAUSE = 5000;
const LONGEST_WAIT = 60_000;

function* readAgainAndAgain() {
  while (true) {
    // Without a network, each read would tell the user so.
    if (yield* select(getIsOnline)) yield* put(refreshNodes66());
    yield* delay(PAUSE);
  }
}

interface NewProduct {
  id: string;
  /** The home that it was registered for. */
  homeId: string;
  /** The products that leave the dashboard for it. */
  getReplacedIds?: (state: RootState) => string[];
}

/**
 * Puts a product on the dashboard that was registered just now. The platform shows it some seconds later, and a dashboard
 * that is saved before that loses it. Answers whether it has come.
 */
export function* placeNewProduct({ id, homeId, getReplacedIds }: NewProduct) {
  const { isThere = false } = yield* race({
    isThere: waitUntil(
      (state) => getCurrentHomeId(state) === homeId && getProductItems(state).some((item) => item.id === id),
    ),
    isLeft: waitUntil(getCurrentHomeId, (current) => current !== homeId),
    isOver: delay(LONGEST_WAIT),
    reads: call(readAgainAndAgain),
  });
  if (!isThere) return false;
  if (getReplacedIds) yield* put(dashboardRemoveProducts({ ids: yield* select(getReplacedIds) }));
  yield* put(dashboardAddProduct(id));
  yield* put(saveDashboardEdit());
  return true;
}
