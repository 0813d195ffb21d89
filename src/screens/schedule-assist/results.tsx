import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { SCHEDULE_COST_STATUS } from "@/api/schedule-costs";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { Toaster } from "@/components/toast/toaster";
import { trackAction, trackView } from "@/state/analytics/actions";
import type { RootState } from "@/state/root-reducer";
import {
  getHeatingCostScheduleCostStatus,
  getHeatingScheduleCostVariationAndApply,
} from "@/state/schedule-assist/actions";
import { applyingMessages, scheduleAssistMessages } from "@/state/schedule-assist/messages";
import {
  getAppliedReference,
  getHeatingScheduleCostStatus,
  getHeatingScheduleCostStatusError,
  getHeatingScheduleCostSummary,
  getHeatingScheduleCosts,
  getIsApplyingVariation,
  getIsLoadingScheduleCostStatus,
} from "@/state/schedule-assist/selectors";
import { trackingEvents, trackingScreens } from "@/state/schedule-assist/tracking";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { CalendarPicture } from "./calendar-picture";
import { ScheduleCost } from "./cost-heads-up";
import { ScheduleAssistError } from "./error";
import { leaveFlow } from "./leave-flow";
import { resultsMessages as messages } from "./messages";
import { PageHeading } from "./page-heading";
import { HeatingCostTipCell } from "./tip-cell";

const VIEW = trackingScreens.SCHEDULE_ASSIST_RESULTS_SCREEN_ID;

const Applying = () => (
  <Container isCentered style={styles.centred}>
    <CalendarPicture />
    <PageHeading>{applyingMessages.title}</PageHeading>
    <IndeterminateCircularIndicator />
  </Container>
);

const Reading = () => (
  <View style={styles.centred}>
    <IndeterminateCircularIndicator />
  </View>
);

function Tips() {
  const { tips } = useSelector(getHeatingScheduleCosts);
  return (
    <ScrollView>
      <WidthContainer style={styles.content}>
        <ScheduleCost />
        {tips.length === 0 && <TextRegular3Center>{messages.noTips}</TextRegular3Center>}
        {tips.map((tip) => (
          <HeatingCostTipCell key={tip.reference} item={tip} />
        ))}
      </WidthContainer>
    </ScrollView>
  );
}

/** Has the costs read again if that is wanted. Tells whether they are on their way. */
function useCosts(refresh: boolean): boolean {
  const dispatch = useDispatch();
  const isLoading = useSelector(getIsLoadingScheduleCostStatus);
  const [isAsked, setIsAsked] = useState(!refresh);
  useEffect(() => {
    if (refresh) dispatch(getHeatingCostScheduleCostStatus());
    setIsAsked(true);
  }, [refresh, dispatch]);
  return isLoading || !isAsked;
}

/** A notification may open the page when its calculation is gone, or while the next one runs. */
const getHasResults = (state: RootState) =>
  getHeatingScheduleCostStatusError(state) === null &&
  getHeatingScheduleCostStatus(state) === SCHEDULE_COST_STATUS.COMPLETED;

interface ScheduleAssistResultsProps {
  /** Of the heating product. */
  id: string;
  /** Whether the costs are to be read again. */
  refresh?: boolean;
}

/** What the zone's schedule costs, and the tips that make it cheaper. */
export function ScheduleAssistResults({ id, refresh = false }: ScheduleAssistResultsProps) {
  const dispatch = useDispatch();
  const isReading = useCosts(refresh);
  const hasResults = useSelector(getHasResults);
  const isApplying = useSelector(getIsApplyingVariation);
  const appliedReference = useSelector(getAppliedReference);
  const chosen = useSelector(getHeatingScheduleCostSummary)?.tipCombinationReference ?? "";

  useEffect(() => void dispatch(trackView(VIEW)), [dispatch]);
  const quit = () => {
    dispatch(trackAction(VIEW, trackingEvents.QUIT_SCHEDULE_ASSIST_RESULTS));
    leaveFlow();
  };
  useBackControl(quit);
  const apply = () => {
    dispatch(trackAction(VIEW, trackingEvents.APPLY_SCHEDULE_ASSIST_RESULTS));
    dispatch(getHeatingScheduleCostVariationAndApply({ id }));
  };

  if (!isReading && !hasResults) return <ScheduleAssistError />;
  if (isApplying) return <Applying />;
  return (
    <Container>
      <Header title={scheduleAssistMessages.title} backAction={quit} hideSettings a11yFocusOnTitle />
      <Alert includedAlerts={[]} />
      <View style={styles.page}>{isReading ? <Reading /> : <Tips />}</View>
      <CtaBox>
        <Button
          message={messages.apply}
          isDisabled={isReading || !chosen.includes("1") || chosen === appliedReference}
          onPress={apply}
          hasNoMargin
        />
      </CtaBox>
      <Toaster />
    </Container>
  );
}
ScheduleAssistResults.options = { popGesture: false };

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  centred: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss8 },
  content: { paddingHorizontal: size.ss8 },
});
