import { type ReactNode, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { getHasHeatingCosts } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { NoFigures } from "./no-figures";

interface FiguresProps {
  /** The heating product. */
  id: string;
  /** Whether they are read again, though some are held. */
  refresh?: boolean;
  /** What shows them. */
  children: ReactNode;
}

/** Has the months there for a page, or says why there are none. Those that are held show at once. */
export function Figures({ id, refresh = false, children }: FiguresProps) {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const isThere = useSelector(getHasHeatingCosts);
  const ask = () => void dispatch(requestAllHeatingCosts(timezone));
  const isAsking = refresh || !isThere;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once each time that the page opens
  useEffect(() => {
    if (isAsking) ask();
  }, []);
  return isThere ? children : <NoFigures id={id} onRetry={ask} />;
}
