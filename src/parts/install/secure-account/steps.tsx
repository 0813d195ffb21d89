import { mfaJourneyEntries } from "@/state/analytics/screen-names";
import type { Send } from "@/state/journeys/chart";
import { FailureScreen, SuccessScreen } from "./result-screens";

// The same ends for a journey, which switches two-factor authentication on by itself.

const journeyEntry = mfaJourneyEntries.keepward;

export const SecureSuccess = ({ send }: { send: Send }) => (
  <SuccessScreen journeyEntry={journeyEntry} goOn={() => send("PRO_INSTALL_QUESTION")} />
);

export const SecureFailure = ({ send }: { send: Send }) => (
  <FailureScreen journeyEntry={journeyEntry} back={() => send("BACK")} retry={() => send("RETRY")} />
);
