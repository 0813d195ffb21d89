import { getActiveSensor, getIsMonitoringAll } from "@/state/audio-hub/monitoring";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";

const messages = defineMessages({
  monitoringOn: { id: "dashboard.quenta-card.monitoring.on", defaultMessage: "Monitoring on" },
  monitoringOff: { id: "dashboard.quenta-card.monitoring.off", defaultMessage: "Monitoring off" },
  DOG_BARK: { id: "dashboard.quenta-card.sensor.dog-barking", defaultMessage: "Dog Barking" },
  GLASS_BREAK: { id: "dashboard.quenta-card.sensor.glass-breaking", defaultMessage: "Glass Breaking" },
  SMOKE_CO: { id: "dashboard.quenta-card.sensor.smoke-co-alarm", defaultMessage: "Smoke / CO Alarm" },
});

const trackingEventIds = { TapHubOrbitCard: "TapHubOrbitCard" } as const;

function getMonitoringText(state: RootState, id: string): MessageDescriptor {
  if (!getIsMonitoringAll(state, { id })) return messages.monitoringOff;
  const { sensor = "" } = getActiveSensor(state, { id }) ?? {};
  return (messages as Record<string, MessageDescriptor | undefined>)[sensor] ?? messages.monitoringOn;
}

/** The part of the hub that listens for sounds. */
export function QuentaCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon="QUENTA"
      {...iconColours({ isOn: useStored(getIsMonitoringAll, { id }), isOnline }, "sapphire")}
      statusMessage={useStored(getMonitoringText, id)}
      trackingEventId={trackingEventIds.TapHubOrbitCard}
    />
  );
}
