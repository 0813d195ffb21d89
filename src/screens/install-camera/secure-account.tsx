/*
 * Lets the user switch on two-factor authentication during a camera's set-up, and shows how that
 * went. The question page decides between proving the phone number, switching on and moving ahead;
 * the result pages lead onwards, back or to another try. Both places that switch on share one
 * hook, which blocks the buttons until the service answers. Each move goes through `updateStage`,
 * so the parent holds the current stage.
 */
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { closeVerification } from "@/parts/install/secure-account/close-verification";
import { tellFailedAttempt } from "@/parts/install/secure-account/failed-attempt";
import { FailureScreen, SuccessScreen } from "@/parts/install/secure-account/result-screens";
import { SecureQuestion } from "@/parts/install/secure-account/secure-question";
import { mfaJourneyEntries } from "@/state/analytics/screen-names";
import { setMFA } from "@/state/application/actions";
import { getIsMFAEnabled, getIsPhoneVerified } from "@/state/application/selectors";
import { useStored } from "@/state/use-stored";
import { getUserMobile } from "@/state/user/selectors";

// The step in which the user secures their account.

const journeyEntry = mfaJourneyEntries.camera;

/** Those between which this step leads. */
type Stage =
  "PRIVACY_POLICY" | "SECURE_ACCOUNT" | "SECURE_SUCCESS" | "SECURE_FAILURE" | "INSTALL_PROCESS_OVERVIEW";

interface StageProps {
  updateStage: (stage: Stage) => void;
}

/** Switches two-factor authentication on. Nothing else may be pressed meanwhile. */
function useSwitchOn() {
  const dispatch = useDispatch();
  const [isSaving, setIsSaving] = useState(false);
  const switchOn = (succeed: () => void, fail: () => void) => {
    // Unlocks before telling the caller, whatever the outcome, because a page may stay after a
    // failure and has to be usable again.
    const end = (tell: () => void) => () => {
      setIsSaving(false);
      tell();
    };
    // Comes before the dispatch, so that even an immediate answer leaves the page unlocked.
    setIsSaving(true);
    dispatch(setMFA(true, end(succeed), end(fail)));
  };
  return { isSaving, switchOn };
}

export function SecureAccount({ updateStage }: StageProps) {
  const isOn = useSelector(getIsMFAEnabled);
  const isPhoneVerified = useStored(getIsPhoneVerified);
  const mobile = useStored(getUserMobile);
  const { isSaving, switchOn } = useSwitchOn();
  const succeed = () => updateStage("SECURE_SUCCESS");
  const fail = () => updateStage("SECURE_FAILURE");

  const verify = () => {
    // Waits for the number page to close before changing the stage beneath it.
    const closeAnd = (go: () => void) => () => void closeVerification().then(go);
    void corvelNavigate.showModal(screenIds.accountVerifyNumber, {
      mobile,
      onGoBack: closeVerification,
      // The number page stays open until the service has answered; success and failure both close
      // it first.
      onPhoneVerified: () => switchOn(closeAnd(succeed), closeAnd(fail)),
      entryPoint: journeyEntry,
    });
  };
  const answer = () => {
    // The phone comes first: with an unverified number the user has to prove it even if the second
    // factor is already on.
    if (!isPhoneVerified) verify();
    else if (isOn) updateStage("INSTALL_PROCESS_OVERVIEW");
    else switchOn(succeed, fail);
  };
  return (
    <SecureQuestion
      isPhoneVerified={isPhoneVerified}
      isDisabled={isSaving}
      answer={answer}
      back={() => updateStage("PRIVACY_POLICY")}
    />
  );
}

export const SecureSuccess = ({ updateStage }: StageProps) => (
  <SuccessScreen journeyEntry={journeyEntry} goOn={() => updateStage("INSTALL_PROCESS_OVERVIEW")} />
);

export function SecureFailure({ updateStage }: StageProps) {
  const dispatch = useDispatch();
  const { isSaving, switchOn } = useSwitchOn();
  // A further failure keeps the user here with a message, as this already is the failure page.
  const tell = () => dispatch(tellFailedAttempt());
  return (
    <FailureScreen
      journeyEntry={journeyEntry}
      back={() => updateStage("SECURE_ACCOUNT")}
      retry={() => switchOn(() => updateStage("SECURE_SUCCESS"), tell)}
      isDisabled={isSaving}
    />
  );
}
