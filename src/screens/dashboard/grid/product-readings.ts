import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { BACKPLATE_REMOVED } from "@/state/heating-control/constants";
import { getIsProductOnline } from "@/state/products/selectors";
import { getParentDevice } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";

// What the cells read of products whose own features are still to come.

export const isBackplateRemoved = ({ error }: ProductItem) => error === BACKPLATE_REMOVED;

/** A group is online as long as one of its members is. */
export function isOnline({ props, isGroup }: ProductItem, state: RootState): boolean {
  const members = props.consumers ?? [];
  if (!isGroup || members.length === 0) return props.online ?? true;
  return Boolean(props.online) || members.some((id) => getIsProductOnline(state, { id }));
}

/** A siren's light shows as the siren. */
export function getSiren(product: ProductItem, state: RootState) {
  const parent = getParentDevice(state, product);
  return parent.type === typeNames.SIREN ? parent : undefined;
}

export const isBoilerFailing = ({ props }: ProductItem) => props.failure?.failureStatus === "FAILURE";
