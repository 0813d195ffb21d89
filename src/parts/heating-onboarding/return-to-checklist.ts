import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** Closes all pages of a step. A link may have led to it without the checklist. */
export function returnToChecklist(): void {
  const checklist = screenIds.heatingOnboarding;
  void (corvelNavigate.isScreenInStack(checklist)
    ? corvelNavigate.popTo(checklist)
    : corvelNavigate.popToRoot());
}
