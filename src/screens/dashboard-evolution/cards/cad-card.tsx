import { getName, getOnline } from "@/state/dashboard-evolution/device-readers";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";
import { useDevice } from "../use-device";
import { useNodePoll } from "../use-node-poll";

const messages = defineMessages({
  monitoring: { id: "dashboard.cad-card.monitoring", defaultMessage: "Monitoring" },
});

const cadTrackingEventIds = { tapCadCard: "TapVoltbridgeCard" } as const;

/** The energy display. */
export function CadCard({ id }: { id: string }) {
  useNodePoll(id);
  const isOnline = useDevice(getOnline, id);
  return (
    <StatusCard
      id={id}
      label={useDevice(getName, id)}
      isOnline={isOnline}
      icon="CAD"
      iconColor={isOnline ? "midnight" : "graphite"}
      iconBackground="chalk"
      statusMessage={messages.monitoring}
      trackingEventId={cadTrackingEventIds.tapCadCard}
    />
  );
}
