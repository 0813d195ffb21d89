/*
 * Tells the user that the accounts are linked and offers the way out. The text depends on whether
 * the device has already been found in the home, which useRegistration works out and passes along.
 */
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { messages } from "@/texts/general";
import type { AccountLink } from "./links";

export interface SuccessProps {
  /** Whether the home has the device already. The maker's account may have none. */
  isThere?: boolean;
}

/**
 * With isThere left out, the usual text is shown; only an explicit false brings the one that asks
 * for patience.
 */
export function SuccessPage({ link, isThere = true }: SuccessProps & { link: AccountLink }) {
  useTrackView(link.views.SYNCING_SUCCESS_SCREEN);
  // Leaves the whole flow at once. A single step back would return to a page of a registration
  // that is over, so the back action does the same as the button.
  const leave = () => void corvelNavigate.popToRoot();
  const { title, body, notThereYet } = link.success;
  return (
    <StepPage
      status="SUCCESS"
      picture={link.picture}
      title={title}
      body={[isThere ? body : notThereYet]}
      buttons={[{ text: messages.done, hint: a11yMessages.a11yContinue, onPress: leave }]}
      backAction={leave}
    />
  );
}
