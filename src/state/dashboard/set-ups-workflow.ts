import { buffers, type EventChannel, eventChannel } from "redux-saga";
import { call, delay, put, race, select, take } from "typed-redux-saga";
import { type ScreenEvent, stackHost } from "@/navigation/stack-host";
import { isSetUpOpen } from "@/state/install/with-workflows";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { setUpBegun, setUpSettled } from "./actions";
import { MINUTE, placeNewProducts } from "./new-products";
import { getDashboard, getIsHomeKnown } from "./selectors";

// Each set-up places its products itself when it ends. If the app ends before that, the next run does.

const getProductIds = (state: RootState) => getProductItems(state).map(({ id }) => id);

function findUnsettled(state: RootState) {
  const { settledIds } = getDashboard(state);
  return settledIds ? getProductIds(state).filter((id) => !settledIds.includes(id)) : [];
}

/** Places what the last run has left, and what still comes: a valve is there before its control. */
function* placeLeftProducts() {
  const { homeId, settledIds } = yield* select(getDashboard);
  if (!settledIds) return;
  yield* waitUntil(getIsHomeKnown);
  let isMoreToCome = true;
  while (isMoreToCome) isMoreToCome = yield* placeNewProducts(findUnsettled, { homeId });
  if (!isSetUpOpen()) yield* put(setUpSettled());
}

function* waitForSetUp(moves: EventChannel<ScreenEvent>, isOpen: boolean) {
  while (isSetUpOpen() !== isOpen) yield* take(moves);
}

export function* followSetUps() {
  const moves = yield* call(() => eventChannel<ScreenEvent>(stackHost.onScreenEvent, buffers.sliding(1)));
  try {
    yield* placeLeftProducts();
    while (true) {
      yield* waitForSetUp(moves, true);
      yield* waitUntil(getIsHomeKnown);
      yield* put(setUpBegun(yield* select(getProductIds)));
      yield* waitForSetUp(moves, false);
      // Its workflows may still wait for the products.
      const { isOver } = yield* race({ isOver: delay(MINUTE), next: call(waitForSetUp, moves, true) });
      if (isOver) yield* put(setUpSettled());
    }
  } finally {
    moves.close();
  }
}
