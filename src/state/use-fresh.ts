import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import { useSelector } from "react-redux";
import { reasonsToRead } from "@/api/until-known";
import { getOccasion } from "./hub/selectors";
import { getIsOnline } from "./network/selectors";

/** Before the first try after a failure. Each further one waits twice as long as the last. */
const RETRY_PAUSE = 5000;

interface Fresh {
  /** Names what is read. Another one is read at once. */
  subject?: string;
  /**
   * Why the last read has failed. It goes while something is read, or is another one after each failure. `useStored` would
   * take an equal one for the same.
   */
  failure?: unknown;
}

/**
 * Reads what a page shows: when it opens, whenever that may be old, as on the next morning or after a change of which nobody
 * knows what has become, and some seconds after a failure. A page that is covered waits until it shows, and one that has
 * failed without a network until that is back.
 */
export function useFresh(read: () => unknown, { subject, failure }: Fresh = {}): void {
  const occasion = useSelector(getOccasion);
  const isOnline = useSelector(getIsOnline);
  const reasons = useSyncExternalStore(reasonsToRead.subscribe, reasonsToRead.get);
  const readNow = useEffectEvent(read);
  const retries = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them is a reason to read, and several at once are one
  useEffect(() => {
    retries.current = 0;
    readNow();
  }, [subject, occasion, reasons]);
  useEffect(() => {
    if (!failure || !isOnline) return;
    const retry = () => {
      retries.current += 1;
      readNow();
    };
    const timer = setTimeout(retry, RETRY_PAUSE * 2 ** retries.current);
    return () => clearTimeout(timer);
  }, [failure, isOnline]);
}
