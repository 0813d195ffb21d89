import { DateTime } from "luxon";
import { type ReactNode, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { TimeUnits } from "@/api/time-units";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { describeWeather } from "@/parts/history/history-bars";
import { Trend } from "@/parts/history/trend";
import { NotRead } from "@/parts/read-first/not-read";
import { now } from "@/phone/clock";
import { windowSize } from "@/phone/window";
import { getDayUsage, getWeekUsage, getYearUsage } from "@/state/boiler-monitor/actions";
import { heatSageStatusMessages } from "@/state/boiler-monitor/messages";
import { getUsage } from "@/state/boiler-monitor/selectors";
import { trackingScreens } from "@/state/boiler-monitor/tracking";
import { getHomeZone } from "@/state/hub/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { useWeatherHistory } from "@/state/weather/use-weather-history";
import { formatMessage } from "@/texts/format-message";
import { css } from "@/theme/browser-styles";
import { TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { nameOf, PERIOD } from "./chart-helpers";
import { type ChartProps, CombinedChart, DayChart, describe, SplitChart } from "./charts";
import { compare } from "./comparison";
import { sumOf, type UsageItem } from "./figures";
import { Header } from "./headers";
import { summaryMessages as labels, usageMessages as messages } from "./messages";
import { canShow, goBack, goForward, isAwaited, listItems } from "./periods-on-view";
import { Legend, NoData, NoUsage } from "./small-parts";
import { Summary } from "./summary";
import type { TimeScale } from "./vocabulary";

export interface ViewProps {
  /** Of the boiler monitor. */
  id: string;
  /** Lies in the last day or month on view. Nothing for the present. */
  until?: number;
  onChangePeriod: (until: number | undefined) => void;
  /** Has the readings fetched anew whenever it changes. */
  refreshes: number;
}

const PADDING = size.ss8;

/** A chart is as wide as the window leaves it, also after the phone was turned. */
function useChartWidth(): number {
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return Math.min(width, MAX_WIDTH) - 2 * PADDING;
}

const isKnown = (isSplit: boolean) => (item: UsageItem) =>
  (isSplit ? (item.heatingRelay ?? item.waterRelay) : item.combinedUsageRelay) !== undefined;

function describeItem(scale: TimeScale, isSplit: boolean, item: UsageItem, zone: string): string {
  const { timestamp, heatingRelay, waterRelay, combinedUsageRelay } = item;
  const values =
    isSplit && (heatingRelay || waterRelay)
      ? [
          `${formatMessage(messages.legendHeating)} ${describe(heatingRelay)}`,
          `${formatMessage(messages.legendHotWater)} ${describe(waterRelay)}`,
        ].join(", ")
      : describe(isSplit ? heatingRelay : combinedUsageRelay);
  return `${nameOf(scale, DateTime.fromMillis(timestamp, { zone }))}: ${values}`;
}

interface FrameProps extends ViewProps {
  scale: TimeScale;
  isSplit: boolean;
  /** Has the readings fetched. */
  read: () => unknown;
  renderChart: (props: ChartProps) => ReactNode;
  /** Gets what is known of the period. */
  renderSummary: (items: readonly UsageItem[]) => ReactNode;
}

/** What all views have: the ways to other periods, two figures, and a chart whose bars can be pressed. */
function Frame(props: FrameProps) {
  const { id, scale, isSplit, onChangePeriod, read, renderChart, renderSummary } = props;
  const timeZone = useSelector(getHomeZone);
  const present = DateTime.fromMillis(now(), { zone: timeZone });
  const until = props.until === undefined ? present : DateTime.fromMillis(props.until, { zone: timeZone });
  const usage = useStored(getUsage, { id });
  useFresh(read, { subject: `${id} ${props.until} ${isSplit} ${props.refreshes}`, failure: usage.error });
  const width = useChartWidth();
  const [selected, setSelected] = useState<number>();
  const items = listItems(scale, until, usage);
  const known = items.filter(isKnown(isSplit));
  const isLoading = isAwaited(scale, usage);

  const limits = { oldest: usage.oldest, now: present };
  const wayTo = (next: DateTime) => {
    if (!canShow(scale, next, limits)) return undefined;
    return () => {
      setSelected(undefined);
      // The present goes on while it is on view.
      onChangePeriod(canShow(scale, goForward(scale, next), limits) ? next.toMillis() : undefined);
    };
  };
  const describeBar = (item: UsageItem) => describeItem(scale, isSplit, item, timeZone);
  const selectedItem = items.find(({ timestamp }) => timestamp === selected);
  const comparison =
    scale === "DAYS"
      ? undefined
      : compare(scale, items, listItems(scale, goBack(scale, until), usage), timeZone);
  return (
    <View style={styles.view}>
      <Header
        timeScale={scale}
        until={until}
        handlePressArrowLeft={wayTo(goBack(scale, until))}
        handlePressArrowRight={wayTo(goForward(scale, until))}
        isLoading={isLoading}
      />
      {renderSummary(known)}
      {comparison && <Trend {...comparison} />}
      {usage.error && <NotRead text={heatSageStatusMessages.insightsTabFailure} onRetry={read} />}
      {known.length === 0 ? (
        !usage.error && (
          <NoData isLoading={isLoading} trackScreenId={`${trackingScreens.energyUsageGraphs}.no-data`} />
        )
      ) : (
        <View>
          {renderChart({
            items,
            width,
            timeZone,
            selected,
            onSelect: setSelected,
            describeItem: describeBar,
          })}
          <View role="status" style={[styles.reading, selectedItem && styles.inView]}>
            <TextRegular2Center>{selectedItem && describeBar(selectedItem)}</TextRegular2Center>
          </View>
        </View>
      )}
      {isSplit && <Legend />}
      {isSplit && <NoUsage />}
    </View>
  );
}

interface SplitProps {
  isSplit: boolean;
}
const splitLabels = { isSplit: true, leftText: labels.heating, rightText: labels.hotWater };

function DayUsage({ isSplit, ...props }: ViewProps & SplitProps) {
  const { id, until } = props;
  const dispatch = useDispatch();
  const { avgDays } = useStored(getUsage, { id });

  const renderSummary = (hours: readonly UsageItem[]) => {
    const day = {
      timestamp: until ?? now(),
      heatingRelay: sumOf(hours, "heatingRelay"),
      waterRelay: sumOf(hours, "waterRelay"),
      combinedUsageRelay: sumOf(hours, "combinedUsageRelay"),
    };
    const data = hours.length > 0 ? [day] : [];
    const leftText = until === undefined ? labels.today : labels.total;
    return isSplit ? (
      <Summary data={data} {...splitLabels} isDayView />
    ) : (
      <Summary data={data} leftText={leftText} rightText={labels.avgDay} right={avgDays} isDayView />
    );
  };
  return (
    <Frame
      {...props}
      scale="DAYS"
      isSplit={isSplit}
      read={() => dispatch(getDayUsage({ id, until }))}
      renderSummary={renderSummary}
      renderChart={(chart) => <DayChart {...chart} isSplit={isSplit} />}
    />
  );
}

const meanOf = (items: readonly UsageItem[]) => sumOf(items, "combinedUsageRelay") / (items.length || 1);

/** The days or months beside what the weather was like then. */
function ChartWithWeather({
  scale,
  isSplit,
  ...chart
}: ChartProps & Pick<LongUsageProps, "scale" | "isSplit">) {
  const { items, describeItem, timeZone } = chart;
  const isWeek = scale === "WEEKS";
  const [from = 0, last = 0] = [items[0]?.timestamp, items.at(-1)?.timestamp];
  const temperatures = useWeatherHistory({
    from,
    to: DateTime.fromMillis(last, { zone: timeZone })
      .endOf(isWeek ? "day" : "month")
      .toMillis(),
    timeUnit: isWeek ? TimeUnits.DAY : TimeUnits.MONTH,
  });
  const Chart = isSplit ? SplitChart : CombinedChart;
  return (
    <Chart
      {...chart}
      describeItem={(item) => describeItem(item) + describeWeather(item.timestamp, temperatures, timeZone)}
      period={isWeek ? PERIOD.WEEK : PERIOD.YEAR}
      temperatures={temperatures}
    />
  );
}

interface LongUsageProps extends ViewProps, SplitProps {
  scale: "WEEKS" | "YEARS";
}

function LongUsage({ scale, isSplit, ...props }: LongUsageProps) {
  const { id, until } = props;
  const dispatch = useDispatch();
  const read = () => {
    const wanted = { id, until, combined: !isSplit };
    // The period before is there to compare with.
    dispatch(
      scale === "WEEKS" ? getWeekUsage({ ...wanted, weeks: 2 }) : getYearUsage({ ...wanted, years: 2 }),
    );
  };
  const { avgWeeks, avgMonths } = useStored(getUsage, { id });

  const renderSummary = (items: readonly UsageItem[]) => {
    if (isSplit) return <Summary data={items} {...splitLabels} />;
    // A monitor that was only just fitted has no other days to take the mean of.
    return scale === "WEEKS" ? (
      <Summary
        data={items}
        leftText={labels.total}
        rightText={labels.avgWeek}
        right={7 * (avgWeeks || meanOf(items))}
      />
    ) : (
      <Summary
        data={items}
        leftText={labels.total}
        rightText={labels.avgMonth}
        right={avgMonths || meanOf(items)}
      />
    );
  };
  return (
    <Frame
      {...props}
      {...{ scale, isSplit, read, renderSummary }}
      renderChart={(chart) => <ChartWithWeather {...chart} scale={scale} isSplit={isSplit} />}
    />
  );
}

export const DayCombinedUsage = (props: ViewProps) => <DayUsage {...props} isSplit={false} />;
export const DaySplitUsage = (props: ViewProps) => <DayUsage {...props} isSplit />;
export const WeekCombinedUsage = (props: ViewProps) => <LongUsage {...props} scale="WEEKS" isSplit={false} />;
export const WeekSplitUsage = (props: ViewProps) => <LongUsage {...props} scale="WEEKS" isSplit />;
export const YearCombinedUsage = (props: ViewProps) => <LongUsage {...props} scale="YEARS" isSplit={false} />;
export const YearSplitUsage = (props: ViewProps) => <LongUsage {...props} scale="YEARS" isSplit />;

const styles = StyleSheet.create({
  view: { gap: size.ss7, paddingHorizontal: PADDING, paddingBottom: size.ss9 },
  reading: { minHeight: size.ss9, justifyContent: "center", pointerEvents: "none" },
  // A long chart may end below the screen.
  inView: { backgroundColor: theme.colors.white, bottom: 0, ...css({ position: "sticky" }) },
});
