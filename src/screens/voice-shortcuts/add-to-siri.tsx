/*
 * Shows the page that follows the making of a quick action: a phrase page with a Siri row for that
 * action and a button that leaves for the actions. The action's id comes from the prop or, without
 * one, from the store's ordered list. The button and the back control share one way out.
 */
import { useState } from "react";
import { useStore } from "react-redux";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { BodyText, Title } from "@/components/text/content-styles";
import { goToActions } from "@/parts/automations/go-to-actions";
import { SiriRow } from "@/parts/voice-shortcuts/siri-row";
import { isActionQuickAction } from "@/state/automations/quick-actions";
import { getOrderedActionsList } from "@/state/automations/selectors";
import type { RootState } from "@/state/root-reducer";
import { messages } from "@/state/siri-shortcuts/messages";
import { PhrasePage } from "./phrase-page";

/** Offers a phrase for the quick action that was just made. Without its id that is the newest. */
export function AddToSiri({ actionId }: { actionId?: string }) {
  const { getState } = useStore<RootState>();
  // Read once, when the state starts, so a later change to the list can't switch the row to
  // another action while the page is open. If the list holds no quick action, this stays
  // undefined.
  const [newId] = useState(() => getOrderedActionsList(getState()).findLast(isActionQuickAction)?.id);
  const finish = () => void goToActions();
  // The editor behind it has done its work.
  useBackControl(finish);
  return (
    <Container>
      <Header hideBackButton hideSettings />
      <PhrasePage
        bottom={
          <>
            <SiriRow actionId={actionId ?? newId ?? ""} />
            <Button message={messages.finish} onPress={finish} />
          </>
        }
      >
        <Title role="heading">{messages.screenTitle}</Title>
        <BodyText>{messages.screenText}</BodyText>
      </PhrasePage>
    </Container>
  );
}
