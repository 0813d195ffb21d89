import { Fragment, type ReactNode } from "react";
import { useSelector } from "react-redux";
import { useHeatingCosts } from "@/parts/heating-costs/use-heating-costs";
import { getHasHeatingCosts } from "@/state/heating-costs/selectors";
import { getTodayAsString } from "@/state/hub/selectors";
import { NoFigures } from "./no-figures";

interface FiguresProps {
  /** The heating product. */
  id: string;
  /** What shows them. */
  children: ReactNode;
}

/** Has the months there for a page, or says why there are none. Those that are held show at once. */
export function Figures({ id, children }: FiguresProps) {
  const read = useHeatingCosts();
  const today = useSelector(getTodayAsString);
  // What is said of a month depends on the day.
  return useSelector(getHasHeatingCosts) ? (
    <Fragment key={today}>{children}</Fragment>
  ) : (
    <NoFigures id={id} onRetry={read} />
  );
}
