import { CellEvent, CellEventActive } from "@/components/cell/event-cell";
import { sensorLogTypeToIcon } from "@/icons/icon-choice";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { FLOW_DETECTED, LEAK_DETECTED, USER_INTENDED_USAGE } from "@/state/event-logs/event-types";
import { getLatestEventId, getLeakStatus } from "@/state/leak-sensor/selectors";
import { useStored } from "@/state/use-stored";
import { theme } from "@/theme/theme";
import { type LogRowProps, titleOfType } from "./log";
import { logMessages } from "./messages";

/** The statuses with which a drip or a flow still goes on. */
const openStatuses: Record<string, readonly string[]> = {
  [LEAK_DETECTED]: ["LOW", "HIGH", "USER_OVERRIDE_LOW"],
  [FLOW_DETECTED]: ["LOW", "HIGH", "USER_OVERRIDE_HIGH"],
};

/** An event of a leak sensor. The one that still goes on leads to what helps. */
export function LeakSensorLog({ deviceId, log, logTime }: LogRowProps) {
  const { type = USER_INTENDED_USAGE, id, start = 0 } = log;
  const status = useStored(getLeakStatus, { id: deviceId });
  const isLatest = useStored(getLatestEventId, { id: deviceId }) === id;
  const isActive = isLatest && (openStatuses[type]?.includes(status) ?? false);
  const event = { title: titleOfType(type), icon: sensorLogTypeToIcon(type), label: logTime };
  const launchTroubleshooting = () =>
    void corvelNavigate.push(screenIds.troubleshootingLeakSensor, {
      deviceId,
      logType: type,
      currentEventId: id,
      eventTime: start,
    });
  if (!isActive) return <CellEvent {...event} iconColor={theme.colors.slate} disabled />;
  return (
    <CellEventActive
      {...event}
      subtitle={logMessages.eventStatusOpen}
      iconColor={theme.colors.cranberry}
      onPress={screens.has(screenIds.troubleshootingLeakSensor) ? launchTroubleshooting : undefined}
    />
  );
}
