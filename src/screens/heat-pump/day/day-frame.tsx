import { type ReactNode, useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { STATUS_BAR_HEIGHT } from "@/components/screen/screen-header";
import { lockOrientation } from "@/phone/orientation";
import { trackAction } from "@/state/analytics/actions";
import { getDayMeasurements } from "@/state/heat-pump/actions";
import { ChartContainer, PeriodContainer } from "../containers";
import { type HistoryViewProps, PumpHistoryFrame, useNeighbours } from "../history-frame";
import { useIsPortrait } from "../use-layout";
import { eventActions, eventScreens, type MeasurementType, viewEvents } from "../vocabulary";
import { Header } from "./header";

interface PumpDayFrameProps extends HistoryViewProps {
  type: MeasurementType;
  isEmpty: boolean;
  /** Explains the chart. */
  legend: ReactNode;
  chart: ReactNode;
  /** Stands over the chart of a phone that is held upright. */
  summary?: ReactNode;
}

/** A day by its hours. Once the phone is turned, its chart comes first and takes the whole width. */
export function PumpDayFrame(props: PumpDayFrameProps) {
  const { productId, currentPeriod, onChangePeriod, type, isEmpty, legend, chart, summary } = props;
  const dispatch = useDispatch();
  const isPortrait = useIsPortrait();
  // The view of a year has kept the screen upright.
  useEffect(() => lockOrientation("any"), []);
  const reportWideForm = useEffectEvent(() =>
    dispatch(trackAction(eventScreens.USAGE_SCREEN, eventActions.FULL_SCREEN_GRAPH, viewEvents.DAYS[type])),
  );
  useEffect(() => {
    if (!isPortrait) reportWideForm();
  }, [isPortrait]);
  return (
    <PumpHistoryFrame
      {...useNeighbours(props, 1)}
      scale="DAYS"
      type={type}
      request={getDayMeasurements({ id: productId, until: currentPeriod })}
      isEmpty={isEmpty}
      onChangePeriod={onChangePeriod}
      renderHeader={(ways) => (
        <Header {...ways} timestamp={currentPeriod} landscape={!isPortrait} topMargin={STATUS_BAR_HEIGHT} />
      )}
    >
      {isPortrait ? (
        <PeriodContainer>
          {summary}
          {legend}
          {chart}
        </PeriodContainer>
      ) : (
        <ChartContainer withMargin>
          {chart}
          {legend}
          {summary}
        </ChartContainer>
      )}
    </PumpHistoryFrame>
  );
}
