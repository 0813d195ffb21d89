import { cancelDialog } from "./dialogs";
import { readLink } from "./incoming-links";

const RESERVE = 20;
const backsLeft = () => (history.state as { backsLeft?: number } | null)?.backsLeft ?? 0;

/**
 * The phone's back button is the browser's. Entries of history lie in front of the app, so that going back reaches the
 * handler instead of the page before. The browser passes over entries that were added without the user's touch, so
 * each touch fills up what has been used.
 *
 * The handler answers whether it did something. When it didn't, the browser really goes back.
 */
export function handleBackButton(handler: () => boolean): () => void {
  const refill = () => {
    for (let left = backsLeft() + 1; left <= RESERVE; left += 1) history.pushState({ backsLeft: left }, "");
  };
  const onPopState = () => {
    // A link that comes in is a step forward, though the browser reports it like a step back.
    if (readLink()) return;
    if (!cancelDialog() && !handler()) history.go(-backsLeft() || -1);
  };
  window.addEventListener("popstate", onPopState);
  window.addEventListener("click", refill, true);
  return () => {
    window.removeEventListener("popstate", onPopState);
    window.removeEventListener("click", refill, true);
  };
}
