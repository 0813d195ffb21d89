import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getHeatingTarget, getName, getTemperature } from "@/state/heating-control/readers";
import { holidayModeMessages } from "@/state/holiday-mode/messages";
import { getIsActive } from "@/state/holiday-mode/selectors";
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
  const isOnHoliday = useStored(getIsActive, id);
  // Its own target is reached, but valves that are too cold have it heat.
  const isOnDemand = summary.isOnline && summary.status === "HEATING" && !summary.isUnderTarget;
  const statusLine = isOnDemand
    ? heatingMessages.infoHeating
    : getStatusLine({ mode: summary.mode, temperature, target });
  return (
    <DashCardTitleStatus
      label={name}
      isOnline={summary.isOnline}
      {...headerIconConfig[isOnDemand ? "ACTIVE" : getDashHeatingCardConfig(summary).cardIconType]}
      statusMessage={isOnHoliday ? holidayModeMessages.title : statusLine}
    />
  );
}
