import { IconWrapperTouchable, StyledIcon } from "@/components/screen/header-button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  history: { id: "ev-charger.history.icon", defaultMessage: "EV charger history" },
});

interface EVChargingHistoryIconProps {
  /** Of the charger. */
  id: string;
  uponNavigation?: () => void;
}

/** Leads from a header to what the charger has charged. */
export const EVChargingHistoryIcon = ({ id, uponNavigation }: EVChargingHistoryIconProps) => (
  <IconWrapperTouchable
    a11y={{ label: messages.history, role: "button" }}
    qa={["ev-charger", "history"]}
    onPress={() => {
      void corvelNavigate.push(screenIds.evChargerHistory, { id });
      uponNavigation?.();
    }}
  >
    <StyledIcon type="GRAPHS" />
  </IconWrapperTouchable>
);
