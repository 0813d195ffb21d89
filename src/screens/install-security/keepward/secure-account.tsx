/*
 * Connects the shared screens for securing an account to this journey, by turning their callbacks
 * into its events. The pages make no request themselves: GO_TO_MFA and RETRY lead to the actions
 * that do, and isDisabled comes back from the journey meanwhile.
 */
import { FailureScreen, SuccessScreen } from "@/parts/install/secure-account/result-screens";
import { SecureQuestion } from "@/parts/install/secure-account/secure-question";
import { mfaJourneyEntries } from "@/state/analytics/screen-names";
import type { Send } from "@/state/journeys/chart";

// The step in which the user secures their account. The journey itself switches two-factor authentication on.

const journeyEntry = mfaJourneyEntries.keepward;

/**
 * There is no way back from here, only on to the question about a professional.
 */
export const SecureSuccess = ({ send }: { send: Send }) => (
  <SuccessScreen journeyEntry={journeyEntry} goOn={() => send("PRO_INSTALL_QUESTION")} />
);

interface SecureStepProps {
  send: Send;
  /** While the service is asked. */
  isDisabled?: boolean;
}

export const SecureFailure = ({ send, isDisabled }: SecureStepProps) => (
  <FailureScreen
    journeyEntry={journeyEntry}
    back={() => send("BACK")}
    retry={() => send("RETRY")}
    isDisabled={isDisabled}
  />
);

/**
 * The answer sends the same event whether or not the number is verified; the GO_TO_MFA action
 * tells the two cases apart.
 */
export const SecureAccount = ({
  send,
  isPhoneVerified,
  isDisabled,
}: SecureStepProps & { isPhoneVerified: boolean }) => (
  <SecureQuestion
    isPhoneVerified={isPhoneVerified}
    isDisabled={isDisabled}
    answer={() => send("GO_TO_MFA", { send })}
    back={() => send("BACK")}
  />
);
