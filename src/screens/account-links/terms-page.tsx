import type { ReactNode } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import type { MessageDescriptor } from "@/texts/messages";
import type { AccountLink } from "./links";

interface TermsPageProps {
  link: AccountLink;
  title: MessageDescriptor;
  accept: MessageDescriptor;
  children: ReactNode;
}

/** Says what a link means, before the user signs in with the maker. */
export function TermsPage({ link, title, accept, children }: TermsPageProps) {
  useTrackView(link.views.TERMS_SCREEN);
  const goOn = () => void corvelNavigate.push(link.screens.login);
  return (
    <StepPage
      title={title}
      buttons={[{ text: accept, hint: a11yMessages.a11yContinue, onPress: goOn }]}
      backAction={() => void corvelNavigate.pop()}
    >
      {children}
    </StepPage>
  );
}
