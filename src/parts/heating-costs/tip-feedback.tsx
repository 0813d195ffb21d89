import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { Spacer } from "@/components/screen/spacer";
import type { IconType } from "@/icons/glyphs";
import { requestToast } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { feedbackMessages as messages } from "./messages";

interface TipFeedbackProps {
  screenName: string;
  yesEvent: string;
  noEvent: string;
  tipName: string;
  /** There are several tips. */
  isPlural?: boolean;
}

interface ThumbProps {
  icon: IconType;
  text: MessageDescriptor;
  /** Missing as long as the user hasn't answered. */
  isChosen?: boolean;
  onPress: () => void;
}

function Thumb({ icon, text, isChosen, onPress }: ThumbProps) {
  const Member = isChosen ? Button : Button.Secondary;
  return (
    <Member
      icon={icon}
      isIconOnly
      isXSmall
      fluidWidth
      hasNoMargin
      isDisabled={isChosen === false}
      onPress={isChosen === undefined ? onPress : undefined}
      a11yMessage={[text, isChosen && a11yMessages.a11ySelected]}
    />
  );
}

/** Asks once whether an advice has helped. */
export function TipFeedback({ screenName, yesEvent, noEvent, tipName, isPlural = false }: TipFeedbackProps) {
  const dispatch = useDispatch();
  const [isHelpful, setIsHelpful] = useState<boolean>();
  const answer = (value: boolean) => {
    setIsHelpful(value);
    const eventAttributes = { tipName };
    dispatch(trackAction(screenName, value ? yesEvent : noEvent, { eventAttributes }));
    const id = `${screenName}.feedback-given`;
    dispatch(requestToast({ id, message: messages.feedbackToast, isHappy: true }));
  };
  return (
    <View>
      <TextMedium4>{isPlural ? messages.titlePlural : messages.titleSingular}</TextMedium4>
      <Spacer size={6} />
      <View style={styles.buttons}>
        <Thumb icon="THUMB_UP" text={messages.yesButton} isChosen={isHelpful} onPress={() => answer(true)} />
        <Thumb
          icon="THUMB_DOWN"
          text={messages.noButton}
          isChosen={isHelpful === undefined ? undefined : !isHelpful}
          onPress={() => answer(false)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: "row", gap: size.ss6 } });
