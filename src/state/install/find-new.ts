import { select } from "typed-redux-saga";
import { getProducts } from "@/api/device-service";
import { dataOf } from "@/api/held";
import { steadyNow } from "@/phone/clock";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getProductItems } from "@/state/products/selectors";

/** A home shows a device some seconds after its service has taken it. */
const PATIENCE = 6000;
const PAUSE = 1500;

/**
 * Answers what looks for the product that a set-up is about to bring into the home. It tells where an answer gets lost, and
 * after a refusal, too: a request that came twice is refused as a wrong one is.
 */
export function* createFindNew(type: string) {
  const homeId = yield* select(getCurrentHomeId);
  const known = (yield* select(getProductItems)).map(({ id }) => id);
  let end: number | undefined;
  return async (): Promise<{ id: string } | undefined> => {
    end ??= steadyNow() + PATIENCE;
    while (true) {
      const products = await dataOf(getProducts(undefined, homeId));
      const product = products.find((one) => one.type === type && !known.includes(one.id));
      if (product || steadyNow() >= end) return product;
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  };
}
