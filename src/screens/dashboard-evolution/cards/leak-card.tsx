import { isLeaking } from "@/nodes/sensors/leak-sensor";
import { getName, getOnline } from "@/state/dashboard-evolution/device-readers";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";

const messages = defineMessages({
  statusOk: { id: "dashboard.leak-card.status.ok", defaultMessage: "All okay" },
  statusHigh: { id: "dashboard.leak-card.status.high", defaultMessage: "High flow" },
  statusLow: { id: "dashboard.leak-card.status.low", defaultMessage: "Low flow" },
  offline: { id: "dashboard.leak-card.", defaultMessage: "offline" },
});

const trackingEventIds = { tapLeakCard: "TapLeakCard" } as const;

/** A leak that the user lets run is still one. */
const leaks: Record<string, MessageDescriptor | undefined> = {
  LOW: messages.statusLow,
  USER_OVERRIDE_LOW: messages.statusLow,
  HIGH: messages.statusHigh,
  USER_OVERRIDE_HIGH: messages.statusHigh,
};

const getLevel = (state: RootState, id: string) =>
  isLeaking(selectNodeById(state, id)?.featureAttributes) ?? "";

export function LeakCard({ id }: { id: string }) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  const leak = leaks[useStored(getLevel, id)];
  const text = leak ?? messages.statusOk;
  return (
    <StatusCard
      id={id}
      accessibilityLabel={[name, isOnline ? text : messages.offline]}
      isOnline={isOnline}
      icon="LEAK_SENSOR"
      {...iconColours({ isOn: leak !== undefined, isOnline }, "cranberry")}
      statusMessage={text}
      trackingEventId={trackingEventIds.tapLeakCard}
    />
  );
}
