import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { messages } from "@/texts/general";
import type { AccountLink } from "./links";
import { StatusPage } from "./status-page";

export interface SuccessProps {
  /** Whether the home has the device already. The maker's account may have none. */
  isThere?: boolean;
}

export function SuccessPage({ link, isThere = true }: SuccessProps & { link: AccountLink }) {
  useTrackView(link.views.SYNCING_SUCCESS_SCREEN);
  const leave = () => void corvelNavigate.popToRoot();
  const { title, body, notThereYet } = link.success;
  return (
    <StatusPage
      status="SUCCESS"
      picture={link.picture}
      title={title}
      body={isThere ? body : notThereYet}
      buttons={[{ text: messages.done, onPress: leave }]}
      onBack={leave}
    />
  );
}
