import { useSyncExternalStore } from "react";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { MAX_WIDTH } from "@/components/screen/width-container";
import {
  chartBottomScreenPadding,
  landscapeHorizontalMargin,
  portraitHorizontalMargin,
} from "@/parts/history/chart-geometry";
import { windowSize } from "@/phone/window";

const useWindow = () => useSyncExternalStore(windowSize.subscribe, windowSize.get);

/** Follows the phone as it is turned. */
export function useIsPortrait(): boolean {
  const { width, height } = useWindow();
  return height >= width;
}

/** How wide the charts of weeks and years are. */
export const useChartWidth = () => Math.min(useWindow().width, MAX_WIDTH) - 2 * portraitHorizontalMargin;

export const initialChartHeight = 400;
const LEAST_HEIGHT = 200;
/** What stands above the wide chart besides the header: the switches and the period. */
const CONTROLS = 130;

/** The chart of a day takes all of a phone that is held sideways. */
export function useDayChartSize() {
  const { width, height } = useWindow();
  const chartWidth = useChartWidth();
  if (useIsPortrait()) return { width: chartWidth, height: initialChartHeight };
  const free = height - HEADER_HEIGHT - CONTROLS - chartBottomScreenPadding;
  return {
    width: width - 2 * landscapeHorizontalMargin,
    height: Math.min(Math.max(free, LEAST_HEIGHT), initialChartHeight),
  };
}
