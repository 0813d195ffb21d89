import { getHeatingTarget, getName, getTemperature } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { DashCardTitleStatus } from "../../card-parts/dash-card-status";
import {
  getDashHeatingCardConfig,
  getHeatingProductById,
  getStatusLine,
  headerIconConfig,
} from "./heating-card-config";

/** The name of a zone or a valve, and how it heats. */
export function HeatingCardHeaderContent({ id }: { id: string }) {
  const name = useStored(getName, id);
  const summary = useStored(getHeatingProductById, id);
  const temperature = useStored(getTemperature, id);
  const target = useStored(getHeatingTarget, id);
  return (
    <DashCardTitleStatus
      label={name}
      isOnline={summary.isOnline}
      {...headerIconConfig[getDashHeatingCardConfig(summary).cardIconType]}
      statusMessage={getStatusLine({ mode: summary.mode, temperature, target })}
    />
  );
}
