import isEqual from "lodash/isEqual";
import { call, put, select } from "typed-redux-saga";
import * as deviceService from "@/api/device-service";
import { devConsole, TAGS } from "@/log/dev-console";
import { findById } from "@/nodes/lookups";
import { isAtRest } from "@/nodes/nodes-adapter";
import { typeNames } from "@/nodes/profile";
import type { Node, ProductItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import { getHubHasCapability } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { type ProductRead, receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import { getProductsOfNodes } from "@/state/nodes/items";
import { selectAllNodes } from "@/state/nodes/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { getProduct, getProductFail, getProductSuccess, getProducts, getProductsSuccess } from "./actions";
import { getToldBefore } from "./selectors";

// Reads the products as the platform tells them by itself.

/** What the list tells beyond the nodes, which were like this and told this when it was asked for. */
function findNews(
  listed: readonly ProductItem[],
  ofNodes: readonly ProductItem[],
  nodes: readonly Node[],
  readAt: number,
) {
  const known = new Map(ofNodes.map((product) => [product.id, product]));
  return listed.flatMap((product): ProductRead | [] => {
    // What a camera does is known to the service of the cameras, which the platform doesn't ask.
    if (product.type === typeNames.CORVEL_CAMERA) return [];
    const node = findById(product.id, nodes);
    const isOld = node && !isAtRest(node, readAt);
    const told = known.get(product.id);
    return isOld || isEqual(product, told) ? [] : { product, node, told };
  });
}

export function* getProductsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const nodes = yield* select(selectAllNodes);
  const ofNodes = yield* select(getProductsOfNodes);
  const readAt = now();
  const [data, error] = yield* call(deviceService.getProducts);
  const hasGroups = yield* select(getHubHasCapability, "PRODUCT_GROUP");
  if (error) {
    yield* put(receiveNodesFailure(error));
    return;
  }
  const items = data as unknown as ProductItem[];
  const products = hasGroups ? items : items.filter(({ isGroup }) => !isGroup);
  const news = findNews(products, ofNodes, nodes, readAt);
  yield* put(receiveNodesSuccess({ products, news, loadedAt: now(), homeId }));
  yield* put(getProductsSuccess());
}

export function* getProductSaga({ payload: { id } }: ReturnType<typeof getProduct>) {
  const before = yield* select(getToldBefore, id);
  const [data, error] = yield* call(deviceService.getProduct, id);
  if (data?.id === id) {
    yield* put(getProductSuccess(data as unknown as ProductItem, before));
    return;
  }
  devConsole.error(TAGS.HUB, error ?? `Error on getProduct for id ${id}`);
  yield* put(getProductFail(id));
}

export const productReadSagas = [
  watchLatest(getProducts, getProductsSaga),
  watchEvery(getProduct, getProductSaga),
];
