import { memo, useState, useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { useTrackView } from "@/components/analytics/use-track-view";
import { ControlPlaceholder, LeftControl, RightControl } from "@/components/charts/period-controls";
import { useBox } from "@/components/layout-aware/layout-aware";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { useZone } from "@/parts/heating-costs/use-zone";
import { windowSize } from "@/phone/window";
import { getYear, getYearFromTimestamp } from "@/state/heating-costs/months";
import { getHeatingCostsMonths } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Figures } from "../figures";
import { PageCarousel } from "../page-carousel";
import { listPages } from "../tracker-pages";
import { yearMessages as messages } from "./messages";
import { SummaryChart } from "./summary-chart";
import { useYear, YearBoard } from "./year-board";
import { listMonthsOf } from "./year-figures";

const TRACKING_SCREEN_NAME = "heating.year-summary";
const HORIZONTAL_MARGIN = size.ss8;

const YearHeader = memo(({ year }: { year: number }) => (
  <View style={styles.year}>
    <TextMedium4 role="heading">{year}</TextMedium4>
    <Spacer size={8} />
  </View>
));

const Legend = ({ colour, name }: { colour: string; name: MessageDescriptor }) => (
  <View style={styles.legend}>
    <View style={[styles.dash, { backgroundColor: colour }]} />
    <TextRegular2>{name}</TextRegular2>
  </View>
);

interface YearPageProps {
  year: number;
  timezone: string;
  onLeft?: () => void;
  onRight?: () => void;
}

function YearPage({ year, timezone, onLeft, onRight }: YearPageProps) {
  const months = useSelector(getHeatingCostsMonths);
  const { layout, box } = useBox();
  const { figures, spoken } = useYear(year);
  const { key, ...headline } = getA11yQAProps({ label: spoken, role: "image" }, "year-summary-headline");
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <WidthContainer style={styles.page}>
        <View style={styles.period}>
          {onLeft ? <LeftControl onPress={onLeft} /> : <ControlPlaceholder />}
          <YearHeader year={year} />
          {onRight ? <RightControl onPress={onRight} /> : <ControlPlaceholder />}
        </View>
        <View {...headline} key={key} style={styles.item}>
          <YearBoard {...figures} />
        </View>
        <View style={styles.legends}>
          <Legend colour={theme.colors.graphite} name={messages.legendBudget} />
          <Legend colour={theme.colors.sapphire} name={messages.legendSpend} />
          <Legend colour={theme.colors.cranberry} name={messages.legendOverspend} />
        </View>
        <View {...box} style={styles.chart}>
          {layout.width > 0 && (
            <SummaryChart
              data={listMonthsOf(year, months, timezone)}
              year={year}
              timezone={timezone}
              screenWidth={layout.width}
              horizontalMargin={HORIZONTAL_MARGIN}
            />
          )}
        </View>
      </WidthContainer>
    </ScrollView>
  );
}

function Years({ first }: { first?: number }) {
  const timezone = useSelector(getHomeZone);
  const months = listPages(useSelector(getHeatingCostsMonths), timezone);
  const years = [...new Set(months.map((month) => getYearFromTimestamp(month, timezone)))];
  const [chosen, setChosen] = useState(first);
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const wayTo = (year: number) => (years.includes(year) ? () => setChosen(year) : undefined);
  return (
    <PageCarousel
      pages={years}
      shown={years.find((year) => year === chosen) ?? getYear(timezone)}
      onShow={setChosen}
      width={width}
      render={(year) => (
        <YearPage year={year} timezone={timezone} onLeft={wayTo(year - 1)} onRight={wayTo(year + 1)} />
      )}
    />
  );
}

interface YearSummaryProps {
  /** The year to begin with; without it the present one. */
  year?: number;
}

/** A year of heating costs beside its budgets. */
export function YearSummary({ year }: YearSummaryProps) {
  useTrackView(TRACKING_SCREEN_NAME);
  return (
    <Screen title={messages.yearSummary} a11yFocusOnTitle hideSettings contentAlignment="stretch">
      <Figures id={useZone()}>
        <Years first={year} />
      </Figures>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: size.ss8 },
  period: { flexDirection: "row", justifyContent: "space-between", paddingTop: size.ss6 },
  year: { alignItems: "center", justifyContent: "center" },
  item: { paddingHorizontal: HORIZONTAL_MARGIN },
  legends: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: size.ss6,
    paddingVertical: size.ss7,
    paddingHorizontal: HORIZONTAL_MARGIN,
  },
  legend: { flexDirection: "row", alignItems: "center", gap: size.ss3 },
  dash: { width: 16, height: 7, borderRadius: 4 },
  chart: { minHeight: 400, paddingHorizontal: HORIZONTAL_MARGIN },
});
