/*
 * Puts together the heat pump page: header, alert and either a welcome or the history with its
 * controls. HistoryPage holds the chosen scale and measurement type, and the two pick one
 * component from the views table. The day on view is kept apart in useShownDay, so it survives a
 * change of scale. That hook turns the day into the period of the current scale, and a period
 * chosen in a view comes back through move. The welcome appears only once the measurements of the
 * last years were requested without failure and the store has none.
 */
import { DateTime } from "luxon";
import { type ComponentType, useEffect, useState } from "react";
import { ScrollView, StyleSheet, type ViewProps } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Container as Page } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { chartBottomScreenPadding } from "@/parts/history/chart-geometry";
import { WhileInHome } from "@/parts/support/while-in-home";
import { lockOrientation } from "@/phone/orientation";
import { openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { getHeatPumpYearData } from "@/state/heat-pump/selectors";
import { getHomeZone, getStartOfTodayMoment } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Controls } from "./controls";
import { DayEnergyHistory } from "./day/energy-history";
import { DayTemperatureHistory } from "./day/temperature-history";
import { type HistoryViewProps, useMeasurements } from "./history-frame";
import {
  getYearsRequest,
  WeekEnergyHistory,
  WeekTemperatureHistory,
  YearEnergyHistory,
  YearTemperatureHistory,
} from "./long/long-history";
import { pageMessages as messages } from "./messages";
import { useIsPortrait } from "./use-layout";
import {
  eventScreens,
  type MeasurementType,
  measurementTypes,
  type TimeScale,
  timeScales,
} from "./vocabulary";

/**
 * The switches report an index into these lists, so their order must be that of the tabs in
 * Controls.
 */
const scales = Object.values(timeScales);
const types = Object.values(measurementTypes);

/**
 * The record types demand a view for every pair, so a new scale or type won't compile until it has
 * its views.
 */
const views: Record<TimeScale, Record<MeasurementType, ComponentType<HistoryViewProps>>> = {
  DAYS: { ENERGY: DayEnergyHistory, TEMPERATURE: DayTemperatureHistory },
  WEEKS: { ENERGY: WeekEnergyHistory, TEMPERATURE: WeekTemperatureHistory },
  YEARS: { ENERGY: YearEnergyHistory, TEMPERATURE: YearTemperatureHistory },
};

/** The page, with room below it. */
export const Container = ({ bottomMargin, ...props }: ViewProps & { bottomMargin: number }) => (
  <Page {...props} style={{ marginBottom: bottomMargin }} />
);

/** The day that the user looks at, with the week and the year that end with it. It is today until they choose another. */
function useShownDay() {
  const zone = useSelector(getHomeZone);
  // Selected as a number, which compares equal for the same day, while a new moment object
  // wouldn't.
  const today = useStored((state) => getStartOfTodayMoment(state).toMillis());
  // Undefined means today. The page then moves on by itself when the start of today in the store
  // changes.
  const [chosen, setChosen] = useState<number>();
  const at = (time: number) => DateTime.fromMillis(time, { zone });
  // Never later than today, whatever was chosen.
  const day = at(Math.min(chosen ?? today, today));
  return {
    zone,
    // A year is named by the month it ends with, so its period is the start of that month. For 10
    // March, days and weeks get 10 March and years get 1 March. The day itself stays as it was, so
    // going back to days shows 10 March again.
    getPeriod: (scale: TimeScale) => day.startOf(scale === "YEARS" ? "month" : "day").toMillis(),
    /** Moves the day by as much as the user has moved the period. */
    move(from: number, to: number) {
      // The step is taken in calendar months and days, not in milliseconds, so it stays right when
      // the clock changes. With 31 March 2024 on view, going from the period of 1 March to that of
      // 1 February is one month back, which gives 29 February, the last day there is.
      const next = day.plus(at(to).diff(at(from), ["months", "days"])).toMillis();
      // Reaching today or going past it clears the choice, so the page follows today again.
      setChosen(next < today ? next : undefined);
    },
  };
}

/** Whether nothing was measured in the two years that end with a month. */
const getIsNew = (state: RootState, id: string, { periods }: { periods: readonly number[] }) =>
  periods.every((period) => getHeatPumpYearData(state, { id, period }).length === 0);

/** Stands for the history of a heat pump that has just come. */
function Welcome() {
  const dispatch = useDispatch();
  const shop = useStored(getConfigText, "help:webshopUrl");
  // Reports the welcome as a screen of its own.
  useTrackView(eventScreens.ZERO_DATA_SCREEN);
  return (
    <ScrollView contentContainerStyle={styles.welcome}>
      <TextMedium5Center role="heading">{messages.emptyDataTitle}</TextMedium5Center>
      <TextRegular3Center>{messages.emptyDataBody}</TextRegular3Center>
      {shop !== "" && (
        <Button message={messages.emptyDataButton} onPress={() => dispatch(openWeb(shop))} hasNoMargin />
      )}
    </ScrollView>
  );
}

interface HeatPumpControlProps {
  /** Of the heat pump. */
  id: string;
}

function HistoryPage({ id }: HeatPumpControlProps) {
  const [scale, setScale] = useState<TimeScale>(timeScales.DAYS);
  const [type, setType] = useState<MeasurementType>(measurementTypes.ENERGY);
  const { zone, getPeriod, move } = useShownDay();
  // The start of the current month, whatever day is on view, so that browsing doesn't change the
  // answer to whether the pump is new.
  const today = useStored((state) => getStartOfTodayMoment(state).startOf("month").toMillis());
  const isPortrait = useIsPortrait();
  // One request serves both steps below: it is what gets loaded, and its payload names the periods
  // that getIsNew looks up in the store.
  const lastYears = getYearsRequest(id, today, zone);
  const { hasFailed } = useMeasurements(lastYears);
  // An empty store alone proves nothing, as it is also empty before an answer or after a failure.
  // The comparison with false is strict, so an undefined hasFailed doesn't bring up the welcome.
  const isNew = useStored(getIsNew, id, lastYears.payload) && hasFailed === false;
  // Does its work only when the page closes: a view may have locked the screen upright, and the
  // next page mustn't inherit that.
  useEffect(() => () => lockOrientation("any"), []);
  const History = views[scale][type];
  // Also the starting point for move below, which needs the old period to tell how far the user
  // went.
  const period = getPeriod(scale);
  return (
    <Container bottomMargin={isPortrait ? 0 : chartBottomScreenPadding}>
      <Header
        title={messages.header}
        a11yFocusOnTitle
        onOpenSettingsOverride={() => void corvelNavigate.push(screenIds.heatPumpSettings, { deviceId: id })}
      />
      <Alert />
      {isNew ? (
        <Welcome />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <Controls
            selectedTimeScaleIndex={scales.indexOf(scale)}
            selectedMeasurementTypeIndex={types.indexOf(type)}
            onTimeScaleChange={(index) => setScale(scales[index] ?? scale)}
            onMeasurementTypeChange={(index) => setType(types[index] ?? type)}
          />
          <History
            key={`${scale} ${type}`}
            productId={id}
            currentPeriod={period}
            onChangePeriod={(next) => move(period, next)}
          />
        </ScrollView>
      )}
    </Container>
  );
}

/** What a heat pump has made of its energy, by day, week and year. */
export const HeatPumpControl = ({ id }: HeatPumpControlProps) => (
  <WhileInHome id={id}>
    <HistoryPage id={id} />
  </WhileInHome>
);

/**
 * With flexGrow the contents fill the screen when they are short, which lets the welcome stand in
 * the middle, and still scroll when they are long.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: size.ss5 },
  welcome: { flexGrow: 1, justifyContent: "center", gap: size.ss7, padding: size.ss8 },
});
