import { ScrollView } from "react-native";
import { useDispatch } from "react-redux";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { forecastMessages as messages } from "@/parts/heating/cost-messages";
import { useZone } from "@/parts/heating-costs/use-zone";
import { getInsights } from "@/state/heating-costs/actions";
import { INSIGHTS_SOURCE } from "@/state/heating-costs/constants";
import { TRACKING_SCREEN_NAME } from "@/state/heating-costs/tracking";
import { useFresh } from "@/state/use-fresh";
import { CarbonSavingsCard } from "./cards/carbon-savings-card";
import { InsightsCards } from "./cards/insights-cards";
import { SavingTipsCard } from "./cards/saving-tips-card";
import { ScheduleAssistCard } from "./cards/schedule-assist-card";

/** What a household can do for its heating while there is no forecast yet. */
export function BestNextAction({ id: given }: { id?: string }) {
  const dispatch = useDispatch();
  const id = useZone(given);
  const isVisible = useIsScreenVisible();
  useFresh(() => dispatch(getInsights({ source: INSIGHTS_SOURCE })));
  return (
    <Screen title={messages.cta} a11yFocusOnTitle hideSettings contentAlignment="stretch">
      <ScrollView showsVerticalScrollIndicator={false}>
        <WidthContainer>
          <InsightsCards id={id} isVisible={isVisible} />
          <SavingTipsCard id={id} isVisible={isVisible} />
          <ScheduleAssistCard id={id} screenName={TRACKING_SCREEN_NAME} />
          <CarbonSavingsCard isVisible={isVisible} />
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}
