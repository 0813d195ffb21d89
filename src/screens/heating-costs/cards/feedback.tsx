import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { Spacer } from "@/components/screen/spacer";
import { useShown } from "@/parts/heating-costs/use-shown";
import { requestToast } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import * as tracking from "@/state/heating-costs/tracking";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { feedbackMessages as messages } from "./messages";

const { TRACKING_SCREEN_NAME } = tracking;

interface AnswerProps {
  message: MessageDescriptor;
  /** Missing as long as the user hasn't answered. */
  isChosen?: boolean;
  onPress: () => void;
}

/** Once there is an answer, neither of them can be given. */
function Answer({ message, isChosen, onPress }: AnswerProps) {
  const Member = isChosen ? Button : Button.Secondary;
  return (
    <Member
      message={message}
      onPress={isChosen === undefined ? onPress : undefined}
      isDisabled={isChosen === false}
      isXtraSmall
      fluidWidth
      hasNoMargin
    />
  );
}

interface FeedbackProps {
  /** A month such as "2024-11". */
  month: string;
  isVisible: boolean;
}

/** Asks once whether a month has cost what the user had expected. */
export const Feedback = memo(function Feedback({ month, isVisible }: FeedbackProps) {
  const dispatch = useDispatch();
  const [isExpected, setIsExpected] = useState<boolean>();
  useShown(isVisible, () =>
    dispatch(trackAction(TRACKING_SCREEN_NAME, tracking.TRACK_COST_TRACKER_FEEDBACK_REQUESTED)),
  );
  const answer = (value: boolean) => {
    setIsExpected(value);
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
        <Answer message={messages.yes} isChosen={isExpected} onPress={() => answer(true)} />
        <Answer
          message={messages.no}
          isChosen={isExpected === undefined ? undefined : !isExpected}
          onPress={() => answer(false)}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: "center", padding: size.ss9 },
  answers: { width: "100%", minHeight: 48, flexDirection: "row", gap: size.ss6 },
});
