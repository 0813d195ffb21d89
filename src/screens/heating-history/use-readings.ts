import type { UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { getHistoryFailure, getIsAwaited } from "@/state/heating-history/selectors";
import type { RootState } from "@/state/root-reducer";
import { useFresh } from "@/state/use-fresh";
import { getPeriodToRequest } from "./periods";
import type { Pages } from "./use-pages";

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

/** Reads what the page on view and those beside it lack, each once. The present one is kept fresh. Gives what asks once more. */
export function useReadings({ pages, sources, subject, data }: Readings): ReadAgain {
  const { periods, index, shown } = pages;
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
  useFresh(askAgain, { subject: `${shown} ${subject}`, failure: useSelector(getHistoryFailure) });
  const readMissing = useEffectEvent(askForMissing);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer has come; after a failure nothing is asked for again
  useEffect(() => readMissing(), data);
  return sources.length > 0 ? askAgain : undefined;
}
