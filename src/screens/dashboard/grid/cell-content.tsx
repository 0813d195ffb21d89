/*
 * Finds out from the store what a customisation id stands for and fills the shared frame with the
 * matching content. The same id leads to the product, the quick action flag and the name, and the
 * flag then picks which editing right counts. The frame is in edit mode only if the dashboard is
 * and the user has that right.
 */
import type { ComponentProps } from "react";
import { useSelector } from "react-redux";
import { getAction, isQuickAction as isActionQuick } from "@/state/automations/selectors";
import { shouldHideDeleteButton } from "@/state/dashboard/selectors";
import { getNameOverride } from "@/state/heating-control/selectors";
import { getNameForProduct, getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { BaseCell } from "./base-cell";
import { getCanEditProducts, getCanEditQuickActions } from "./edit-rights";
import { typeTexts } from "./messages";
import { ProductCell } from "./product-cell";
import { QuickActionCell } from "./quick-action-cell";

interface CellContentProps extends Pick<ComponentProps<typeof BaseCell>, "canMove" | "onMove"> {
  cellIndex: number;
  groupIndex: number;
  customisationId: string;
  radius: number;
  isEditModeOn: boolean;
  triggerDeleteAnimation: boolean;
  onDeletePress: () => void;
}

/** As the cell shows it. */
function getCellName(state: RootState, id: string): string {
  // A text from typeTexts wins over any stored name.
  const type = typeTexts[getNameOverride(state, { id })];
  // The || lets an empty action name fall through to the product's name, just as a missing one
  // does.
  const name = getAction(state, { actionId: id })?.name || getNameForProduct(state, { id });
  return type ? formatMessage(type) : (name ?? "");
}

/** The cell of a product or quick action. An id that is both shows as the quick action. */
export function CellContent({ customisationId: id, isEditModeOn, ...props }: CellContentProps) {
  const product = useStored(getProductItemById, { id });
  const isQuickAction = useStored(isActionQuick, { actionId: id });
  // The rights are separate for the two kinds: a user who may edit only quick actions gets no
  // delete button or movers on a product.
  const canEdit = useSelector(isQuickAction ? getCanEditQuickActions : getCanEditProducts);
  const hideDeleteButton = useSelector(shouldHideDeleteButton);
  const name = useStored(getCellName, id);
  // This has to stay below the hooks, since React needs the same hooks in the same order at each
  // render, and an id can lose its product while the cell is mounted.
  if (!product && !isQuickAction) return null;

  return (
    <BaseCell
      {...props}
      id={id}
      name={name}
      hideDeleteButton={hideDeleteButton}
      isEditModeOn={isEditModeOn && canEdit}
      isQuickAction={isQuickAction}
    >
      {isQuickAction ? (
        <QuickActionCell radius={props.radius} customisationId={id} />
      ) : (
        product && <ProductCell radius={props.radius} cellIndex={props.cellIndex} product={product} />
      )}
    </BaseCell>
  );
}
