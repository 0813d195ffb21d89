import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import { Button } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { showDialog } from "@/phone/dialogs";
import { getHasSemiInstalledHueBridge, getHueBridgeId } from "@/state/devices/field-selectors";
import { leaveHueBridge } from "@/state/install-hue-bridge/actions";
import { installHueBridge } from "@/state/install-hue-bridge/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getHomePermissionKey, hasPermission, hasPermissionsDocument } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { BridgePage } from "./bridge-page";
import { introMessages as messages } from "./messages";

/** A link can bring guests here, too. */
const getMayInstall = (state: RootState) =>
  !hasPermissionsDocument(state) || hasPermission(state, getHomePermissionKey(state, HOME_INSTALL_DEVICES));

const UNLINK = 1;

/** Links a light bridge, or unlinks the one that is there. */
export function BridgeIntro() {
  const send = useSend(installHueBridge);
  const id = useStored(getHueBridgeId);
  const isHalfInstalled = useStored(getHasSemiInstalledHueBridge);
  const permission = useStored(getHomePermissionKey, HOME_INSTALL_DEVICES);
  const mayInstall = useStored(getMayInstall);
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
    <BridgePage
      title={messages.title}
      body={[messages.contentOne, messages.contentTwo]}
      backAction={() => void corvelNavigate.pop()}
    >
      <PermissionsAwareFeature permission={permission}>
        {id ? (
          <Button.Destructive message={messages.unlink} onPress={unlink} isLoading={isLoading} hasNoMargin />
        ) : (
          <Button message={messages.start} onPress={() => send("NEXT")} isLoading={isLoading} hasNoMargin />
        )}
      </PermissionsAwareFeature>
    </BridgePage>
  );
}

/** Where the journey begins. It lasts as long as this page. */
export function InstallHueBridge() {
  const dispatch = useDispatch();
  useRoutedJourney(installHueBridge);
  useEffect(() => () => void dispatch(leaveHueBridge({ isQuit: false })), [dispatch]);
  return <BridgeIntro />;
}
