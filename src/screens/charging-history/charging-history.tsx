/*
 * Shows the history of one charger on two tabs, one for activity and one for sums by period.
 * HistoryPage asks for the vehicles and tariffs, hands HeldFirst the callback that reads the
 * history, and passes the measured width down. Summary owns the period, the page and the unit on
 * view and gives them to both the switches and the carousel, so the two can't drift apart. Costs
 * need a tariff: without one, a prompt takes the place of the carousel.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useBox } from "@/components/layout-aware/layout-aware";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { MAX_WIDTH, WidthContainer } from "@/components/screen/width-container";
import { TabContainer } from "@/components/tabs/tab-container";
import { HistoryNotRead } from "@/parts/charging-history/charger-usage";
import { messages as shared } from "@/parts/charging-history/messages";
import { HeldFirst } from "@/parts/read-first/held-first";
import { WhileInHome } from "@/parts/support/while-in-home";
import { getChargingHistory } from "@/state/charging-history/actions";
import { type ChargingView, type Consumption, KWH, MONTH } from "@/state/charging-history/constants";
import * as selectors from "@/state/charging-history/selectors";
import { getTariffs } from "@/state/energy-tariffs/actions";
import { getElectricTariff } from "@/state/energy-tariffs/selectors";
import { getVehicles } from "@/state/ev-charger/actions";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { ActivityCarousel } from "./activity";
import { historyMessages as messages } from "./messages";
import { AddTariffPrompt } from "./nothing-to-show";
import { SummaryCarousel } from "./summary";
import { PeriodConsumptionSwitch } from "./switches";

interface EVChargerHistoryProps {
  /** Of the charger. */
  id: string;
  selectedPeriod?: ChargingView;
  selectedConsumption?: Consumption;
}

/**
 * What is left in first are the two selected props. They only seed the state on the first render,
 * so a later change of these props doesn't move the switches.
 */
function Summary({ id, viewWidth, ...first }: EVChargerHistoryProps & { viewWidth: number }) {
  const [period, setPeriod] = useState(first.selectedPeriod ?? MONTH);
  const [index, setIndex] = useState(0);
  const [consumption, setConsumption] = useState(first.selectedConsumption ?? KWH);
  const isLoading = useSelector(selectors.getIsLoading);
  // Matters for costs only. Energy is shown with or without a tariff.
  const hasTariff = useSelector(getElectricTariff) !== undefined;
  // An index belongs to the pages of one period. Without the reset, going from the sixth month
  // (index 5) to years would ask for a sixth year, and SummaryCarousel shows its empty notice for
  // a page that doesn't exist.
  const changePeriod = (next: ChargingView) => {
    setPeriod(next);
    setIndex(0);
  };
  return (
    <ScrollView>
      <WidthContainer style={styles.summary}>
        <PeriodConsumptionSwitch
          period={period}
          consumption={consumption}
          isLoading={isLoading}
          onPeriodTabChange={changePeriod}
          onConsumptionTabChange={setConsumption}
        />
        {hasTariff || consumption === KWH ? (
          <SummaryCarousel {...{ id, viewWidth, period, index, setIndex, consumption }} />
        ) : (
          <AddTariffPrompt />
        )}
      </WidthContainer>
    </ScrollView>
  );
}

/**
 * Kept apart from EVChargerHistory so that these hooks, and the requests they send, run only once
 * WhileInHome renders its children.
 */
function HistoryPage(props: EVChargerHistoryProps) {
  const { id } = props;
  const dispatch = useDispatch();
  const [currentTab, setCurrentTab] = useState(0);
  const { layout, box } = useBox();
  const isRead = useStored(selectors.getIsRead, { id });
  // Passed on as a failure only while nothing is loading, so an error still in the store doesn't
  // count during a new read.
  const hasFailed = useSelector(selectors.getHasError);
  const isLoading = useSelector(selectors.getIsLoading);
  const time = useStored(selectors.getHistoryTime, { id });
  useTrackView("ev-charger.history");
  // Runs on mount and again for another id. The history isn't requested here: that action goes to
  // HeldFirst as its read callback.
  useEffect(() => {
    dispatch(getVehicles({ id }));
    dispatch(getTariffs());
  }, [dispatch, id]);
  return (
    <Container>
      <Header title={messages.title} hideSettings a11yFocusOnTitle />
      <Alert />
      <View {...box} style={styles.page}>
        <HeldFirst
          isHeld={isRead}
          hasFailed={hasFailed && !isLoading}
          failure={shared.notRead}
          read={() => dispatch(getChargingHistory({ id }))}
        >
          <HistoryNotRead id={id} />
          <TabContainer
            tabTitles={[messages.activity, messages.summary]}
            currentTab={currentTab}
            onTabChangeEnd={setCurrentTab}
            qaName="ev-charger-history"
          >
            <ActivityCarousel id={id} timestamp={time} />
            <Summary {...props} viewWidth={Math.min(layout.width, MAX_WIDTH)} />
          </TabContainer>
        </HeldFirst>
      </View>
    </Container>
  );
}

/** What a charger has charged: each charge, and the sums of months and years. */
export const EVChargerHistory = (props: EVChargerHistoryProps) => (
  <WhileInHome id={props.id}>
    <HistoryPage {...props} />
  </WhileInHome>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  summary: { gap: size.ss6, paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
});
