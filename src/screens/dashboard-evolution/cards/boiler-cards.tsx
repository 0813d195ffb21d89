import { boilerMessages } from "@/state/dashboard/messages";
import { getName, getOnline } from "@/state/dashboard-evolution/device-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";

const trackingEventIds = { tapHeatSageCard: "TapHeatSageCard" } as const;

function getIsFailing(state: RootState, id: string): boolean {
  const failure = getProductItemById(state, { id })?.props.failure as { failureStatus?: string } | undefined;
  return failure?.failureStatus === "FAILURE";
}

/** What watches the boiler. */
export function HeatSageCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const isFailing = useStored(getIsFailing, id);
  return (
    <StatusCard
      id={id}
      label={useStored(getName, id)}
      isOnline={isOnline}
      icon="HEAT_SAGE"
      {...iconColours({ isOn: isFailing, isOnline }, "cranberry")}
      statusMessage={isFailing ? boilerMessages.statusFailureTitle : boilerMessages.statusOkTitle}
      trackingEventId={trackingEventIds.tapHeatSageCard}
    />
  );
}

export function HeatPumpCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  return (
    <StatusCard
      id={id}
      label={useStored(getName, id)}
      isOnline={isOnline}
      icon="HVAC"
      {...iconColours({ isOn: false, isOnline }, "orange")}
      trackingEventId="TapHeatPumpCard"
    />
  );
}
