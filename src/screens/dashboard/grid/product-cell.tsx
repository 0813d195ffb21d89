import isEqual from "lodash/isEqual";
import { type ComponentType, memo } from "react";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import {
  ProductCellEVCharger,
  ProductCellHeatSage,
  ProductCellLeakSensor,
  ProductCellMixergy,
  ProductCellQuenta,
} from "./device-cells";
import { ProductCellGeneral } from "./general-cell";
import { ProductCellHeating } from "./heating-cell";
import { ProductCellError } from "./product-cell-error";
import type { CellPlace } from "./round-cell-frame";

export interface ProductCellProps extends CellPlace {
  product: ProductItem;
}

const cells: Record<string, ComponentType<ProductCellProps> | undefined> = {
  [typeNames.HEATING]: ProductCellHeating,
  [typeNames.LEAK_SENSOR]: ProductCellLeakSensor,
  [typeNames.HEAT_SAGE]: ProductCellHeatSage,
  [typeNames.QUENTA]: ProductCellQuenta,
  [typeNames.EV_CHARGER]: ProductCellEVCharger,
  [typeNames.MIXERGY]: ProductCellMixergy,
};

/** The round cell of a product. Products are read anew often, and mostly they are as they were. */
export const ProductCell = memo(function ProductCell(props: ProductCellProps) {
  if (props.product.isUnreadable) {
    return <ProductCellError productId={props.product.id} radius={props.radius} />;
  }
  const Cell = cells[props.product.type] ?? ProductCellGeneral;
  return <Cell {...props} />;
}, isEqual);
