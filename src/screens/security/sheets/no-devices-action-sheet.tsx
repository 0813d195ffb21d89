/*
 * Tells the user that the alarm has no devices and offers to manage them or to ignore it. Both
 * buttons close the sheet through the caller, and managing then goes on to the devices screen.
 */
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { theme } from "@/theme/theme";
import { noDevicesMessages as messages } from "./messages";

interface NoDevicesActionSheetProps {
  isVisible: boolean;
  onClose: () => void;
}

/** An alarm without devices can't protect anything. */
export function NoDevicesActionSheet({ isVisible, onClose }: NoDevicesActionSheetProps) {
  const manageDevices = () => {
    onClose();
    void corvelNavigate.push(screenIds.devices);
  };
  const manage = { title: messages.button1, action: manageDevices };
  const ignore = { title: messages.button2, action: onClose, Component: Button.Secondary };
  // The way to the devices is offered only if that screen is in the screen table. Otherwise
  // "Ignore" stands alone, so no button leads nowhere.
  return (
    <IconTextActionSheet
      isVisible={isVisible}
      onClose={onClose}
      icon="EXCLAMATION"
      iconColor={theme.colors.cranberry}
      title={messages.title}
      body={messages.subtitle}
      buttons={screens.has(screenIds.devices) ? [manage, ignore] : [ignore]}
    />
  );
}
