import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { CurrentFilter } from "./filters";

const dismiss = () => void corvelNavigate.dismissModal();

/** Opens the templates that suit a product. What is made from them begins with that product. */
export const showActionsForProduct = (currentFilter: CurrentFilter, productControlId?: string) =>
  void corvelNavigate.showModal(screenIds.actionsTemplates, { currentFilter, productControlId, dismiss });
