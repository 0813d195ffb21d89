import { cancelDialog } from "./dialogs";
import { readLink } from "./incoming-links";

const RESERVE = 20;

/** So many steps back stay within the app. */
const readBacksLeft = () => (history.state as { backsLeft?: number } | null)?.backsLeft ?? 0;

/**
 * The phone's back button is the browser's. Entries of history lie in front of the app, so that going back reaches the
 * handler instead of the page before. The browser passes over entries that were added without the user's touch, so
 * each touch fills up what has been used.
 *
 * The handler answers whether it did something. When it didn't, the browser really goes back.
 */
export function handleBackButton(handler: () => boolean): () => void {
  let backsLeft = readBacksLeft();
  const refill = () => {
    backsLeft = readBacksLeft();
    while (backsLeft < RESERVE) {
      backsLeft += 1;
      history.pushState({ backsLeft }, "");
    }
  };
  const onPopState = () => {
    const lastBacksLeft = backsLeft;
    // A link that comes in has made an entry of its own.
    if (readLink()) history.replaceState({ backsLeft: lastBacksLeft + 1 }, "");
    backsLeft = readBacksLeft();
    // The browser reports steps forward like those back. The app doesn't keep the page that one would lead to.
    if (backsLeft > lastBacksLeft) return;
    if (!cancelDialog() && !handler()) history.go(-backsLeft || -1);
  };
  window.addEventListener("popstate", onPopState);
  window.addEventListener("click", refill, true);
  return () => {
    window.removeEventListener("popstate", onPopState);
    window.removeEventListener("click", refill, true);
  };
}
