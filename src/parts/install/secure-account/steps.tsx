import { mfaJourneyEntries } from "@/state/analytics/screen-names";
import type { Send } from "@/state/journeys/chart";
import { FailureScreen, SuccessScreen } from "./result-screens";
import { SecureQuestion } from "./secure-question";

// The same step of a journey, which switches two-factor authentication on by itself.

const journeyEntry = mfaJourneyEntries.keepward;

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
