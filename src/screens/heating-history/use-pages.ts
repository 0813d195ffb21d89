import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { useSelector } from "react-redux";
import type { CarouselHandle } from "@/components/carousel/carousel";
import { getOccasion } from "@/state/hub/selectors";

export interface Pages {
  /** Newest first. */
  periods: readonly number[];
  index: number;
  /** The page on view. */
  shown: number;
  turnTo: (index: number) => void;
  carousel: RefObject<CarouselHandle | null>;
}

/** The page that holds a day. Weeks and years end with another one once a day or a month is over. */
const locate = (periods: readonly number[], wanted = Number.POSITIVE_INFINITY) =>
  Math.max(
    0,
    periods.findLastIndex((period) => period >= wanted),
  );

/** The carousel has the oldest page first. */
export const toCarousel = ({ periods }: Pick<Pages, "periods">, index: number) => periods.length - 1 - index;

/** Which page is on view. The newest one stays so when a new day begins. */
export function usePages(periods: readonly number[], initialPeriod?: number): Pages {
  const [wanted, setWanted] = useState(initialPeriod);
  const carousel = useRef<CarouselHandle>(null);
  const index = locate(periods, wanted);
  const settle = useEffectEvent(() => carousel.current?.snapToItem(toCarousel({ periods }, index), false));
  const occasion = useSelector(getOccasion);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back finds a whole page
  useEffect(() => settle(), [occasion]);
  return {
    periods,
    index,
    shown: periods[index] ?? 0,
    turnTo: (next) => setWanted(next > 0 ? periods[next] : undefined),
    carousel,
  };
}
