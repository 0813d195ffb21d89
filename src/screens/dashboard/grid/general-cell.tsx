/*
 * Draws the cell for products without a component of their own, with online state, activity and a
 * siren read from the store through the product. A siren takes over both icon and text, and a
 * pending firmware update adds a circle at the icon's corner. The remaining props go to RoundCell
 * untouched.
 */
import { useSelector } from "react-redux";
import { Decorate } from "@/icons/decorate";
import type { IconType } from "@/icons/glyphs";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { isProductActive } from "@/state/dashboard/product-status";
import { getDeviceModel, getShowDeviceFirmwareUpgradeOption } from "@/state/devices/field-selectors";
import { getNameOverride } from "@/state/heating-control/selectors";
import { useStored } from "@/state/use-stored";
import { gridMessages, typeTexts } from "./messages";
import type { ProductCellProps } from "./product-cell";
import { getSiren, isOnline } from "./product-readings";
import { CircleContainer, ProductIcon } from "./round-cell";
import { RoundCell } from "./round-cell-frame";

const AT_CORNER = { top: 0, left: 0 };
const NO_PADDING = { right: 0 };

/**
 * A group of TRV controls has its own icon, so it is checked before all other groups are reduced
 * to the common group type.
 */
function getIcon({ isGroup, type }: ProductItem, kind: { model?: string; localeSuffix: string }): IconType {
  if (isGroup && type === typeNames.TRV_CONTROL) return "TRV_GROUP";
  return productTypeToIcon({ ...kind, type: isGroup ? typeNames.PRODUCT_GROUP : type });
}

/** The cell of all products that have no face of their own. */
export function ProductCellGeneral({ product, ...place }: ProductCellProps) {
  const online = useStored((state) => isOnline(product, state));
  const active = useStored((state) => isProductActive(product, state));
  const siren = useStored((state) => getSiren(product, state));
  const nameOverride = useStored(getNameOverride, product);
  const deviceModel = useStored(getDeviceModel, product);
  const hasUpdate = useStored(getShowDeviceFirmwareUpgradeOption, product);
  const localeSuffix = useSelector(getIconLocaleSuffix);

  // An empty model counts as none here, so the one from the product's props steps in.
  const model = deviceModel || product.props.model;
  const name = product.state.name ?? "";
  // The text for an override comes first, then the name, the model and at last the text for
  // unnamed products. A product with no override text, an empty name and the model "X1" shows
  // "X1".
  const text = typeTexts[nameOverride] ?? (name || model || gridMessages.unnamed);
  const icon = (
    <ProductIcon online={online} type={siren ? "SIREN" : getIcon(product, { model, localeSuffix })} />
  );
  // The siren replaces only the visible text; the name handed on is still the override or the
  // product's own name.
  return (
    <RoundCell
      {...place}
      online={online}
      active={active}
      name={nameOverride || name}
      text={siren ? (siren.state?.name ?? "") : text}
      icon={
        hasUpdate ? (
          <Decorate
            view={icon}
            withComponent={<CircleContainer />}
            position={AT_CORNER}
            padding={NO_PADDING}
          />
        ) : (
          icon
        )
      }
    />
  );
}
