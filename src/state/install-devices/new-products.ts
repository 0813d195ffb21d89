import { put, select } from "typed-redux-saga";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { dashboardAddProduct, saveDashboardEdit } from "@/state/dashboard/actions";
import { getProductItems } from "@/state/products/selectors";

/** The products of devices: their own, those of what hangs on them, and those that valves belong to. */
const isProductOf =
  (ids: ReadonlySet<string>) =>
  ({ id, parent = "", props }: ProductItem) =>
    [id, parent, ...((props.trvs as string[] | undefined) ?? [])].some((part) => ids.has(part));

/** Puts what new devices have brought on the dashboard. */
export function* addNewProductsToDashboard(devices: readonly DeviceItem[]) {
  const products = yield* select(getProductItems);
  for (const { id } of products.filter(isProductOf(new Set(devices.map(({ id }) => id))))) {
    yield* put(dashboardAddProduct(id));
  }
  yield* put(saveDashboardEdit());
}
