/*
 * Holds the two pages that can end the set-up of the cost tracker: one for a missing forecast and
 * one that shows the budgets as a graph. Both track what the user does and lead back to the
 * checklist. The budget page alone marks the set-up as complete, so leaving the other page keeps
 * it open.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { Toaster } from "@/components/toast/toaster";
import { returnToChecklist } from "@/parts/heating-onboarding/return-to-checklist";
import { trackAction } from "@/state/analytics/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import { HCT_ONBOARDING_COMPLETE } from "@/state/app-settings/keys";
import { callPhone } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { get12MonthsForecastPairs } from "@/state/heating-costs/selectors";
import { eventIds, forecastErrorEvents, screenIds as views } from "@/state/heating-onboarding/tracking";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BudgetGraph } from "./budget-graph";
import { monthlyBudgetMessages as budgets, forecastErrorMessages as error } from "./budget-messages";

/** Says that there is no forecast, and who helps. */
export function ForecastUnableToGenerate() {
  const dispatch = useDispatch();
  // Comes from the config. Without a number the button for calling is left out, and "Not now" is
  // the one way on that the page offers.
  const number = useStored(getConfig, "troubleshooting:heatingCostTrackerSupportNumber");
  useTrackView(views.forecastError);
  const callUs = () => {
    dispatch(callPhone(String(number)));
    dispatch(trackAction(views.forecastError, forecastErrorEvents.callUs));
  };
  const leave = () => {
    returnToChecklist();
    dispatch(trackAction(views.forecastError, forecastErrorEvents.notNow));
  };
  return (
    <FormPage
      actions={
        <>
          {Boolean(number) && <Button message={error.forecastCallUs} onPress={callUs} />}
          <Button.Secondary message={error.forecastNotNow} onPress={leave} />
        </>
      }
    >
      <StatusCircle type="ERROR" />
      <TextMedium5 role="heading">{error.forecastUnableToGenerateTitle}</TextMedium5>
      <TextRegular3>{error.forecastUnableToGenerateDescription}</TextRegular3>
    </FormPage>
  );
}

/**
 * Covers the whole drawing, so the tooltip above the bars and the letters below them share this
 * height.
 */
const GRAPH_HEIGHT = 250;

/** Shows the budgets of the year ahead, and ends the set-up of the cost tracker. */
export function HeatingCostTrackerMonthlyBudgets() {
  const dispatch = useDispatch();
  const forecast = useSelector(get12MonthsForecastPairs);
  // Stays 0 until the container has been laid out, and the graph draws nothing for that. A later
  // layout, such as after turning the phone, sets it again and the graph is drawn anew.
  const [width, setWidth] = useState(0);
  // The setting is stored before the checklist comes back, so that the checklist can already find
  // the set-up complete.
  const finish = () => {
    dispatch(setAppSettings({ [HCT_ONBOARDING_COMPLETE]: true }));
    dispatch(trackAction(views.costTracker, eventIds.HCTProfileComplete));
    returnToChecklist();
  };
  return (
    <Screen hideSettings contentAlignment="stretch" qaName="screen.heating-cost-tracker-onboarding">
      <ResponsiveContainer onInnerLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <ScrollView contentContainerStyle={styles.page}>
          <BudgetGraph forecast={forecast} width={width} height={GRAPH_HEIGHT} />
          <Spacer size={8} />
          <View style={styles.texts}>
            <TextMedium5 role="heading">{budgets.monthlyBudgetHeader}</TextMedium5>
            <TextRegular3>{budgets.monthlyBudgetText}</TextRegular3>
          </View>
          <Button message={budgets.monthlyBudgetDone} onPress={finish} hasNoMargin />
        </ScrollView>
      </ResponsiveContainer>
      <Toaster />
    </Screen>
  );
}

/**
 * The page fills at least the height of the screen and the texts take up what is left over, which
 * pushes the button to the bottom. Longer content scrolls instead.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: size.ss8 },
  texts: { flexGrow: 1, gap: size.ss5, paddingBottom: size.ss8 },
});
