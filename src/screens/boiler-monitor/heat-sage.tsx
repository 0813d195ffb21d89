/*
 * Chooses the page for a monitor from its model and connection.
 */
import { getProductScreenProps } from "@/state/boiler-monitor/selectors";
import { useStored } from "@/state/use-stored";
import { HeatSageClosure } from "./closure";
import { HeatSageDeviceOffline } from "./offline";
import { HeatSageStandard } from "./standard";

/** A boiler monitor of one of the smaller editions. */
export function HeatSage({ id }: { id: string }) {
  const { isHeatSageDeprecatedModel, isOnline } = useStored(getProductScreenProps, { id });
  // Comes before the connection test, so a deprecated model shows the closure page even while it
  // is offline.
  if (isHeatSageDeprecatedModel) return <HeatSageClosure id={id} />;
  return isOnline ? <HeatSageStandard id={id} /> : <HeatSageDeviceOffline id={id} />;
}
