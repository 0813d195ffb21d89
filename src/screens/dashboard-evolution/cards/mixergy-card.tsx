import { decimal, text } from "@/api/shapes";
import { mixergyHotWaterTank } from "@/nodes/features";
import { readersOf } from "@/nodes/readers";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { selectNodeById } from "@/state/nodes/selectors";
import { useNodePoll } from "@/state/nodes/use-node-poll";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";

const messages = defineMessages({
  boosting: { id: "dashboard.mixergy-card.boosting", defaultMessage: "Boosting" },
});

const trackingEventIds = { tapMixergyCard: "TapMixergyCard" } as const;

const tankReaders = readersOf(mixergyHotWaterTank, {
  charge: decimal,
  targetCharge: decimal,
  targetChargeSource: text,
});

const ofTank =
  <Name extends keyof typeof tankReaders>(name: Name) =>
  (state: RootState, id: string) =>
    tankReaders[name](selectNodeById(state, id)?.featureAttributes) as
      | ReturnType<(typeof tankReaders)[Name]>
      | undefined;

export const getCharge = ofTank("charge");
export const getTargetCharge = ofTank("targetCharge");
export const getTargetChargeSource = ofTank("targetChargeSource");
export const getIsBoostHeating = (state: RootState, id: string) =>
  getTargetChargeSource(state, id) === "BOOST" &&
  (getTargetCharge(state, id) ?? 0) > (getCharge(state, id) ?? 0);

/** The hot-water tank. */
export function MixergyCard({ id }: { id: string }) {
  useNodePoll(id);
  const charge = useStored(getCharge, id);
  const isBoosting = useStored(getIsBoostHeating, id);
  const chargeText = charge === undefined ? undefined : `${charge}%`;
  return (
    <StatusCard
      id={id}
      isOnline={useStored(getOnline, id)}
      icon="HOT_WATER"
      iconColor={isBoosting ? "white" : "midnight"}
      iconBackground={isBoosting ? "orange" : "chalk"}
      statusIcon={isBoosting ? "BOOST" : undefined}
      statusMessage={isBoosting ? messages.boosting : chargeText}
      trackingEventId={trackingEventIds.tapMixergyCard}
      opensOffline
      helpSpacing={4}
    />
  );
}
