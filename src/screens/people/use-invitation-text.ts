import { useSelector } from "react-redux";
import { keypadMessages } from "@/parts/people/messages";
import { getAppUrl } from "@/state/config/selectors";
import { formatMessage } from "@/texts/format-message";

/** Writes what an invitation says in front of its link. */
export function useInvitationText() {
  const appUrl = useSelector(getAppUrl);
  return (recipient: string) => formatMessage(keypadMessages.smsCopy, { recipient, appUrl });
}
