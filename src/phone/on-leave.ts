import { appState } from "./app-state";
import { onPageEnd } from "./page-end";

/**
 * Calls back as the user leaves the app: its page ends, or is out of sight, where phones end it without another word. As the
 * page ends, that comes in time for the one request in which all changes of a device go out.
 */
export function onLeave(listener: () => void): () => void {
  const unfollowApp = appState.subscribe((state) => state === "background" && listener());
  const unfollowPage = onPageEnd(listener);
  return () => {
    unfollowApp();
    unfollowPage();
  };
}
