import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** Where the steps begin: on the checklist, or on a page that lacks what they tell. */
const starts = [screenIds.heatingOnboarding, screenIds.hctGasTariffInfo, screenIds.heatingCostTracker];

/** Closes all pages of a step. A link may have led to it without the one that it begins on. */
export function returnToChecklist(): void {
  const start = starts.find(corvelNavigate.isScreenInStack);
  void (start ? corvelNavigate.popTo(start) : corvelNavigate.popToRoot());
}
