import type { ReactElement } from "react";
import { DayHistory } from "./day-history";
import { LongHistory } from "./long-history";
import type { View } from "./use-view";
import { useZones } from "./use-zones";

interface HistoryViewProps {
  /** Of heating products. */
  ids: readonly string[];
  view: View;
  /** Shows money in place of time. */
  showCostData: boolean;
  /** In the words of a history of several zones. */
  isMultizone?: boolean;
  /** Says how the heating of several zones does. */
  status?: ReactElement;
}

/** The days, weeks or years of some zones. */
export function HistoryView({ view, ...props }: HistoryViewProps) {
  const zones = useZones(props.ids);
  const page = { ...props, zones, initialPeriod: view.period };
  if (view.type === "D") return <DayHistory key={view.number} {...page} />;
  return <LongHistory key={view.number} {...page} scale={view.type === "W" ? "week" : "year"} />;
}
