import { View } from "react-native";
import { useDispatch } from "react-redux";
import { Spacer } from "@/components/screen/spacer";
import { requestToast } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import { TextMedium4 } from "@/theme/text";
import { feedbackMessages as messages } from "./messages";
import { YesNo } from "./yes-no";

interface TipFeedbackProps {
  screenName: string;
  yesEvent: string;
  noEvent: string;
  tipName: string;
  /** There are several tips. */
  isPlural?: boolean;
}

/** Asks once whether an advice has helped. */
export function TipFeedback({ screenName, yesEvent, noEvent, tipName, isPlural = false }: TipFeedbackProps) {
  const dispatch = useDispatch();
  const answer = (value: boolean) => {
    const eventAttributes = { tipName };
    dispatch(trackAction(screenName, value ? yesEvent : noEvent, { eventAttributes }));
    const id = `${screenName}.feedback-given`;
    dispatch(requestToast({ id, message: messages.feedbackToast, isHappy: true }));
  };
  return (
    <View>
      <TextMedium4>{isPlural ? messages.titlePlural : messages.titleSingular}</TextMedium4>
      <Spacer size={6} />
      <YesNo
        yes={{ name: messages.yesButton, icon: "THUMB_UP", isIconOnly: true, isXSmall: true }}
        no={{ name: messages.noButton, icon: "THUMB_DOWN", isIconOnly: true, isXSmall: true }}
        onAnswer={answer}
      />
    </View>
  );
}
