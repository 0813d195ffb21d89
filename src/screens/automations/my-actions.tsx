import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { FloatingActionButton } from "@/components/controls/floating-action-button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getListedActions, getReasonForNoActions } from "@/parts/automations/action-facts";
import { MyActions as ActionList, ButtonPlace } from "@/parts/automations/action-list";
import { everything } from "@/parts/automations/filters";
import { resetActionSaveStatus } from "@/state/automations/editor-actions";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { DiscoverActions } from "./discover";
import { actionsMessages as messages } from "./messages";

const QA_NAME = "actions.my-actions";

const discover = () =>
  void corvelNavigate.showModal(screenIds.discoverActions, {
    currentFilter: everything,
    dismiss: () => void corvelNavigate.dismissModal(),
  });

/** All that the home does by itself. */
export const MyActions = () => (
  <ViewTracker name="actions.myActions">
    <Container {...getQAProps(QA_NAME)}>
      <Header
        title={messages.myActions}
        a11yTitle={messages.voiceoverMyActionsTitle}
        a11yBackMessage={messages.voiceoverMyActionsBackButton}
        a11yFocusOnTitle
        hideSettings
      />
      <Alert />
      <ActionList />
      <ButtonPlace>
        <FloatingActionButton
          qaName={QA_NAME}
          a11yMessage={messages.voiceoverDiscoverActionsButton}
          a11yHint={a11yMessages.a11yAddActions}
          onPress={discover}
          closedReason={useStored(getReasonForNoActions)}
        />
      </ButtonPlace>
    </Container>
  </ViewTracker>
);

const getHasActions = (state: RootState) => getListedActions(state).length > 0;

/** What the home does by itself, or what it could do, as long as it does nothing. */
export function Actions() {
  const dispatch = useDispatch();
  const hasActions = useStored(getHasActions);
  useEffect(() => void dispatch(resetActionSaveStatus()), [dispatch]);
  return hasActions ? <MyActions /> : <DiscoverActions currentFilter={everything} />;
}
