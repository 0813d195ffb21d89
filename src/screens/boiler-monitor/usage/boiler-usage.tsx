import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { trackAction } from "@/state/analytics/actions";
import { getUsage } from "@/state/boiler-monitor/selectors";
import { trackingActions, trackingScreens } from "@/state/boiler-monitor/tracking";
import { startGuideIfNotSeen } from "@/state/guide/actions";
import { guideIds } from "@/state/guide/guides";
import { getTodayAsString } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { Controls } from "./controls";
import * as views from "./views";
import {
  type MeasurementType,
  measurementTypeOrder,
  type TimeScale,
  timeScaleOrder,
  trackedMeasurementTypes,
  trackedTimeScales,
} from "./vocabulary";

const viewTable = {
  DAYS: { COMBINED: views.DayCombinedUsage, SPLIT: views.DaySplitUsage },
  WEEKS: { COMBINED: views.WeekCombinedUsage, SPLIT: views.WeekSplitUsage },
  YEARS: { COMBINED: views.YearCombinedUsage, SPLIT: views.YearSplitUsage },
};

interface BoilerUsageProps {
  /** Of the boiler monitor. */
  id: string;
  /** Has the readings fetched anew whenever it changes. */
  refreshes?: number;
}

/** For how long the boiler was on: by day, week or year, in all or for heating and hot water. */
export function BoilerUsage({ id, refreshes = 0 }: BoilerUsageProps) {
  const dispatch = useDispatch();
  const [timeScale, setTimeScale] = useState<TimeScale>("DAYS");
  const [measurementType, setMeasurementType] = useState<MeasurementType>("COMBINED");
  const [until, setUntil] = useState<number>();
  const isLoading = useStored((state) => getUsage(state, { id }).awaited !== undefined);
  const today = useSelector(getTodayAsString);
  useTrackView(trackingScreens.energyUsageGraphs);
  useEffect(() => {
    dispatch(startGuideIfNotSeen({ id: guideIds.hsgFullUsage }));
  }, [dispatch]);

  const track = (scale: TimeScale, type: MeasurementType) => {
    const eventAttributes = {
      timeScale: trackedTimeScales[scale],
      measurementType: trackedMeasurementTypes[type],
    };
    dispatch(
      trackAction(trackingScreens.energyUsageGraphs, trackingActions.usageViewChange, { eventAttributes }),
    );
  };
  const changeTimeScale = (index: number) => {
    const next = timeScaleOrder[index] ?? timeScale;
    setTimeScale(next);
    // Each scale begins with the present.
    setUntil(undefined);
    track(next, measurementType);
  };
  const changeMeasurementType = (index: number) => {
    const next = measurementTypeOrder[index] ?? measurementType;
    setMeasurementType(next);
    track(timeScale, next);
  };
  const UsageView = viewTable[timeScale][measurementType];
  return (
    <View style={styles.tab}>
      <Controls
        selectedTimeScaleIndex={timeScaleOrder.indexOf(timeScale)}
        selectedMeasurementTypeIndex={measurementTypeOrder.indexOf(measurementType)}
        onTimeScaleChange={changeTimeScale}
        onMeasurementTypeChange={changeMeasurementType}
        isLoading={isLoading}
      />
      {/* The present period moves on with the days. */}
      <UsageView key={today} id={id} until={until} onChangePeriod={setUntil} refreshes={refreshes} />
    </View>
  );
}

const styles = StyleSheet.create({ tab: { paddingTop: size.ss7 } });
