import { call, delay, put, race, select } from "typed-redux-saga";
import { getProducts } from "@/state/products/actions";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { waitForNodes } from "@/state/waiting";

const PAUSE = 5000;
const LONGEST_WAIT = 60_000;

/** The home may have had other products before. */
const getHasProductOf = (state: RootState, deviceId: string) =>
  getProductItems(state).some(({ id, parent }) => id === deviceId || parent === deviceId);

function* readProducts(deviceId: string) {
  while (!(yield* select(getHasProductOf, deviceId))) {
    yield* delay(PAUSE);
    yield* put(getProducts());
    yield* waitForNodes();
  }
}

/** The products of a new device follow some seconds after it. Answers whether one has come. */
export function* waitForProductOf(deviceId: string) {
  const { isOver } = yield* race({
    isThere: call(readProducts, deviceId),
    isOver: delay(LONGEST_WAIT),
  });
  return !isOver;
}
