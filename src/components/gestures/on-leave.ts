import { appState } from "@/phone/app-state";
import { onPageEnd } from "@/phone/page-end";

/**
 * Calls back as the user leaves the app, for a control that waits before it hands a value over. As the page ends, that comes
 * in time for the one request in which all changes of a device go out.
 */
export function onLeave(listener: () => void): () => void {
  const unfollowApp = appState.subscribe((state) => state === "background" && listener());
  const unfollowPage = onPageEnd(listener);
  return () => {
    unfollowApp();
    unfollowPage();
  };
}
