import { useDispatch } from "react-redux";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { openWebSSO } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { lightsMessages as messages } from "../settings-messages";

interface LightsActionSheetProps {
  isVisible: boolean;
  onClose: () => void;
}

/** Where the devices of the home join its alarm. */
const addDevices = () =>
  corvelNavigate.showModal(screenIds.installKeepward, { initialState: "EXISTING_DEVICE" });

/** Leads to lights for an alarm without any. */
export function LightsActionSheet({ isVisible, onClose }: LightsActionSheetProps) {
  const dispatch = useDispatch();
  const shop = String(useStored(getConfig, "webshop:lights") ?? "");
  const addLights = () => {
    void addDevices();
    onClose();
  };
  const buyLights = () => {
    onClose();
    dispatch(openWebSSO(shop));
  };
  return (
    <IconTextActionSheet
      isVisible={isVisible}
      onClose={onClose}
      hideA11yCloseBtn
      icon="UNAVAILABLE"
      title={messages.lightsActionSheetTitle}
      body={messages.lightsActionSheetBody}
      buttons={[
        { title: messages.lightsActionSheetButton1, action: addLights, Component: Button.Secondary },
        { title: messages.lightsActionSheetButton2, action: buyLights, Component: Button.Sapphire },
      ]}
    />
  );
}
