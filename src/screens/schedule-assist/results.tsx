import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { trackAction, trackView } from "@/state/analytics/actions";
import {
  getHeatingCostScheduleCostStatus,
  getHeatingScheduleCostVariationAndApply,
} from "@/state/schedule-assist/actions";
import { applyingMessages, scheduleAssistMessages } from "@/state/schedule-assist/messages";
import {
  getAppliedReference,
  getHeatingScheduleCostStatusError,
  getHeatingScheduleCostSummary,
  getHeatingScheduleCosts,
  getIsApplyingVariation,
  getIsLoadingScheduleCostStatus,
} from "@/state/schedule-assist/selectors";
import { TextMedium4Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Calendar } from "./calendar";
import { ScheduleCost } from "./costs-heads-up";
import { ScheduleAssistError } from "./error";
import { leaveFlow } from "./leave-flow";
import { resultsMessages as messages } from "./messages";
import { HeatingCostTipCell } from "./tip-cell";

const VIEW = "ScheduleAssistMainPage";
const events = { APPLY: "ScheduleAssistApply", QUIT: "ScheduleAssistQuit" } as const;

const Applying = () => (
  <Container isCentered style={styles.centred}>
    <Calendar />
    <TextMedium4Center role="heading">{applyingMessages.title}</TextMedium4Center>
    <IndeterminateCircularIndicator />
  </Container>
);

function Tips() {
  const { tips } = useSelector(getHeatingScheduleCosts);
  if (useSelector(getIsLoadingScheduleCostStatus)) {
    return (
      <View style={styles.centred}>
        <IndeterminateCircularIndicator />
      </View>
    );
  }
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

interface ScheduleAssistResultsProps {
  /** Of the heating product. */
  id: string;
  /** Whether the costs are to be read again. */
  refresh?: boolean;
}

/** What the zone's schedule costs, and the tips that make it cheaper. */
export function ScheduleAssistResults({ id, refresh = false }: ScheduleAssistResultsProps) {
  const dispatch = useDispatch();
  const hasFailed = useSelector(getHeatingScheduleCostStatusError) !== null;
  const isApplying = useSelector(getIsApplyingVariation);
  const appliedReference = useSelector(getAppliedReference);
  const chosen = useSelector(getHeatingScheduleCostSummary)?.tipCombinationReference ?? "";

  useEffect(() => {
    dispatch(trackView(VIEW));
    if (refresh) dispatch(getHeatingCostScheduleCostStatus());
  }, [refresh, dispatch]);
  const quit = () => {
    dispatch(trackAction(VIEW, events.QUIT));
    leaveFlow();
  };
  useBackControl(quit);
  const apply = () => {
    dispatch(trackAction(VIEW, events.APPLY));
    dispatch(getHeatingScheduleCostVariationAndApply({ id }));
  };

  if (hasFailed) return <ScheduleAssistError />;
  if (isApplying) return <Applying />;
  return (
    <Container>
      <Header title={scheduleAssistMessages.title} backAction={quit} hideSettings a11yFocusOnTitle />
      <Alert includedAlerts={[]} />
      <View style={styles.page}>
        <Tips />
      </View>
      <WidthContainer style={styles.buttons}>
        <Button
          message={messages.apply}
          isDisabled={!chosen.includes("1") || chosen === appliedReference}
          onPress={apply}
          hasNoMargin
        />
      </WidthContainer>
      <Toaster />
    </Container>
  );
}
ScheduleAssistResults.options = { popGesture: false };

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  centred: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss8 },
  content: { paddingHorizontal: size.ss8 },
  buttons: { padding: size.ss8 },
});
