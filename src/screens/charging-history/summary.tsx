/*
 * Shows one page of sums, a month or a year, with a navigator, a card of totals and a chart.
 * SummaryCarousel picks the pages for the period from the store and takes the one at the given
 * index. describePage condenses that page's items for the card, while the chart gets the items
 * themselves. The index lives with the caller, so paging goes through setIndex and comes back as a
 * prop.
 */
import { StyleSheet, View } from "react-native";
import { EVChargerUsageCard } from "@/parts/charging-history/usage-card";
import { PeriodNavigator } from "@/parts/history/period-navigator";
import { type ChargingView, type Consumption, KWH, YEAR } from "@/state/charging-history/constants";
import { getAccumulatedStats, getMovingAverages, type PeriodItem } from "@/state/charging-history/figures";
import {
  getEarliestTimestamp,
  getMonthSummaryData,
  getYearSummaryData,
} from "@/state/charging-history/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { NoChargeHistory } from "./nothing-to-show";
import { SummaryChart } from "./summary-chart";

/** The figures of a page as its card takes them. Energy without a cost has a price that nobody knows. */
function describePage(
  items: readonly PeriodItem[],
  {
    period,
    consumption,
    earliest,
  }: Pick<SummaryCarouselProps, "period" | "consumption"> & { earliest: number },
) {
  const stats = getAccumulatedStats(items);
  // Converted for the comparisons and averages below. The card still gets the totals as
  // getAccumulatedStats returned them.
  const [totalKWh, totalCost] = [Number(stats.totalKWh), Number(stats.totalCost)];
  const averages = getMovingAverages({ items, earliestTimestamp: earliest, period, totalKWh, totalCost });
  const hasRates = Number(stats.peakBreakdownKWh) > 0 || Number(stats.offPeakBreakdownKWh) > 0;
  // A single rate is listed only beside peak or off-peak figures. On its own it would merely
  // repeat the total.
  const hasAllRates = hasRates && Number(stats.singleBreakdownKWh) > 0;
  if (consumption === KWH) {
    return {
      total: stats.totalKWh,
      average: averages.averageKWh,
      ...(hasRates && { offPeak: stats.offPeakBreakdownKWh, peak: stats.peakBreakdownKWh }),
      ...(hasAllRates && { single: stats.singleBreakdownKWh }),
    };
  }
  // 8 kWh at a cost of 0 leaves both figures undefined rather than claiming that charging was
  // free. With no energy either, the cost of 0 is real and is passed on.
  if (totalCost === 0 && totalKWh > 0) return { total: undefined, average: undefined };
  return {
    total: stats.totalCost,
    average: averages.averageCost,
    ...(hasRates && { offPeak: stats.offPeakBreakdownCurrency, peak: stats.peakBreakdownCurrency }),
    ...(hasAllRates && { single: stats.singleBreakdownCurrency }),
  };
}

interface SummaryCarouselProps {
  /** Of the charger. */
  id: string;
  viewWidth: number;
  period: ChargingView;
  /** Of the page. The newest one is 0. */
  index: number;
  /**
   * Called with index + 1 for an older page and index - 1 for a newer one. The navigator hides the
   * control at either end, which keeps the index within the pages.
   */
  setIndex: (index: number) => void;
  consumption: Consumption;
}

/** The sums of a month by day, or of a year by month. */
export function SummaryCarousel(props: SummaryCarouselProps) {
  const { id, viewWidth, period, index, setIndex, consumption } = props;
  // YEAR has its own selector; other periods get the pages by month.
  const pages = useStored(period === YEAR ? getYearSummaryData : getMonthSummaryData, { id });
  const earliest = useStored(getEarliestTimestamp, { id });
  const page = pages[index];
  // Covers an empty history as well as an index past the last page. Navigator and card are left
  // out too, as there is no label or item to fill them.
  if (!page) return <NoChargeHistory />;
  const { label, mergedItems } = page;
  return (
    <View style={styles.page}>
      <PeriodNavigator
        label={label}
        onPageLeft={() => setIndex(index + 1)}
        hideLeftControl={index + 1 >= pages.length}
        onPageRight={() => setIndex(index - 1)}
        hideRightControl={index === 0}
      />
      <EVChargerUsageCard
        period={period}
        consumption={consumption}
        {...describePage(mergedItems, { period, consumption, earliest })}
      />
      {mergedItems.some(({ kWh }) => kWh > 0) ? (
        <SummaryChart
          // The bars of another page grow anew.
          key={`${period} ${label}`}
          items={mergedItems}
          period={period}
          consumption={consumption}
          viewWidth={viewWidth}
        />
      ) : (
        <NoChargeHistory />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: size.ss6 } });
