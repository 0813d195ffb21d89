import type { IconType } from "@/icons/glyphs";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { getStatus } from "@/state/ev-charger/selectors";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import { useStored } from "@/state/use-stored";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";
import type { Colour } from "../colours";

const evTrackingEventIds = { tapEvCard: "TapEvCard", tapEvCardResolve: "TapEvCardResolve" } as const;

const FAILING = ["OFFLINE", "UNAVAILABLE", "FAULTED", "NO_NETWORK", "FETCH_NODE_ERROR"];

interface IconConfig {
  icon: IconType;
  iconColor: Colour;
  iconBackground: Colour;
}

export function getIconConfig(status = ""): IconConfig {
  const icon = "EV_CHARGER2";
  if (status === "CHARGING") return { icon, iconColor: "white", iconBackground: "green" };
  return { icon, iconColor: FAILING.includes(status) ? "graphite" : "slate", iconBackground: "chalk" };
}

const messages = defineMessages({
  ready: { id: "dashboard.ev-card.ready", defaultMessage: "Ready" },
  charging: { id: "dashboard.ev-card.charging", defaultMessage: "Charging" },
});

interface StatusConfig {
  statusIcon?: IconType;
  statusIconColor?: Colour;
  statusMessage?: MessageDescriptor;
}

const ready: StatusConfig = {
  statusIcon: "CONNECTED2",
  statusIconColor: "slate",
  statusMessage: messages.ready,
};
const statuses: Record<string, StatusConfig | undefined> = {
  CHARGING: { statusIcon: "CHARGING", statusIconColor: "sapphire", statusMessage: messages.charging },
  AVAILABLE: ready,
  READY: ready,
};
export const getStatusConfig = (status = ""): StatusConfig => statuses[status] ?? {};

/** The charger of an electric car. */
export function EvCard({ id }: { id: string }) {
  useNodePoll(id);
  const status = useStored(getStatus, { id });
  return (
    <StatusCard
      id={id}
      isOnline={useStored(getOnline, id)}
      {...getIconConfig(status)}
      {...getStatusConfig(status)}
      trackingEventId={evTrackingEventIds.tapEvCard}
      resolveTrackingId={evTrackingEventIds.tapEvCardResolve}
      helpSpacing={4}
    />
  );
}
