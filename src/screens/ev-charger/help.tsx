import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { useCallSupport } from "@/parts/ev-charger/use-call-support";
import { openWeb } from "@/state/application/actions";
import { getConfig, getConfigText } from "@/state/config/selectors";
import { getStatus } from "@/state/ev-charger/selectors";
import { isFailing } from "@/state/ev-charger/statuses";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { settingsMessages as messages } from "./messages";

const hasTroubleshooting = (state: RootState, id: string) =>
  getConfig(state, "features:evChargerTroubleshooting") === true && isFailing(getStatus(state, { id }));

/** Offers answers, questions that find the fault of a charger that has one, and a call. */
export function EvChargerHelp({ id }: { id: string }) {
  const dispatch = useDispatch();
  const sheet = useModalVisible(false);
  const callSupport = useCallSupport();
  const faq = useStored(getConfigText, "help:evChargerFAQ");
  const canTroubleshoot = useStored(hasTroubleshooting, id);
  const closeAnd = (action: () => void) => () => {
    sheet.close();
    action();
  };
  const troubleshoot = () =>
    void corvelNavigate.push(screenIds.evChargerTroubleshooting, { startFromHelp: true, deviceId: id });
  return (
    <>
      <Button.Secondary message={messages.settingsHelp} icon="HELP" onPress={sheet.open} qaName="help" />
      <ActionSheet
        isModalVisible={sheet.isVisible}
        onClose={sheet.close}
        icon="HELP"
        title={messages.helpTitle}
        displayBigTitle
        content={[messages.helpBody]}
        buttons={[
          { title: messages.faqs, action: closeAnd(() => dispatch(openWeb(faq))) },
          ...(canTroubleshoot ? [{ title: messages.troubleshooting, action: closeAnd(troubleshoot) }] : []),
          ...(callSupport ? [{ title: messages.call, action: closeAnd(callSupport) }] : []),
        ]}
      />
    </>
  );
}
