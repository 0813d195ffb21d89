import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** Back to where the way into Schedule Assist began. Its pages in between would only wait for ever. */
export function leaveFlow(): void {
  const start = screenIds.heatingCostTracker;
  void (corvelNavigate.isScreenInStack(start) ? corvelNavigate.popTo(start) : corvelNavigate.popToRoot());
}
