import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { HeroPage } from "@/components/hero/hero-page";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { captureException } from "@/log/crash-reports";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { Emblem, ServiceBackdrop } from "@/parts/works-with/emblems";
import { showDialog } from "@/phone/dialogs";
import { CorvelHomeKit } from "@/phone/homekit";
import { openLink } from "@/phone/open-link";
import { unlink } from "@/state/homekit/actions";
import { messages as promptMessages } from "@/state/homekit/messages";
import { getHomeKitIsPaired, getHomekitUrl } from "@/state/homekit/selectors";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./messages";

const UNLINK = 1;

/** Takes the hub out of the phone's Home app. */
export function HomeKitUnlink() {
  const dispatch = useDispatch();
  const isPaired = useSelector(getHomeKitIsPaired);
  const helpUrl = useSelector(getHomekitUrl);
  const permission = useStored(getGuestPermissionKey, HOME_INSTALL_DEVICES);
  const sheet = useModalVisible(false);

  useEffect(() => {
    if (isPaired) CorvelHomeKit.initialize().catch((error) => captureException(error));
  }, [isPaired]);

  const ask = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.unlinkHomeKitAlertTitle),
      message: formatMessage(messages.unlinkHomeKitAlertBody),
      buttons: [formatMessage(promptMessages.cancel), formatMessage(messages.unlink)],
      destructive: UNLINK,
    });
    if (answer === UNLINK) sheet.open();
  };
  const confirm = () => {
    dispatch(unlink());
    sheet.close();
    void corvelNavigate.pop();
  };
  return (
    <>
      <HeroPage
        bgImage={<ServiceBackdrop name="homeKit" />}
        badge={<Emblem name="homeKit" size={96} isOnColour />}
        title={messages.unlinkTitle}
        description={[messages.unlinkBody]}
        buttons={
          <>
            <PermissionsAwareFeature permission={permission}>
              <Button message={messages.unlinkHomeKit} onPress={ask} hasNoMargin />
            </PermissionsAwareFeature>
            <Button.Secondary message={messages.needHelp} onPress={() => openLink(helpUrl)} hasNoMargin />
          </>
        }
      />
      <ActionSheet
        isModalVisible={sheet.isVisible}
        onClose={sheet.close}
        title={messages.unlinkHomeKit}
        content={[messages.unlinkHomeKitActionSheetBody]}
        buttons={[{ title: messages.unlink, action: confirm, Component: Button.Destructive }]}
      />
    </>
  );
}
