import { getOnline } from "@/state/heating-control/readers";
import { getStatus } from "@/state/heating-control/selectors";
import { holidayModeMessages } from "@/state/holiday-mode/messages";
import { getIsActive } from "@/state/holiday-mode/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";

const messages = defineMessages({
  title: { id: "dashboard.hotwater-card.title", defaultMessage: "Hot Water" },
  on: { id: "dashboard.hotwater-card.on", defaultMessage: "On" },
  off: { id: "dashboard.hotwater-card.off", defaultMessage: "Off" },
});

const hotWaterTrackingEventIds = {
  tapHotWaterCard: "TapHotWaterCard",
  tapHotWaterResolve: "TapHotWaterResolve",
} as const;

const getIsOn = (state: RootState, id: string) => getStatus(state, { id }) === "ON";

export function HotWaterCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const isOn = useStored(getIsOn, id);
  const isOnHoliday = useStored(getIsActive, id);
  const isActive = isOnline && isOn && !isOnHoliday;
  const status = isOn ? messages.on : messages.off;
  const restingColour = isOnline ? "midnight" : "graphite";
  return (
    <StatusCard
      id={id}
      label={messages.title}
      isOnline={isOnline}
      icon="HOT_WATER"
      iconColor={isActive ? "white" : restingColour}
      iconBackground={isActive ? "orange" : "chalk"}
      statusMessage={isOnHoliday ? holidayModeMessages.title : status}
      trackingEventId={hotWaterTrackingEventIds.tapHotWaterCard}
      resolveTrackingId={hotWaterTrackingEventIds.tapHotWaterResolve}
    />
  );
}
