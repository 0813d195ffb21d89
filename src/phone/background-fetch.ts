import { askLine } from "./line";

let onFetch: (() => void) | undefined;
/** The phone has started the app for a fetch before anybody listened. */
let isDue = false;

// No browser wakes a page for this, so only the simulated phone has this service.

/** An iPhone wakes the app now and then, so that it can fetch what is new. */
export const backgroundFetch = {
  /** Hears each time that the phone gives. Answers the function that ends it. */
  follow(listener: () => void): () => void {
    onFetch = listener;
    if (isDue) listener();
    isDue = false;
    return () => {
      if (onFetch === listener) onFetch = undefined;
    };
  },

  /** Asks the phone for a time every so many minutes. It never gives more than that. */
  async configure({ minimumFetchInterval }: { minimumFetchInterval: number }): Promise<void> {
    await askLine("backgroundFetch", { request: "configure", minimumFetchInterval });
  },

  /** The phone's own call. */
  deliver(): void {
    if (onFetch) onFetch();
    else isDue = true;
  },
};
