import type { UnknownAction } from "@reduxjs/toolkit";
import mapValues from "lodash/mapValues";
import { type ChartState, type JourneyContext, listOf } from "./chart";

/**
 * The states of a journey whose pages all stand on one screen. Each tells the store that it shows, and whoever asks the store
 * for it is led there, wherever the journey stands.
 */
export const stagedPages = <Context extends JourneyContext, Stage extends string>(
  pages: Readonly<Record<Stage, ChartState<Context>>>,
  show: (stage: NoInfer<Stage>) => UnknownAction,
) => ({
  on: mapValues(pages, (_, stage) => `.${stage}`),
  states: mapValues(pages, (state, stage) => ({
    ...state,
    entry: [({ dispatch }: Context) => void dispatch?.(show(stage as Stage)), ...listOf(state.entry)],
  })),
});
