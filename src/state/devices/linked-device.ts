import { typeNames } from "@/nodes/profile";
import { getThermostatId } from "@/state/heating-control/zone-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getDeviceType } from "./field-selectors";

const { HEATING, HOT_WATER, QUENTA, SIREN, TRV_CONTROL } = typeNames;

/** The device behind a product, whose settings are those of the product. Most products are devices themselves. */
export function getLinkedDeviceId(state: RootState, { id }: { id: string }): string {
  const product = getProductItemById(state, { id });
  if (!product) return id;
  const { type, parent = "", props, isGroup } = product;
  if (type === HEATING || type === HOT_WATER) return getThermostatId(state, String(props.zone ?? "")) ?? id;
  if (type === TRV_CONTROL && !isGroup) return props.trvs?.[0] ?? id;
  const isPartOfDevice = type === QUENTA || getDeviceType(state, { id: parent }) === SIREN;
  return isPartOfDevice ? parent || id : id;
}
