import { useSelector } from "react-redux";
import { Decorate } from "@/icons/decorate";
import type { IconType } from "@/icons/glyphs";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { CircleContainer, ProductIcon } from "@/parts/product-icon/round-cell";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { isProductActive } from "@/state/dashboard/product-status";
import { getDeviceModel, getShowDeviceFirmwareUpgradeOption } from "@/state/devices/field-selectors";
import { getNameOverride } from "@/state/heating-control/selectors";
import type { RootState } from "@/state/root-reducer";
import { gridMessages, typeTexts } from "./messages";
import type { ProductCellProps } from "./product-cell";
import { getSiren, isOnline } from "./product-readings";
import { RoundCell } from "./round-cell-frame";

const AT_CORNER = { top: 0, left: 0 };
const NO_PADDING = { right: 0 };

function getIcon({ isGroup, type }: ProductItem, kind: { model?: string; localeSuffix: string }): IconType {
  if (isGroup && type === typeNames.TRV_CONTROL) return "TRV_GROUP";
  return productTypeToIcon({ ...kind, type: isGroup ? typeNames.PRODUCT_GROUP : type });
}

/** The cell of all products that have no face of their own. */
export function ProductCellGeneral({ product, ...place }: ProductCellProps) {
  const online = useSelector((state: RootState) => isOnline(product, state));
  const active = useSelector((state: RootState) => isProductActive(product, state));
  const siren = useSelector((state: RootState) => getSiren(product, state));
  const nameOverride = useSelector((state: RootState) => getNameOverride(state, product));
  const deviceModel = useSelector((state: RootState) => getDeviceModel(state, product));
  const hasUpdate = useSelector((state: RootState) => getShowDeviceFirmwareUpgradeOption(state, product));
  const localeSuffix = useSelector(getIconLocaleSuffix);

  const model = deviceModel || product.props.model;
  const name = product.state.name ?? "";
  const text = typeTexts[nameOverride] ?? (name || model || gridMessages.unnamed);
  const icon = (
    <ProductIcon online={online} type={siren ? "SIREN" : getIcon(product, { model, localeSuffix })} />
  );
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
