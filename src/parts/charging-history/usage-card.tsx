/*
 * Shows a total and an average side by side and, where rates are known, a row with the amount for
 * each. The amounts arrive as strings in the props and are not calculated here: getLabels chooses
 * the two main labels by period, and describe adds the unit or a placeholder. Only the loading
 * flag comes from the store, and it adds a progress bar without hiding the figures.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { IndeterminateLinearIndicator } from "@/components/progress/indeterminate-linear-indicator";
import { type ChargingView, type Consumption, KWH, MONTH, YEAR } from "@/state/charging-history/constants";
import { getIsLoading } from "@/state/charging-history/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { TextMedium3Center, TextMedium4Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

/** Of the total and the average. */
export function getLabels(period?: ChargingView): readonly [MessageDescriptor, MessageDescriptor] {
  // The total's label comes first, because the card takes the pair apart by position. A year is
  // averaged by month and a month by day; every other period, or none, gets the labels for today.
  if (period === YEAR) return [messages.totalLabelPeriod, messages.averageLabelYear];
  if (period === MONTH) return [messages.totalLabelPeriod, messages.averageLabelDay];
  return [messages.totalLabelDefault, messages.averageLabelDefault];
}

/** A number with two decimals; nothing where nobody knows it. */
type Figure = string | undefined;

interface EVChargerUsageCardProps {
  /** Without it the card is about today. */
  period?: ChargingView;
  /**
   * Chooses the unit. Left out it means KWH; any other value is written in pounds.
   */
  consumption?: Consumption;
  /**
   * Must be passed even when unknown, so that a caller says so with undefined.
   */
  total: Figure;
  average: Figure;
  /** Of a page on which the rate changed in the midst. */
  single?: Figure;
  /** Of a page with two rates. */
  offPeak?: Figure;
  peak?: Figure;
}

const UNKNOWN = "--";

const describe = (value: Figure, consumption: Consumption) => {
  // Only undefined counts as unknown; a figure of "0.00" is still written out with its unit.
  if (value === undefined) return UNKNOWN;
  const figure = writeNumber(value);
  // If writeNumber gives "3.50", this yields "3.50 kWh" for KWH and "£3.50" otherwise.
  return consumption === KWH
    ? formatMessage(messages.kWh, { value: figure })
    : `${formatMessage(messages.gbp)}${figure}`;
};

/** How much was charged, and how much that is on average. */
export function EVChargerUsageCard(props: EVChargerUsageCardProps) {
  const { period, consumption = KWH, total, average, single, offPeak, peak } = props;
  const isLoading = useSelector(getIsLoading);
  const [totalLabel, averageLabel] = getLabels(period);
  const tiles = [
    { label: totalLabel, value: total },
    { label: averageLabel, value: average },
  ];
  // The single rate gets a column only if it is given, while the other two are always listed. With
  // offPeak "1.20" alone, the row has two columns: the off-peak amount and "--" for peak.
  const rates = [
    ...(single === undefined ? [] : [{ label: messages.totalSingle, value: single }]),
    { label: messages.totalOffPeak, value: offPeak },
    { label: messages.totalPeak, value: peak },
  ];
  // The rates row appears once off-peak or peak is known. Its dividing line is a left border from
  // the second column on, so none stands at the outer edge.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {tiles.map(({ label, value }) => (
          <View key={label.id} style={[styles.box, styles.tile]}>
            <TextRegular2Center style={styles.label}>{label}</TextRegular2Center>
            <TextMedium4Center>{describe(value, consumption)}</TextMedium4Center>
          </View>
        ))}
      </View>
      {(offPeak !== undefined || peak !== undefined) && (
        <View style={[styles.box, styles.rates]}>
          {rates.map(({ label, value }, place) => (
            <View key={label.id} style={[styles.column, place > 0 && styles.separated]}>
              <TextRegular2Center style={styles.label}>{label}</TextRegular2Center>
              <TextMedium3Center>{describe(value, consumption)}</TextMedium3Center>
            </View>
          ))}
        </View>
      )}
      <View style={styles.progress}>{isLoading && <IndeterminateLinearIndicator />}</View>
    </View>
  );
}

const HEIGHT = 100;

/**
 * `alignSelf: "stretch"` in tile and column overrides the centring of their row, so neighbours are
 * equally tall even when one label wraps.
 */
const styles = StyleSheet.create({
  card: { width: "100%", gap: size.ss6 },
  row: { flexDirection: "row", alignItems: "center", gap: size.ss6 },
  rates: { flexDirection: "row", alignItems: "center", padding: size.ss4 },
  // Larger texts need more.
  box: { minHeight: HEIGHT, borderRadius: size.br2, backgroundColor: theme.colors.chalk },
  tile: {
    flex: 1,
    alignSelf: "stretch",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    padding: size.ss4,
  },
  column: {
    flex: 1,
    alignSelf: "stretch",
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss2,
    paddingHorizontal: size.ss2,
  },
  separated: { borderLeftWidth: 2, borderLeftColor: theme.colors.stone },
  label: { color: theme.colors.evening },
  /** Keeps its place, so that nothing moves once everything is there. */
  progress: { width: "100%", height: 4 },
});
