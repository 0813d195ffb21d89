import { type ComponentType, memo } from "react";
import { typeNames } from "@/nodes/profile";
import { bulbTypes } from "@/nodes/vocabulary";
import { getProductItemById } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import * as devices from "./device-blocks";
import { getListedName } from "./list-order";
import type { BlockProps } from "./product-block-template";
import { ProductBlockHotWater, ProductBlockTemperature, ProductBlockTRV } from "./zone-blocks";

const blocks: Record<string, ComponentType<BlockProps> | undefined> = {
  [typeNames.HEATING]: ProductBlockTemperature,
  [typeNames.TRV_CONTROL]: ProductBlockTRV,
  [typeNames.HOT_WATER]: ProductBlockHotWater,
  [typeNames.CONTACT_SENSOR]: devices.ProductBlockContact,
  [typeNames.MOTION_SENSOR]: devices.ProductBlockMotionSensor,
  [typeNames.LEAK_SENSOR]: devices.ProductBlockLeak,
  [typeNames.HEAT_SAGE]: devices.ProductBlockHeatSage,
  [typeNames.EV_CHARGER]: devices.ProductBlockEVCharger,
  [typeNames.CAD]: devices.ProductBlockCAD,
  [typeNames.MIXERGY]: devices.ProductBlockMixergy,
  [typeNames.QUENTA]: devices.ProductBlockQuenta,
  ...Object.fromEntries(bulbTypes.map((type) => [type, devices.ProductBlockLight])),
};

/** A product of the list. It follows its product by itself, so that the list needn't. */
export const ProductBlock = memo(function ProductBlock({ id }: { id: string }) {
  const product = useStored(getProductItemById, { id });
  const name = useStored(getListedName, { id });
  if (!product) return null;
  if (product.isUnreadable) return <devices.ProductBlockUnreadable product={product} name={name} />;
  const Block =
    product.props.online === false
      ? devices.ProductBlockOffline
      : (blocks[product.type] ?? devices.ProductBlockGeneral);
  return <Block product={product} name={name} />;
});
