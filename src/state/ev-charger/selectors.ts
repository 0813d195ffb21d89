import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { chargerStatuses } from "./statuses";

/** What the charger does now; empty text while nobody knows. */
export function getStatus(state: RootState, props: { id: string }): string {
  const product = getProductItemById(state, props);
  if (product?.props.online === false) return chargerStatuses.OFFLINE;
  return typeof product?.props.status === "string" ? product.props.status : "";
}
