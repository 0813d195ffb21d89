import { useSelector } from "react-redux";
import { isQuickAction as isActionQuick } from "@/state/automations/selectors";
import { shouldHideDeleteButton } from "@/state/dashboard/selectors";
import { getProductItemById } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { BaseCell } from "./base-cell";
import { getCanEditProducts, getCanEditQuickActions } from "./edit-rights";
import { ProductCell } from "./product-cell";
import { QuickActionCell } from "./quick-action-cell";

interface CellContentProps {
  cellIndex: number;
  groupIndex: number;
  customisationId: string;
  radius: number;
  isEditModeOn: boolean;
  triggerDeleteAnimation: boolean;
  onDeletePress: () => void;
}

/** The cell of a product or quick action. An id that is both shows as the quick action. */
export function CellContent({ customisationId: id, isEditModeOn, ...props }: CellContentProps) {
  const product = useStored(getProductItemById, { id });
  const isQuickAction = useStored(isActionQuick, { actionId: id });
  const canEdit = useSelector(isQuickAction ? getCanEditQuickActions : getCanEditProducts);
  const hideDeleteButton = useSelector(shouldHideDeleteButton);
  if (!product && !isQuickAction) return null;

  return (
    <BaseCell
      {...props}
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
