/*
 * Asks for confirmation before a device is removed, and offers one or two ways to do so. Whether
 * onRemoveFromDashboard is given decides both the question and the number of buttons. The sheet
 * doesn't look at the list of excluded types itself, so callers have to ask the function for that
 * first.
 */
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { deviceTypeMessages } from "@/parts/install/device-names";
import { removalMessages as messages } from "@/state/dashboard/messages";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";

/**
 * Typed as plain strings so that includes accepts any type, not only those in the list.
 */
const WITHOUT_SHEET: string[] = [
  typeNames.CORVEL_CAMERA,
  typeNames.LEAK_SENSOR,
  typeNames.KEYPAD,
  typeNames.SIGNAL_BOOSTER,
  typeNames.HEATING,
  typeNames.THERMOSTAT,
  typeNames.BOILER_MODULE,
];

/** Some devices can only be removed in their settings. */
export const isRemoveDeviceActionSheetEnabledDeviceType = (type: string) => !WITHOUT_SHEET.includes(type);

interface RemoveDeviceActionSheetProps {
  isOpen: boolean;
  onCancel: () => void;
  /** Without it, a device can only be removed altogether. */
  onRemoveFromDashboard?: () => void;
  onRemoveFromAccount: () => void;
  deviceType: string;
  deviceName: string;
  deviceModel?: string;
  /** What else goes with the device. */
  warnings?: readonly MessageDescriptor[];
}

/** Asks before a device that can't be reached is removed. */
export function RemoveDeviceActionSheet(props: RemoveDeviceActionSheetProps) {
  const { deviceType: type, deviceName, deviceModel: model, onRemoveFromDashboard, warnings = [] } = props;
  // A type without a name of its own is shown as the raw type.
  const kind = deviceTypeMessages[type];
  const values = {
    deviceType: kind ? formatMessage(kind, { amount: 1, plural: false }) : type,
    deviceName: `'${deviceName}'`,
  };
  const confirmation = onRemoveFromDashboard
    ? messages.removeDeviceConfirmationDashboard
    : messages.removeDeviceConfirmation;
  const { Destructive: Component } = Button;
  // Stays undefined without the handler, and is then left out of the buttons below.
  const fromDashboard = onRemoveFromDashboard && {
    title: messages.removeDeviceFromDashboard,
    action: onRemoveFromDashboard,
    Component,
  };
  const fromAccount = {
    title: messages.removeDeviceFromAccount,
    action: props.onRemoveFromAccount,
    Component,
  };
  // The values go into a copy of the confirmation, so the shared message stays unchanged. The
  // warnings get none and must read well without them.
  return (
    <ActionSheet
      isModalVisible={props.isOpen}
      icon={productTypeToIcon({ type, model })}
      title={messages.removeDeviceTitle}
      content={[{ ...confirmation, values }, ...warnings]}
      buttons={[...(fromDashboard ? [fromDashboard] : []), fromAccount]}
      onClose={props.onCancel}
    />
  );
}
