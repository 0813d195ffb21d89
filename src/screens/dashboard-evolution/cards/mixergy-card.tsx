import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { getCharge, getIsBoostHeating } from "@/state/mixergy/selectors";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";

const messages = defineMessages({
  boosting: { id: "dashboard.mixergy-card.boosting", defaultMessage: "Boosting" },
});

const trackingEventIds = { tapMixergyCard: "TapMixergyCard" } as const;

/** The hot-water tank. */
export function MixergyCard({ id }: { id: string }) {
  useNodePoll(id);
  const charge = useStored(getCharge, { id });
  const isBoosting = useStored(getIsBoostHeating, { id });
  return (
    <StatusCard
      id={id}
      isOnline={useStored(getOnline, id)}
      icon="HOT_WATER"
      iconColor={isBoosting ? "white" : "midnight"}
      iconBackground={isBoosting ? "orange" : "chalk"}
      statusIcon={isBoosting ? "BOOST" : undefined}
      statusMessage={isBoosting ? messages.boosting : `${charge}%`}
      trackingEventId={trackingEventIds.tapMixergyCard}
      opensOffline
      helpSpacing={4}
    />
  );
}
