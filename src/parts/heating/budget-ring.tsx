import { useEffect, useState } from "react";
import { Arc } from "@/components/charts/arc";
import { theme } from "@/theme/theme";

const TURN = 2 * Math.PI;
/** Where the round end of the red part begins, and how far the white edge reaches beyond it. */
const START = 0.06;
const EDGE = 0.04;

interface BudgetRingProps {
  centre: number;
  radius: number;
  width: number;
  trackColour: string;
  /** The shares of the budget; nothing where nothing is to be drawn. */
  spent?: number;
  overspent?: number;
  /** Lets the parts grow from the top when they are first shown, and follow each change. */
  isAnimated?: boolean;
}

const GROWTH = { transition: "stroke-dasharray 600ms ease-out" };

/** How much of a budget is spent. What goes beyond it is red, over the rest. */
export function BudgetRing(props: BudgetRingProps) {
  const { spent = 0, overspent = 0, trackColour, isAnimated = false, centre, radius, width } = props;
  const [isGrown, setIsGrown] = useState(!isAnimated);
  useEffect(() => setIsGrown(true), []);
  const { white, sapphire, cranberry } = theme.colors;
  const ring = { centre, radius, width, style: isAnimated ? GROWTH : undefined };
  const over = isGrown ? TURN * overspent : 0;
  return (
    <>
      <Arc {...ring} to={TURN} colour={trackColour} />
      {spent > 0 && <Arc {...ring} to={isGrown ? TURN * spent : 0} colour={sapphire} hasRoundEnds />}
      {overspent > 0 && (
        <>
          <Arc {...ring} from={START} to={over + EDGE} colour={white} hasRoundEnds />
          <Arc {...ring} from={START} to={over} colour={cranberry} hasRoundEnds />
          <Arc {...ring} to={over} colour={cranberry} />
        </>
      )}
    </>
  );
}
