import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { showDialog } from "@/phone/dialogs";
import { getHasSemiInstalledHueBridge, getHueBridgeId } from "@/state/devices/field-selectors";
import { leaveHueBridge } from "@/state/install-hue-bridge/actions";
import { installHueBridge } from "@/state/install-hue-bridge/journey";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { BridgePage } from "./bridge-page";
import { introMessages as messages } from "./messages";

/** Links a light bridge, or unlinks the one that is there. */
export function BridgeIntro() {
  const send = useSend(installHueBridge);
  const id = useStored(getHueBridgeId);
  const isHalfInstalled = useStored(getHasSemiInstalledHueBridge);
  const { deleteNodes, isLoading } = useDeleteNodes(id ? [id] : []);

  // Later on, a half-installed bridge is the one that this journey is about to link.
  const removeRest = useEffectEvent(() => {
    if (id && isHalfInstalled) void deleteNodes();
  });
  useEffect(() => removeRest(), []);

  const unlink = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.removeTitle),
      message: formatMessage(messages.removeText),
      buttons: [formatMessage(messages.cancel), formatMessage(messages.unlink)],
    });
    if (answer === 1) await deleteNodes();
  };
  return (
    <BridgePage
      title={messages.title}
      body={[messages.contentOne, messages.contentTwo]}
      backAction={() => void corvelNavigate.pop()}
    >
      {id ? (
        <Button.Destructive message={messages.unlink} onPress={unlink} isLoading={isLoading} hasNoMargin />
      ) : (
        <Button message={messages.start} onPress={() => send("NEXT")} isLoading={isLoading} hasNoMargin />
      )}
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
