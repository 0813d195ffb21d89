import { DateTime } from "luxon";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import type { HistoryHeaderProps } from "@/parts/history/history-header";
import { NotRead } from "@/parts/read-first/not-read";
import { trackAction } from "@/state/analytics/actions";
import type { MeasurementRequest } from "@/state/heat-pump/actions";
import { getHasFailed } from "@/state/heat-pump/selectors";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import { getProductCreatedTimestamp } from "@/state/products/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { pageMessages as messages } from "./messages";
import { Loading, NoDataMessage } from "./pieces";
import { eventActions, eventScreens, type MeasurementType, type TimeScale, viewEvents } from "./vocabulary";

/** What every view of the history gets. */
export interface HistoryViewProps {
  /** Of the heat pump. */
  productId: string;
  /** Lies in the last day or month of the period on view. */
  currentPeriod: number;
  onChangePeriod: (period: number) => void;
}

/** Keeps something fresh while it is in view. */
export function useMeasurements(request: MeasurementRequest) {
  const dispatch = useDispatch();
  const hasFailed = useStored(getHasFailed, request);
  const read = () => void dispatch(request);
  useFresh(read, { subject: JSON.stringify(request), failure: hasFailed });
  return { hasFailed, read };
}

/** How far back there is something to see of a heat pump that doesn't say since when it is there. */
const YEARS_WITHOUT_START = 2;

/** The periods before and after one that ends with a given day. There is none before the heat pump came, nor to come. */
export function useNeighbours({ productId, currentPeriod }: HistoryViewProps, days: number) {
  const zone = useSelector(getHomeZone);
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  const created = useStored(getProductCreatedTimestamp, { id: productId });
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  const first = created ? at(created).startOf("day") : at(today).minus({ years: YEARS_WITHOUT_START });
  const last = at(currentPeriod).startOf("day");
  return {
    previous: last.minus({ days: days - 1 }) > first ? last.minus({ days }).toMillis() : undefined,
    next: last.toMillis() < today ? Math.min(last.plus({ days }).toMillis(), today) : undefined,
  };
}

type Ways = Pick<HistoryHeaderProps, "handlePressArrowLeft" | "handlePressArrowRight">;

interface PumpHistoryFrameProps extends Pick<HistoryViewProps, "onChangePeriod"> {
  scale: TimeScale;
  type: MeasurementType;
  request: MeasurementRequest;
  /** Nothing of what the view shows is known. */
  isEmpty: boolean;
  previous?: number;
  next?: number;
  renderHeader: (ways: Ways) => ReactNode;
  children: ReactNode;
}

/** What all views of the history have in common: the ways to other periods, and what stands for missing data. */
export function PumpHistoryFrame(props: PumpHistoryFrameProps) {
  const { scale, type, request, isEmpty, previous, next, onChangePeriod, renderHeader, children } = props;
  const dispatch = useDispatch();
  const view = viewEvents[scale][type];
  useTrackView(eventScreens.USAGE_SCREEN, view);
  const { hasFailed, read } = useMeasurements(request);
  const wayTo = (period: number | undefined, event: string) => {
    if (period === undefined) return undefined;
    return () => {
      dispatch(trackAction(eventScreens.USAGE_SCREEN, event, view));
      onChangePeriod(period);
    };
  };
  return (
    <View style={styles.view}>
      {renderHeader({
        handlePressArrowLeft: wayTo(previous, eventActions.NAVIGATE_BACK),
        handlePressArrowRight: wayTo(next, eventActions.NAVIGATE_FORWARD),
      })}
      {hasFailed && <NotRead text={messages.notRead} onRetry={read} />}
      {!isEmpty && children}
      {isEmpty && hasFailed === undefined && <Loading />}
      {isEmpty && hasFailed === false && <NoDataMessage />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flexGrow: 1, gap: size.ss6, paddingBottom: size.ss8 } });
