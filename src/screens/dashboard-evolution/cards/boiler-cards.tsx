import { heatSageStatusMessages } from "@/state/boiler-monitor/messages";
import { getIsHSGFailing } from "@/state/boiler-monitor/selectors";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { useStored } from "@/state/use-stored";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";

const trackingEventIds = { tapHeatSageCard: "TapHeatSageCard" } as const;

/** What watches the boiler. */
export function HeatSageCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const isFailing = useStored(getIsHSGFailing, id);
  const { statusOkTitle, statusFailureTitle } = heatSageStatusMessages;
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon="HEAT_SAGE"
      {...iconColours({ isOn: isFailing, isOnline }, "cranberry")}
      statusMessage={isFailing ? statusFailureTitle : statusOkTitle}
      trackingEventId={trackingEventIds.tapHeatSageCard}
    />
  );
}

export function HeatPumpCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon="HVAC"
      {...iconColours({ isOn: false, isOnline }, "orange")}
      trackingEventId="TapHeatPumpCard"
    />
  );
}
