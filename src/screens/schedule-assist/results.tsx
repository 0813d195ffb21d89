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
import { SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID } from "@/state/alerts/ids";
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
  getIsOutdated,
} from "@/state/schedule-assist/selectors";
import { trackingEvents, trackingScreens } from "@/state/schedule-assist/tracking";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { CalendarPicture } from "./calendar-picture";
import { ScheduleCost } from "./cost-heads-up";
import { ScheduleAssistError } from "./error";
import { leaveFlow } from "./leave-flow";
import { resultsMessages as messages } from "./messages";
import { PageHeading } from "./page-heading";
import { HeatingCostTipCell } from "./tip-cell";
import { useStart } from "./use-start";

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

/** A notification may open the page when its calculation is gone, or while the next one runs. */
const getHasResults = (state: RootState) =>
  getHeatingScheduleCostStatusError(state) === null &&
  getHeatingScheduleCostStatus(state) === SCHEDULE_COST_STATUS.COMPLETED;

/** Has the costs read if that is wanted, and as long as there are none. Tells whether the first read is under way. */
function useCosts(refresh: boolean): boolean {
  const dispatch = useDispatch();
  const isLoading = useSelector(getIsLoadingScheduleCostStatus);
  const hasResults = useSelector(getHasResults);
  const [stage, setStage] = useState<"before" | "reading" | "read">(refresh ? "before" : "read");
  if (stage === "reading" && !isLoading) setStage("read");
  const read = () => {
    // A later read would forget which tips the user has switched on.
    if (stage === "read" && hasResults) return;
    dispatch(getHeatingCostScheduleCostStatus());
    if (stage === "before") setStage("reading");
  };
  useFresh(read, { failure: useSelector(getHeatingScheduleCostStatusError) });
  return stage !== "read";
}

/** The tips are about another week than the zone has now. */
function Outdated({ id, onStart }: { id: string; onStart: () => void }) {
  const { start, isStarting } = useStart(id);
  const calculateAgain = () => {
    onStart();
    start();
  };
  return (
    <>
      <View style={[styles.page, styles.centred, styles.content]}>
        <CalendarPicture />
        <PageHeading>{messages.outdatedTitle}</PageHeading>
        <TextRegular3Center>{messages.outdatedBody}</TextRegular3Center>
      </View>
      <CtaBox>
        <Button
          message={messages.calculateAgain}
          onPress={calculateAgain}
          isLoading={isStarting}
          hasNoMargin
        />
      </CtaBox>
    </>
  );
}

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
  const appliedReference = useStored(getAppliedReference, { id });
  // The next calculation begins by forgetting the last one.
  const [isStartedAnew, setIsStartedAnew] = useState(false);
  const isOfOtherWeek = useStored(getIsOutdated, { id }) && hasResults && !isReading;
  const isOutdated = isOfOtherWeek || isStartedAnew;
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

  if (!isReading && !hasResults && !isOutdated) return <ScheduleAssistError />;
  if (isApplying) return <Applying />;
  return (
    <Container>
      <Header title={scheduleAssistMessages.title} backAction={quit} hideSettings a11yFocusOnTitle />
      <Alert includedAlerts={[SCHEDULE_ASSIST_CALCULATING_ERROR_ALERT_ID]} />
      {isOutdated ? (
        <Outdated id={id} onStart={() => setIsStartedAnew(true)} />
      ) : (
        <>
          <View style={styles.page}>{isReading ? <Reading /> : <Tips />}</View>
          <CtaBox>
            <Button
              message={messages.apply}
              isDisabled={isReading || !chosen.includes("1") || chosen === appliedReference}
              onPress={apply}
              hasNoMargin
            />
          </CtaBox>
        </>
      )}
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
