import { requestToast } from "@/state/alerts/actions";
import { messages } from "./messages";

/** Two-factor authentication couldn't be switched on again. */
export const tellFailedAttempt = () =>
  requestToast({ id: "secure-failure.failed-attempt", message: messages.secureFailureToast, isHappy: false });
