import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useBox } from "@/components/layout-aware/layout-aware";
import { LoadingActivity } from "@/components/status/loading-activity";
import { NotRead } from "@/parts/read-first/not-read";
import { trackAction } from "@/state/analytics/actions";
import { getDeviceCreatedTimeStamp } from "@/state/devices/field-selectors";
import { getIntervalMeasurements } from "@/state/energy-display/actions";
import {
  eventIds,
  type MeterType,
  type PeriodType,
  screenIds,
  type Unit,
} from "@/state/energy-display/constants";
import { getCADData, getHaveMeasurementsFailed } from "@/state/energy-display/selectors";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Chart, findMeasured } from "./chart";
import { findFigures, PeriodFigures } from "./figures";
import { pageMessages as messages } from "./messages";
import { PeriodControlsCAD } from "./period-controls";
import { findNeighbour, findPeriod, type Shown } from "./periods";

/** Keeps the period on view fresh. */
function useMeasurements(id: string, { period, from, to }: Shown, refreshes: number) {
  const dispatch = useDispatch();
  const data = useStored(getCADData, { id });
  const hasFailed = useSelector(getHaveMeasurementsFailed);
  const read = () => void dispatch(getIntervalMeasurements({ id, period, from, to }));
  useFresh(read, { subject: `${id} ${period} ${from} ${refreshes}`, failure: hasFailed });
  const measured = findMeasured(period, from, data);
  return { data, measured, hasFailed: !measured && hasFailed, read };
}

interface HistoryProps {
  /** Of the meter. */
  id: string;
  type: MeterType;
  period: PeriodType;
  unit: Unit;
  /** How often the user has wanted newer figures. */
  refreshes: number;
}

/** What a meter has measured by day, week, month or year. */
export function History({ id, type, period, unit, refreshes }: HistoryProps) {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  const added = useStored(getDeviceCreatedTimeStamp, { id });
  const { layout, box } = useBox();
  // Without a moment the present period shows, also once another one has begun.
  const [moment, setMoment] = useState<number>();
  const now = DateTime.fromMillis(today, { zone: timezone });
  const shown = findPeriod(period, now, moment);
  const { data, measured, hasFailed, read } = useMeasurements(id, shown, refreshes);

  const wayTo = (step: -1 | 1) => {
    const next = findNeighbour(shown, step, now, added);
    if (next === undefined) return undefined;
    return () => {
      dispatch(trackAction(screenIds[type], step < 0 ? eventIds.tapPrevious : eventIds.tapNext));
      setMoment(findPeriod(period, now, next).isPresent ? undefined : next);
    };
  };
  const isEmpty = measured?.[unit].length === 0;
  return (
    <View {...box}>
      <PeriodControlsCAD
        iniTimestamp={shown.from}
        finTimestamp={shown.to}
        period={period}
        handlePressArrowLeft={wayTo(-1)}
        handlePressArrowRight={wayTo(1)}
      />
      <PeriodFigures
        period={period}
        unit={unit}
        {...(measured && !isEmpty && findFigures(period, unit, data, { timezone, since: added }))}
      />
      <View style={styles.chart}>
        {measured && !isEmpty && layout.width > 0 && (
          <Chart period={period} unit={unit} measured={measured} width={layout.width} timezone={timezone} />
        )}
        {isEmpty && <TextRegular2Center style={styles.pale}>{messages.notAvailable}</TextRegular2Center>}
        {hasFailed && <NotRead text={messages.failed} onRetry={read} />}
        {!measured && !hasFailed && <LoadingActivity isOverlay={false} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { minHeight: 200, justifyContent: "center", paddingTop: size.ss8 },
  pale: { color: theme.colors.evening },
});
