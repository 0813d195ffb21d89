import { DateTime } from "luxon";
import type { ComponentProps } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { PeriodControls } from "@/components/charts/period-controls";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import type { Titled } from "./period-titles";

/** Ways that are missing lead nowhere. */
export interface HistoryHeaderProps extends Omit<ComponentProps<typeof PeriodControls>, "title"> {
  /** The last day or month of the page. */
  timestamp: number;
}

/** The period on view, and the ways to others. A screen reader hears where they have led. */
export function HistoryHeader({ timestamp, format, ...controls }: HistoryHeaderProps & { format: Titled }) {
  const zone = useSelector(getHomeZone);
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  return (
    <View aria-live="polite">
      <PeriodControls title={format(at(timestamp), at(today))} {...controls} />
    </View>
  );
}
