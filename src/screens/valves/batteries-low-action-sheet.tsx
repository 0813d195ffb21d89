import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { openBatteryHelp, type ValveOnBatteries } from "./battery-help";
import { lowBatteriesMessages as messages } from "./messages";

interface BatteriesLowActionSheetProps extends ValveOnBatteries {
  isVisible: boolean;
  onClose: () => void;
}

/** Warns while a valve can still be controlled. */
export const BatteriesLowActionSheet = ({ isVisible, onClose, ...valve }: BatteriesLowActionSheetProps) => (
  <IconTextActionSheet
    isVisible={isVisible}
    onClose={onClose}
    icon="HEATING"
    title={messages.title}
    body={{ ...messages.description, values: { name: valve.name } }}
    buttons={[
      { title: messages.ok, action: onClose },
      {
        title: messages.help,
        action: () => {
          onClose();
          openBatteryHelp({ ...valve, showTip: true });
        },
        Component: Button.Secondary,
      },
    ]}
  />
);
