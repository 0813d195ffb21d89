import { getHeatingTarget, getName, getTemperature } from "@/state/heating-control/readers";
import { DashCardTitleStatus } from "../../card-parts/dash-card-status";
import { useDevice } from "../../use-device";
import {
  getDashHeatingCardConfig,
  getHeatingProductById,
  getStatusLine,
  headerIconConfig,
} from "./heating-card-config";

/** The name of a zone or a valve, and how it heats. */
export function HeatingCardHeaderContent({ id }: { id: string }) {
  const name = useDevice(getName, id);
  const summary = useDevice(getHeatingProductById, id);
  const temperature = useDevice(getTemperature, id);
  const target = useDevice(getHeatingTarget, id);
  return (
    <DashCardTitleStatus
      label={name}
      isOnline={summary.isOnline}
      {...headerIconConfig[getDashHeatingCardConfig(summary).cardIconType]}
      statusMessage={getStatusLine({ mode: summary.mode, temperature, target })}
    />
  );
}
