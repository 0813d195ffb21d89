import { createContext, useContext, useLayoutEffect } from "react";

/** What pages tell of: alerts at their top, and toasts. */
export type News = "alerts" | "toasts";

/** Takes note of a page's own place for them, and gives a function that ends that. */
export const OwnPlaces = createContext<((news: News) => () => void) | undefined>(undefined);

/** Where the page's toasts lie: at its top, above all else. */
export const ToastPlace = createContext<HTMLElement | null>(null);

/** Keeps the frame of the page from telling them, too. */
export function useOwnPlace(news: News): void {
  const note = useContext(OwnPlaces);
  useLayoutEffect(() => note?.(news), [note, news]);
}
