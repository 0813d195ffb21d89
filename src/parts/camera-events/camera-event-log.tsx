import type { ReactNode } from "react";
import { EVENT_LOG_CLASS } from "@/state/camera-events/records";
import {
  eventLogDayRetentionInDays,
  eventLogSelectors,
  getCameraEventLogCalendar,
  getDayCounts,
  getEventLogTimezone,
} from "@/state/camera-events/selectors";
import { useStored } from "@/state/use-stored";
import { CameraEventLogFrame } from "./camera-event-log-frame";
import type { CameraCellProps } from "./camera-log";

interface CameraEventLogProps {
  /** The product of the camera. */
  id: string;
  additionalCellProps?: CameraCellProps;
  /** What a press on a day before the log's first one does, once the calendar has closed. */
  onClickInactiveDay?: () => void;
  /** Stands beside the day in view. */
  armButton?: ReactNode;
  /** The screen that it stands on. */
  componentId?: string;
}

/** The log of a camera. It fills what its page leaves free, and scrolls by itself. */
export function CameraEventLog({ id, onClickInactiveDay, ...props }: CameraEventLogProps) {
  return (
    <CameraEventLogFrame
      {...props}
      key={id}
      deviceId={id}
      selectors={eventLogSelectors}
      eventLogClass={EVENT_LOG_CLASS.CAMERA}
      calendar={useStored(getCameraEventLogCalendar, { id })}
      selectableDates={useStored(eventLogSelectors.getDaysWithEvents, { id })}
      counts={useStored(getDayCounts, { id })}
      dayLimit={eventLogDayRetentionInDays}
      timezone={useStored(getEventLogTimezone, { id })}
      clickInactiveDay={onClickInactiveDay}
    />
  );
}
