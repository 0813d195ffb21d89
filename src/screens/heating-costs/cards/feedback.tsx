import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Spacer } from "@/components/screen/spacer";
import { YesNo } from "@/parts/heating-costs/yes-no";
import { requestToast } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import * as tracking from "@/state/heating-costs/tracking";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { useShown } from "../use-shown";
import { feedbackMessages as messages } from "./messages";

const { TRACKING_SCREEN_NAME } = tracking;

interface FeedbackProps {
  /** A month such as "2024-11". */
  month: string;
  isVisible: boolean;
}

/** Asks once whether a month has cost what the user had expected. */
export const Feedback = memo(function Feedback({ month, isVisible }: FeedbackProps) {
  const dispatch = useDispatch();
  useShown(isVisible, () =>
    dispatch(trackAction(TRACKING_SCREEN_NAME, tracking.TRACK_COST_TRACKER_FEEDBACK_REQUESTED)),
  );
  const answer = (value: boolean) => {
    const event = value
      ? tracking.TRACK_COST_TRACKER_FEEDBACK_EXPECTATION_MET
      : tracking.TRACK_COST_TRACKER_FEEDBACK_EXPECTATION_NOT_MET;
    dispatch(trackAction(TRACKING_SCREEN_NAME, event, { eventAttributes: { month } }));
    const id = "heating-cost-tracker.feedback-given";
    dispatch(requestToast({ id, message: messages.toast, isHappy: true }));
  };
  return (
    <View style={styles.card}>
      <TextMedium3>{messages.title}</TextMedium3>
      <Spacer size={5} />
      <View style={styles.answers}>
        <YesNo
          yes={{ name: messages.yes, message: messages.yes, isXtraSmall: true }}
          no={{ name: messages.no, message: messages.no, isXtraSmall: true }}
          onAnswer={answer}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: "center", padding: size.ss9 },
  answers: { minHeight: 48 },
});
