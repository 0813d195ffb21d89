/*
 * Takes a code by SMS, authenticator or email and sends it to the store, which answers through
 * callbacks and selectors. A refusal comes back as an error for the form, while a success shows in
 * the signed-in selector and leads home. Requests for another code go either straight out or
 * through the sheet, with a waiting time for codes that were sent. Both exported screens are this
 * one component, differing in a single flag.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { CodeForm } from "@/parts/verification-code/code-form";
import { messages } from "@/parts/verification-code/messages";
import {
  getOneMinuteFromNowAsTimestamp,
  isLessThan60SecondsFromLastResend,
} from "@/parts/verification-code/resend-wait";
import { requestAlert } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, screenIds as trackedIds } from "@/state/analytics/screen-names";
import {
  resendCode,
  setMFAChallengeRequested,
  submitEmailOTPCode,
  submitMFACode,
} from "@/state/application/actions";
import {
  getIsAppReadyLoggedIn,
  getIsAuthenticatorAsked,
  getIsEmailOTPLoginChallengeRequested,
} from "@/state/application/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { ResendCodeActionSheet } from "./resend-code-action-sheet";
import { useOnRise } from "./use-on-rise";

/** What the user is told of a refused code, by the identity service's word for it. */
const refusals: Partial<Record<string, MessageDescriptor>> = {
  CodeMismatchException: messages.wrongCode,
  ExpiredCodeException: messages.expiredCode,
  NotAuthorizedException: messages.expiredCode,
  LimitExceededException: messages.tooManyAttempts,
  TooManyRequestsException: messages.tooManyAttempts,
};

/** Takes the code that completes a sign-in. */
function VerificationCode({ isEmail = false }: { isEmail?: boolean }) {
  const dispatch = useDispatch();
  const isSignedIn = useSelector(getIsAppReadyLoggedIn);
  const isEmailCodeRequested = useSelector(getIsEmailOTPLoginChallengeRequested);
  // On the email screen the email wins, even if the store still says that an authenticator was
  // asked.
  const isAuthenticator = useSelector(getIsAuthenticatorAsked) && !isEmail;
  const [isChecking, setIsChecking] = useState(false);
  const [error, setError] = useState<MessageDescriptor>();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // Passed as a function, so React calls it once at the first render. The wait thus begins as the
  // screen opens, and rendering again doesn't extend it.
  const [resendAllowedSince, setResendAllowedSince] = useState(getOneMinuteFromNowAsTimestamp);
  useTrackView(trackedIds.mfaLoginVerificationCode);

  // The sign-in screen is covered and hears nothing of what follows.
  useOnRise(isSignedIn, () => void corvelNavigate.goHome());
  // The email screen is left out, since it would otherwise navigate to itself.
  useOnRise(
    isEmailCodeRequested && !isEmail,
    () => void corvelNavigate.pushOrPopToRoute(screenIds.mfaEmailVerificationCode),
  );
  // Withdraws the request when the screen goes away. The sign-in screen reacts only to a change to
  // true, so a flag left standing would keep the next challenge from opening this screen.
  useEffect(() => () => void dispatch(setMFAChallengeRequested(false)), [dispatch]);

  const submit = (code: string) => {
    setIsChecking(true);
    const onError = (errorCode: string) => {
      // Only a refusal ends the checking state; after a success the form stays busy until the home
      // takes over.
      setIsChecking(false);
      // The copy makes each refusal a new object. Two wrong codes in a row give the same message,
      // and setting the same object again would be no change to React. A code missing from the
      // table gets the general message.
      setError({ ...(refusals[errorCode] ?? messages.unknownError) });
    };
    dispatch((isEmail ? submitEmailOTPCode : submitMFACode)({ code, onError }));
  };
  const send = (by: "sms" | "email") => {
    setIsSheetOpen(false);
    // The wait starts before the outcome is known, so that quick taps don't send several codes;
    // onDone ends it again if nothing was sent.
    setResendAllowedSince(getOneMinuteFromNowAsTimestamp());
    dispatch(trackAction(trackedIds.mfaLoginVerificationCode, eventIds.tapResendCode));
    // An email asked for on the SMS screen brings no alert, as the email request in the store
    // moves the user on to the other screen.
    const onDone = (isSent: boolean) => {
      // Nothing was sent, so there is nothing to wait for.
      if (!isSent) setResendAllowedSince(0);
      else if (isEmail || by === "sms") dispatch(requestAlert({ text: messages.resent }));
    };
    dispatch(resendCode({ by, onDone }));
  };
  const askForAnother = () => {
    // Comes before the check of the wait, because an authenticator's code was never sent and there
    // is nothing to wait for. The sheet then offers email alone.
    if (isAuthenticator) {
      setIsSheetOpen(true);
    } else if (isLessThan60SecondsFromLastResend(resendAllowedSince)) {
      dispatch(trackAction(trackedIds.mfaLoginVerificationCode, eventIds.tapResendInWaitLimit));
      dispatch(requestAlert({ text: messages.wait }));
    } else if (isEmail) {
      // On the email screen there is no choice to make, so the code goes out without the sheet.
      send("email");
    } else {
      setIsSheetOpen(true);
    }
  };
  const explanation = isAuthenticator ? messages.inAuthenticator : messages.sentBySms;
  return (
    <>
      <CodeForm
        explanation={isEmail ? messages.sentByEmail : explanation}
        isChecking={isChecking}
        error={error}
        clearError={() => setError(undefined)}
        onSubmit={submit}
        onResend={askForAnother}
        qaName="screen.verification-code"
      />
      <ResendCodeActionSheet
        isVisible={isSheetOpen}
        isSmsOffered={!isAuthenticator}
        onClose={() => setIsSheetOpen(false)}
        onResend={() => send("sms")}
        onEmail={() => send("email")}
      />
    </>
  );
}

/**
 * Each route needs a component that works without props, so the flag is fixed here and not passed
 * in by the navigation.
 */
export const SMSVerification = () => <VerificationCode />;
export const EmailVerification = () => <VerificationCode isEmail />;
