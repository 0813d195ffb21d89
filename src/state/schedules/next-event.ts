import { listDays, type ScheduleEvent, type WeeklySchedule } from "@/nodes/weekly";
import { MINUTES_IN_DAY } from "./variations";

export interface NextEvent<Value> {
  event: ScheduleEvent<Value>;
  /** In minutes after the start of today, also for events of later days. */
  relativeStart: number;
  /** Nothing when no event follows within two days. */
  relativeEnd?: number;
}

/** The event that starts next, today or on one of the two days after it. */
export function getNextScheduleEvent<Value>(
  schedule: WeeklySchedule<Value>,
  today: number,
  minutes: number,
): NextEvent<Value> | undefined {
  const coming = [0, 1, 2].flatMap((later) => {
    const day = listDays[(today + later) % 7] ?? "monday";
    return schedule[day].map((event) => ({ event, relativeStart: event.start + later * MINUTES_IN_DAY }));
  });
  const [next, following] = coming.filter(({ relativeStart }) => relativeStart > minutes);
  return next && { ...next, relativeEnd: following?.relativeStart };
}
