/*
 * Writes costs and amounts of energy as text, and finds and shows the total and average of a
 * period. `findFigures` takes them from the measurements, and `PeriodFigures` lays them out: one
 * figure for a day, two side by side for longer periods. A figure that is undefined passes through
 * both steps and ends as dashes, so it can be told from a real zero.
 */
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { SummaryValue } from "@/components/charts/summary-board";
import { HistorySummary } from "@/parts/history/history-summary";
import { Periods, type PeriodType, type Unit } from "@/state/energy-display/constants";
import type { MeterMeasurements } from "@/state/energy-display/reducer";
import { costBarChartLabel, sumObjectValues } from "@/state/energy-display/series";
import { meanOfWhole } from "@/state/whole-periods";
import { formatNumber, writeNumber } from "@/texts/numbers";
import { TextMedium6, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { pageMessages as messages } from "./messages";

export const CURRENCY = "£";

/** As "£1.20" of a cost in pence, or "3.4 kWh". */
export const formatFigure = (value: number, unit: Unit) =>
  unit === "GBP" ? costBarChartLabel(value, CURRENCY) : `${formatEnergy(value)} kWh`;
/** The more there is, the less its decimals matter. */
const formatEnergy = (value: number) => {
  // No decimals from 100 on, one from 10 on and two below that, as in 250, 12.5 and 3.45.
  if (value >= 100) return formatNumber(value, 0);
  return formatNumber(value, value >= 10 ? 1 : 2);
};
/** For the marks of an axis, which are round numbers. */
export const formatMark = (value: number, unit: Unit) =>
  unit === "GBP" ? formatFigure(value, unit) : `${writeNumber(Number(value.toFixed(2)))} kWh`;

const NOTHING = "--";

function Figure({ value, unit, qaName }: { value?: number; unit: Unit; qaName: string }) {
  // Compared with undefined and not by truth, since 0 is a figure to be shown.
  if (value === undefined) return <TextMedium6>{NOTHING}</TextMedium6>;
  // Energy is split so that the unit can stand smaller beside its number; a cost is one text with
  // its sign.
  if (unit === "KWH")
    return <SummaryValue values={{ larger: formatEnergy(value), smaller: "kWh" }} qaName={qaName} />;
  return <TextMedium6 {...getA11yQAProps(qaName)}>{costBarChartLabel(value, CURRENCY)}</TextMedium6>;
}

/** The sum and the mean of a period; nothing as long as it wasn't read. */
export function findFigures(
  period: PeriodType,
  unit: Unit,
  data: MeterMeasurements,
  meter: { timezone: string; since?: number },
): { total?: number; average?: number } {
  switch (period) {
    case Periods.DAY:
      // A day has no average, in line with the single figure that `PeriodFigures` shows for it.
      return { total: data.dayTotal?.[unit] };
    case Periods.WEEK: {
      // Unlike the other periods, a week has no total of its own in the data, so both figures are
      // worked out from its days.
      const days = data.week?.[unit] ?? [];
      // The helper takes an object, so the days are keyed by their timestamps. Two entries with
      // the same timestamp would count once, with the later value.
      const total = sumObjectValues(
        Object.fromEntries(days.map(({ timestamp, value }) => [timestamp, value])),
      );
      // The time zone and `since` of the meter go along, as the mean depends on where days begin
      // and on when measuring did.
      return { total, average: meanOfWhole(days, { ...meter, unit: "day" }) };
    }
    case Periods.MONTH:
      // Month and year come with their figures ready. The average is per day for a month but per
      // month for a year, which the labels in `PeriodFigures` have to match.
      return { total: data.monthTotal?.[unit], average: data.monthAvgPerDay?.[unit] };
    case Periods.YEAR:
      return { total: data.yearTotal?.[unit], average: data.yearAvgPerMonth?.[unit] };
  }
}

interface PeriodFiguresProps {
  period: PeriodType;
  unit: Unit;
  total?: number;
  average?: number;
}

/** What a period has taken, and each of its days or months on average. */
export function PeriodFigures({ period, unit, total, average }: PeriodFiguresProps) {
  const label = unit === "GBP" ? messages.totalCost : messages.totalUsage;
  const sum = <Figure value={total} unit={unit} qaName="cad-total" />;
  // Returns before the summary of two, which would leave a day with dashes for its average.
  if (period === Periods.DAY) {
    return (
      <View style={styles.board}>
        <TextRegular2Center style={styles.label}>{label}</TextRegular2Center>
        {sum}
      </View>
    );
  }
  return (
    <HistorySummary
      leftLabel={label}
      leftMessage={sum}
      rightLabel={period === Periods.YEAR ? messages.avePerMonth : messages.avePerDay}
      rightMessage={<Figure value={average} unit={unit} qaName="cad-average" />}
    />
  );
}

const styles = StyleSheet.create({
  board: {
    alignItems: "center",
    gap: size.ss2,
    padding: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  label: { color: theme.colors.evening },
});
