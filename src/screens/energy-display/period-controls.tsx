import { DateTime } from "luxon";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { PeriodControls } from "@/components/charts/period-controls";
import { now } from "@/phone/clock";
import { Periods, type PeriodType } from "@/state/energy-display/constants";
import { getHomeZone } from "@/state/hub/selectors";
import { formatPeriod } from "./periods";

interface PeriodControlsCADProps {
  /** When the period begins and ends, in milliseconds. */
  iniTimestamp: number;
  finTimestamp: number;
  period?: PeriodType;
  /** A way that is missing leads nowhere. */
  handlePressArrowLeft?: () => void;
  handlePressArrowRight?: () => void;
}

/** The period on view, and the ways to others. A screen reader hears where they have led. */
export function PeriodControlsCAD(props: PeriodControlsCADProps) {
  const { iniTimestamp, finTimestamp, period = Periods.DAY, ...ways } = props;
  const zone = useSelector(getHomeZone);
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  return (
    <View aria-live="polite">
      <PeriodControls title={formatPeriod(period, at(iniTimestamp), at(finTimestamp), at(now()))} {...ways} />
    </View>
  );
}
