import type { UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { appState } from "@/phone/app-state";
import { getIsAwaited } from "@/state/heating-history/selectors";
import { getIsOnline } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { getPeriodToRequest } from "./periods";
import { type Pages, toCarousel } from "./use-pages";

/** What fills the pages: the measurements of a zone, or the home's costs. */
export interface Source {
  /** Reads one page. */
  ask: (until: number) => UnknownAction & { payload: { id?: string; until?: number } };
  isRead: (period: number) => boolean;
}

/** Missing where nothing is read. */
export type ReadAgain = (() => void) | undefined;

interface Readings {
  pages: Pages;
  sources: readonly Source[];
  /** Names the sources. Others are read at once. */
  subject: string;
  /** Where the answers arrive. They may leave more to read. */
  data: readonly unknown[];
}

/**
 * Reads what the page on view and those beside it lack, each once. The present page is read whenever it opens, and when
 * the user comes back to the app. Gives what asks once more after a failure.
 */
export function useReadings({ pages, sources, subject, data }: Readings): ReadAgain {
  const { periods, index, shown, carousel } = pages;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isAwaited = ({ ask }: Source, period: number) => getIsAwaited(getState(), ask(period));

  const askForPresent = () => {
    if (index > 0) return;
    for (const source of sources) if (!isAwaited(source, shown)) dispatch(source.ask(shown));
  };
  const askForMissing = () => {
    for (const source of sources) {
      const isRead = (period: number) => source.isRead(period) || isAwaited(source, period);
      const missing = getPeriodToRequest(shown, periods, isRead);
      if (missing !== undefined) dispatch(source.ask(missing));
    }
  };
  const askAgain = () => {
    askForPresent();
    askForMissing();
  };
  const readPresent = useEffectEvent(askForPresent);
  const readMissing = useEffectEvent(askForMissing);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or source has opened
  useEffect(() => readPresent(), [shown, subject]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same, or an answer has come; after a failure nothing is asked for again
  useEffect(() => readMissing(), [shown, subject, ...data]);

  // What the phone couldn't ask for without a connection, it asks for now.
  const isOnline = useSelector(getIsOnline);
  const catchUp = useEffectEvent(askAgain);
  useEffect(() => {
    if (isOnline) catchUp();
  }, [isOnline]);

  const comeBack = useEffectEvent(() => {
    carousel.current?.snapToItem(toCarousel(pages, index), false);
    readPresent();
  });
  useEffect(() => appState.subscribe((state) => state === "active" && comeBack()), []);
  return sources.length > 0 ? askAgain : undefined;
}
