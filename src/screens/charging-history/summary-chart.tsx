/*
 * Draws a period as a list of rows, each with a date, a bar and a value, under a legend of the
 * rates in use. SummaryChart scales the bars against the largest item and getWidth turns that
 * percentage into a width, after the date, the value and the margins have had their part. The same
 * table of rates drives both the legend and the coloured parts of a bar, so their colours agree.
 * Larger text settings widen the date and shorten the bars.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { createTooltip } from "@/components/guide/tips";
import { TooltipUponTap } from "@/parts/product-control/tooltip-upon-tap";
import { type ChargingView, type Consumption, KWH, MONTH } from "@/state/charging-history/constants";
import {
  formatConsumption,
  getPercentageValue,
  noBreakdown,
  type PeriodItem,
} from "@/state/charging-history/figures";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular1, TextRegular2, TextRegular3, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { AnimatedBar } from "./animated-bar";
import { chartMessages as messages } from "./messages";

/**
 * The order here is that of the legend and of the parts within a bar. Each name must be a key of
 * an item's detail, since it is used to look up the energy and cost of that rate.
 */
const rates = [
  { name: "single", message: messages.single, color: theme.colors.sapphire },
  { name: "offPeak", message: messages.offPeak, color: theme.colors.midnight },
  { name: "peak", message: messages.peak, color: theme.colors.amber },
] as const;

interface LegendEntry {
  message: MessageDescriptor;
  color: string;
  isMedium?: boolean;
  isDotted?: boolean;
}

/** The rates at which something was charged. */
export function getLegendItems(items: readonly PeriodItem[]): LegendEntry[] {
  // Items without energy are left out, so a cost alone doesn't bring a rate into the legend.
  const charged = items.filter(({ kWh }) => kWh !== 0);
  // One item is enough, and either figure counts. A rate with energy but no cost is still listed.
  const isPresent = (name: (typeof rates)[number]["name"]) =>
    charged.some(({ detail = noBreakdown }) => detail[name].kWh !== 0 || detail[name].cost !== 0);
  return rates.filter(({ name }) => isPresent(name)).map(({ message, color }) => ({ message, color }));
}

/**
 * Renders nothing for an empty list. Entries are keyed by message id, so the same message can't
 * appear twice. A dotted entry has an outlined square instead of a filled dot.
 */
export const Legend = ({ items }: { items: readonly LegendEntry[] }) =>
  items.length > 0 && (
    <View style={styles.legend}>
      {items.map(({ message, color, isMedium = false, isDotted = false }) => {
        const Name = isMedium ? TextRegular3 : TextRegular1;
        return (
          <View key={message.id} style={styles.entry}>
            <View
              style={
                isDotted
                  ? [styles.square, styleFor("borderColor", color)]
                  : [styles.dot, styleFor("backgroundColor", color)]
              }
            />
            <Name>{message}</Name>
          </View>
        );
      })}
    </View>
  );

/** What the date takes of the width, and the value of what that leaves, in percent. */
const columns: Record<ChargingView, readonly [date: number, value: number]> = {
  DAY: [16, 35],
  WEEK: [16, 35],
  MONTH: [16, 35],
  YEAR: [12, 36],
};

interface WidthOf {
  period: ChargingView;
  /** Of the longest bar. */
  percentageWidth: number;
  /**
   * The full width with both side margins, which getWidth takes off itself.
   */
  viewWidth: number;
}

/** Of a bar between its date and its value. */
export function getWidth({ period, percentageWidth, viewWidth }: WidthOf): number {
  const width = Math.floor(viewWidth);
  // Without this, taking the margins off a width of 0 would give a negative bar.
  if (width === 0) return 0;
  const [date, value] = columns[period];
  const inner = width - 2 * size.ss8;
  // The date's share is measured on the width between the margins, the value's share on what
  // remains after the date and a gap. For MONTH the date has 16 percent, and the longest bar may
  // then fill 100 - 35 = 65 percent of the remainder; a bar at 50 percent gets half of that.
  const room = inner - getPercentageValue(inner, date) - size.ss6;
  return getPercentageValue(getPercentageValue(room, 100 - value), percentageWidth);
}

/**
 * One tooltip serves the rows of every chart, as its text doesn't depend on the item.
 */
const noTariff = createTooltip({
  id: "no-tariff-at-date",
  title: messages.viewingCost,
  content: messages.viewingCostBody,
});

/** How much wider a date and a value get with each step of the text size. */
const DATE_GROWTH = 5;
/**
 * Both growths come off the room for bars. At an offset of 2 the date is 5 * 2 = 10 wider and the
 * bars have (5 + 6) * 2 = 22 less.
 */
const VALUE_GROWTH = 6;

interface SummaryChartProps {
  items: readonly PeriodItem[];
  period: ChargingView;
  consumption: Consumption;
  viewWidth: number;
}

/** A bar for each day or month, split by rate. */
export function SummaryChart({ items, period, consumption, viewWidth }: SummaryChartProps) {
  // Picks the figure that sets both the length of a bar and the proportions of its coloured parts.
  // With 6 kWh off-peak and 2 at peak, the parts stand as 3 to 1.
  const field = consumption === KWH ? "kWh" : "cost";
  const longest = Math.max(...items.map((item) => item[field]));
  const offset = useContext(TextSizeOffset);
  const dateWidth = getPercentageValue(viewWidth - 2 * size.ss8, columns[period][0]) + DATE_GROWTH * offset;
  // Larger texts leave less to the bars.
  const barRoom = viewWidth - (DATE_GROWTH + VALUE_GROWTH) * offset;
  return (
    <View style={styles.chart}>
      <Legend items={getLegendItems(items)} />
      <View role="list">
        {items.map((item, index) => {
          const { start, label, kWh, cost, detail = noBreakdown } = item;
          // A label may be one text or a list of them; flat handles both, so ["Mon", "3"] reads
          // "Mon 3".
          const name = [label].flat().join(" ");
          // Energy was used but no cost is recorded. The value is then underlined and opens the
          // tooltip when tapped.
          const isPriceless = consumption !== KWH && kWh > 0 && cost === 0;
          // Stays blank without energy, and the last column then carries an accessible label
          // instead. Months get two decimals as precision, other periods one.
          const value =
            kWh > 0 ? formatConsumption({ consumption, kWh, cost, precision: period === MONTH ? 2 : 1 }) : "";
          // With 12 as the longest, an item of 3 gets 100 * 3 / 12 = 25 percent. The check avoids
          // dividing by 0 when costs are all 0.
          const percentageWidth = longest > 0 ? (100 * item[field]) / longest : 0;
          return (
            <View key={start} role="listitem" style={styles.row}>
              <View style={[styles.date, styleFor("width", dateWidth)]}>
                <TextRegular2 numberOfLines={1}>{name}</TextRegular2>
              </View>
              <AnimatedBar
                component={View}
                index={index}
                outputRange={[0, getWidth({ period, percentageWidth, viewWidth: barRoom })]}
                style={styles.bar}
              >
                {rates.map(({ name: rate, color }) => (
                  <View
                    key={rate}
                    style={[styleFor("flexGrow", detail[rate][field]), styleFor("backgroundColor", color)]}
                  />
                ))}
              </AnimatedBar>
              {isPriceless ? (
                <TooltipUponTap tooltip={noTariff}>
                  <TextRegular2 style={styles.unknown}>{value}</TextRegular2>
                </TooltipUponTap>
              ) : (
                <TextRegular2 {...(!value && { role: "img", "aria-label": formatMessage(messages.nothing) })}>
                  {value}
                </TextRegular2>
              )}
            </View>
          );
        })}
      </View>
    </View>
  );
}

const BAR_HEIGHT = 12;

const styles = StyleSheet.create({
  chart: { gap: size.ss6 },
  legend: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: size.ss6 },
  entry: { flexDirection: "row", alignItems: "center", gap: size.ss3 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  square: { width: 10, height: 10, borderRadius: 3, borderWidth: 1.5, borderStyle: "dotted" },
  row: { flexDirection: "row", alignItems: "center", gap: size.ss4, minHeight: size.ss8 },
  date: { flexShrink: 0 },
  bar: {
    flexDirection: "row",
    flexShrink: 0,
    height: BAR_HEIGHT,
    borderRadius: size.ss3,
    overflow: "hidden",
  },
  unknown: { textDecorationLine: "underline" },
});
