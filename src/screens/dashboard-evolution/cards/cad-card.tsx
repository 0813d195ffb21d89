import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";

const messages = defineMessages({
  monitoring: { id: "dashboard.cad-card.monitoring", defaultMessage: "Monitoring" },
});

const cadTrackingEventIds = { tapCadCard: "TapVoltbridgeCard" } as const;

/** The energy display. */
export function CadCard({ id }: { id: string }) {
  useNodePoll(id);
  const isOnline = useStored(getOnline, id);
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon="CAD"
      iconColor={isOnline ? "midnight" : "graphite"}
      iconBackground="chalk"
      statusMessage={messages.monitoring}
      trackingEventId={cadTrackingEventIds.tapCadCard}
    />
  );
}
