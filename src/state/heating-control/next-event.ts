import { listDays, type ScheduleEvent, type WeeklySchedule } from "@/nodes/weekly";

const DAY = 1440;

export interface NextEvent<Value> {
  event: ScheduleEvent<Value>;
  /** In minutes after the start of today, also for events of later days. */
  relativeStart: number;
  /** Nothing when no event follows within two days. */
  relativeEnd?: number;
}

/** The event that starts next, today or on one of the two days after it. */
export function findNextEvent<Value>(
  schedule: WeeklySchedule<Value>,
  today: number,
  minutes: number,
): NextEvent<Value> | undefined {
  const coming = [0, 1, 2].flatMap((later) => {
    const day = listDays[(today + later) % 7] ?? "monday";
    return schedule[day].map((event) => ({ event, relativeStart: event.start + later * DAY }));
  });
  const [next, following] = coming.filter(({ relativeStart }) => relativeStart > minutes);
  return next && { ...next, relativeEnd: following?.relativeStart };
}

/** The time of day that lies so many minutes after the start of some day. */
export function getTimeTextWithoutDayCount(minutes = 0): string {
  const [hour, minute] = [Math.floor((minutes % DAY) / 60), minutes % 60];
  return [hour, minute].map((part) => String(part).padStart(2, "0")).join(":");
}
