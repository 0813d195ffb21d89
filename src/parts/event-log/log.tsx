import type { ComponentType } from "react";
import type { StreamEvent } from "@/api/event-streams";
import { CellEvent } from "@/components/cell/event-cell";
import { sensorLogTypeToIcon } from "@/icons/icon-choice";
import type { MessageDescriptor } from "@/texts/messages";
import { customA11YDurationMessage, customDuration } from "./intervals";
import { logMessages } from "./messages";

/** An event as a log shows it. */
export interface LogEntry extends StreamEvent {
  /** It hasn't ended yet. */
  isOngoing?: boolean;
}

export interface LogRowProps {
  deviceId: string;
  log: LogEntry;
  /** When it happened. */
  logTime: string;
  /** Whatever else the rows of a kind of device need. */
  additionalCellProps?: Readonly<Record<string, unknown>>;
}
export type LogRow = ComponentType<LogRowProps>;

export const titleOfType = (type = "") =>
  (logMessages as Partial<Record<string, MessageDescriptor>>)[type] ?? type;

/** What happened, when, and for how long. */
export function Log({ log, logTime }: LogRowProps) {
  const { type, start, end, isOngoing } = log;
  const hasLength = start !== undefined && end !== undefined && end > start;
  return (
    <CellEvent
      title={titleOfType(type)}
      subtitle={isOngoing ? logMessages.eventStatusOpen : hasLength ? customDuration(start, end) : undefined}
      a11ySubtitle={hasLength && !isOngoing ? customA11YDurationMessage(start, end) : undefined}
      icon={sensorLogTypeToIcon(type ?? "", log.sensor)}
      label={logTime}
    />
  );
}
