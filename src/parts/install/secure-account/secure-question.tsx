import { Question } from "../question";
import { messages } from "./messages";

interface SecureQuestionProps {
  isPhoneVerified: boolean;
  isDisabled?: boolean;
  answer: () => void;
  back: () => void;
}

/** Has the user switch two-factor authentication on. The codes take a number that is proved. */
export function SecureQuestion({ isPhoneVerified, isDisabled, answer, back }: SecureQuestionProps) {
  const { secureAccountSubtitlePhoneVerified, secureAccountSubtitle, verifyNow } = messages;
  return (
    <Question
      question={messages.secureAccountTitle}
      content={[{ message: isPhoneVerified ? secureAccountSubtitlePhoneVerified : secureAccountSubtitle }]}
      buttons={[
        { message: isPhoneVerified ? messages.continue : verifyNow, onPress: answer, isPrimary: true },
      ]}
      hasHorizontalButtons
      isDisabled={isDisabled}
      back={back}
      overrideBackButton
    />
  );
}
