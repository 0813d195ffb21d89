import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { showDialog } from "@/phone/dialogs";
import { getHasSemiInstalledHueBridge, getHueBridgeId } from "@/state/devices/field-selectors";
import { leaveHueBridge } from "@/state/install-hue-bridge/actions";
import { installHueBridge } from "@/state/install-hue-bridge/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getGuestPermissionKey, getIsOpen } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { introMessages as messages } from "./messages";
import { picture } from "./picture";

const UNLINK = 1;

/** Links a light bridge, or unlinks the one that is there. */
export function BridgeIntro() {
  const send = useSend(installHueBridge);
  const id = useStored(getHueBridgeId);
  const isHalfInstalled = useStored(getHasSemiInstalledHueBridge);
  // A link can bring guests here, too.
  const permission = useStored(getGuestPermissionKey, HOME_INSTALL_DEVICES);
  const mayInstall = useStored(getIsOpen, HOME_INSTALL_DEVICES);
  const { deleteNodes, isLoading } = useDeleteNodes(id ? [id] : []);

  // Later on, a half-installed bridge is the one that this journey is about to link.
  const removeRest = useEffectEvent(() => {
    if (id && isHalfInstalled && mayInstall) void deleteNodes();
  });
  useEffect(() => removeRest(), []);

  const unlink = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.removeTitle),
      message: formatMessage(messages.removeText),
      buttons: [formatMessage(messages.cancel), formatMessage(messages.unlink)],
      destructive: UNLINK,
    });
    if (answer === UNLINK) await deleteNodes();
  };
  return (
    <StepPage
      picture={picture}
      title={messages.title}
      body={[messages.contentOne, messages.contentTwo]}
      buttons={[
        {
          ...(id
            ? { text: messages.unlink, onPress: () => void unlink(), isDestructive: true }
            : { text: messages.start, onPress: () => send("NEXT") }),
          isLoading,
          permission,
        },
      ]}
      backAction={() => void corvelNavigate.pop()}
    />
  );
}

/** Where the journey begins. It lasts as long as this page. */
export function InstallHueBridge() {
  const dispatch = useDispatch();
  useRoutedJourney(installHueBridge);
  useEffect(() => () => void dispatch(leaveHueBridge({ isQuit: false })), [dispatch]);
  return <BridgeIntro />;
}
