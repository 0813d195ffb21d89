import { cancelDialog } from "./dialogs";
import { readLink } from "./incoming-links";

const RESERVE = 20;

interface Entry {
  /** So many steps back stay within the app. */
  backsLeft: number;
  /** Grows from each entry to the next. */
  place: number;
}
const readEntry = (): Entry => ({ backsLeft: 0, place: 0, ...history.state });

/**
 * The phone's back button is the browser's. Entries of history lie in front of the app, so that going back reaches the
 * handler instead of the page before. The browser passes over entries that were added without the user's touch, so
 * each touch fills up what has been used.
 *
 * The handler answers whether it did something. When it didn't, the browser really goes back.
 */
export function handleBackButton(handler: () => boolean): () => void {
  let { place } = readEntry();
  const refill = () => {
    for (let left = readEntry().backsLeft + 1; left <= RESERVE; left += 1) {
      place += 1;
      history.pushState({ backsLeft: left, place }, "");
    }
  };
  const onPopState = () => {
    // A link that comes in is a step forward, though the browser reports it like a step back.
    if (readLink()) {
      place += 1;
      history.replaceState({ backsLeft: 0, place }, "");
      return;
    }
    const lastPlace = place;
    const entry = readEntry();
    place = entry.place;
    // The app doesn't keep the page that a step forward would lead to.
    if (place > lastPlace) return;
    if (!cancelDialog() && !handler()) history.go(-entry.backsLeft || -1);
  };
  window.addEventListener("popstate", onPopState);
  window.addEventListener("click", refill, true);
  return () => {
    window.removeEventListener("popstate", onPopState);
    window.removeEventListener("click", refill, true);
  };
}
