import { call, put, select } from "typed-redux-saga";
import * as deviceService from "@/api/device-service";
import { devConsole, TAGS } from "@/log/dev-console";
import type { ProductItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import { getHubHasCapability } from "@/state/devices/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesFailure, receiveNodesSuccess } from "@/state/hub/actions";
import { selectNodeById } from "@/state/nodes/selectors";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { getProduct, getProductFail, getProductSuccess, getProducts, getProductsSuccess } from "./actions";

// Reads the products as the platform tells them by itself.

export function* getProductsSaga() {
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(deviceService.getProducts);
  const hasGroups = yield* select(getHubHasCapability, "PRODUCT_GROUP");
  if (error) {
    yield* put(receiveNodesFailure(error));
    return;
  }
  const items = data as unknown as ProductItem[];
  const products = hasGroups ? items : items.filter(({ isGroup }) => !isGroup);
  yield* put(receiveNodesSuccess({ products, loadedAt: now(), homeId }));
  yield* put(getProductsSuccess());
}

export function* getProductSaga({ payload: { id } }: ReturnType<typeof getProduct>) {
  const node = yield* select(selectNodeById, id);
  const [data, error] = yield* call(deviceService.getProduct, id);
  if (data?.id === id) {
    yield* put(getProductSuccess(data as unknown as ProductItem, node));
    return;
  }
  devConsole.error(TAGS.HUB, error ?? `Error on getProduct for id ${id}`);
  yield* put(getProductFail(id));
}

export const productReadSagas = [
  watchLatest(getProducts, getProductsSaga),
  watchEvery(getProduct, getProductSaga),
];
