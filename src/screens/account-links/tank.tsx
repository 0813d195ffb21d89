import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { BodyText } from "@/components/text/content-styles";
import { TextWithBold } from "@/components/text/text-with-bold";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { trackAction } from "@/state/analytics/actions";
import { getSupportNumber } from "@/state/config/selectors";
import { TextBold3 } from "@/theme/text";
import { CallActionSheet } from "./call-action-sheet";
import { tankLink as link } from "./links";
import { LoginPage } from "./login-page";
import { RegisterPage, type RegisterProps } from "./register-page";
import { SuccessPage, type SuccessProps } from "./success-page";
import { failureMessages, paragraphMessages, termsMessages } from "./tank-messages";
import { TermsPage } from "./terms-page";
import { eventActions } from "./tracking";

export const PrivacyPolicy = () => (
  <TermsPage link={link} title={termsMessages.title} accept={termsMessages.accept}>
    {Object.values(paragraphMessages).map((paragraph) => (
      <TextWithBold key={paragraph.id} message={paragraph} baseText={BodyText} activeText={TextBold3} />
    ))}
  </TermsPage>
);

export const MixergyLogin = () => <LoginPage link={link} />;
export const Register = (props: RegisterProps) => <RegisterPage link={link} {...props} />;
export const RegisterSuccess = (props: SuccessProps) => <SuccessPage link={link} {...props} />;

export function RegisterFailed() {
  const { SYNCING_FAILED_SCREEN } = link.views;
  useTrackView(SYNCING_FAILED_SCREEN);
  const dispatch = useDispatch();
  const phoneNumber = useSelector(getSupportNumber) ?? "";
  const sheet = useModalVisible(false);
  const toggleSheet = () => {
    dispatch(trackAction(SYNCING_FAILED_SCREEN, eventActions.CONTACT_CORVEL));
    sheet.toggle();
  };
  const tryAgain = () => void corvelNavigate.popTo(link.screens.login);
  const { title, body, tryAgainButton, contact, callLabel } = failureMessages;
  return (
    <>
      <StepPage
        status="ERROR"
        picture={link.picture}
        title={title}
        body={[body]}
        buttons={[
          { text: tryAgainButton, hint: a11yMessages.a11yContinue, onPress: tryAgain },
          // Not every country has a number to call.
          ...(phoneNumber
            ? [{ text: contact, hint: a11yMessages.a11yContinue, onPress: toggleSheet, isSecondary: true }]
            : []),
        ]}
        backAction={tryAgain}
      />
      <CallActionSheet
        isOpen={sheet.isVisible}
        phoneNumber={phoneNumber}
        label={callLabel}
        onCancel={toggleSheet}
      />
    </>
  );
}
