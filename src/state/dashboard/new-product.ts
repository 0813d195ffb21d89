import { call, delay, put, race, select } from "typed-redux-saga";
import type { ProductItem } from "@/nodes/types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { dashboardAddProduct, dashboardRemoveProducts, saveDashboardEdit } from "./actions";

const PAUSE = 5000;
const LONGEST_WAIT = 60_000;

/** Often at first, and then as often as it may take long. */
function* readAgainAndAgain() {
  for (let waited = 0; ; waited += PAUSE) {
    // Without a network, each read would tell the user so.
    if (yield* select(getIsOnline)) yield* put(refreshNodes66());
    yield* delay(waited < LONGEST_WAIT ? PAUSE : LONGEST_WAIT);
  }
}

interface NewProduct {
  /** Without it, any product of the type counts. */
  id?: string;
  type?: string;
  /** The home that it was registered for. */
  homeId: string;
  /** The products that leave the dashboard for it. */
  getReplacedIds?: (state: RootState) => string[];
  /** In milliseconds. */
  longestWait?: number;
}

/**
 * Puts a product on the dashboard that was registered just now. The platform shows it some seconds later, and a dashboard
 * that is saved before that loses it. Answers whether it has come.
 */
export function* placeNewProduct(wanted: NewProduct) {
  const { homeId, getReplacedIds, longestWait = LONGEST_WAIT } = wanted;
  const isWanted = ({ id, type }: ProductItem) => (wanted.id ? id === wanted.id : type === wanted.type);
  const { id } = yield* race({
    id: waitUntil((state) =>
      getCurrentHomeId(state) === homeId ? getProductItems(state).find(isWanted)?.id : undefined,
    ),
    isLeft: waitUntil(getCurrentHomeId, (current) => current !== homeId),
    isOver: delay(longestWait),
    reads: call(readAgainAndAgain),
  });
  if (!id) return false;
  if (getReplacedIds) yield* put(dashboardRemoveProducts({ ids: yield* select(getReplacedIds) }));
  yield* put(dashboardAddProduct(id));
  yield* put(saveDashboardEdit());
  return true;
}
