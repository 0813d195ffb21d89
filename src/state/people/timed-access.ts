import uniq from "lodash/uniq";
import { DateTime } from "luxon";
import type { PinSchedule } from "@/nodes/alarm/security-state";
import { listDays } from "@/nodes/weekly";
import type { Day } from "@/state/schedules/variations";

const HOUR = 60;
const WHOLE_DAY = 24 * HOUR;
const LAST_MINUTE = WHOLE_DAY - 1;

/** When a PIN disarms the alarm, as the user sets it. Times of day are minutes by the home's clock. */
export interface TimedAccess {
  isOn: boolean;
  isAllDay: boolean;
  days: Day[];
  start: number;
  /** At or before the start, it lies on the next day. */
  end: number;
  /** The last day, as "2024-03-05". Without one, the access has no end. */
  endDate?: string;
}

const readMinutes = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * HOUR + minutes;
};
export const formatMinutes = (minutes: number) =>
  [Math.floor(minutes / HOUR), minutes % HOUR].map((part) => String(part).padStart(2, "0")).join(":");

/** Time stamps say by their digits what the home's clock shows, whatever zone they name. */
const toStamp = (time: string | number) => new Date(time).toISOString();
const dateOf = (time: string | number) =>
  DateTime.fromISO(toStamp(time), { zone: "utc" }).toISODate() ?? undefined;

/** The first period stands for all of them. */
export function readTimedAccess(schedule?: PinSchedule): TimedAccess {
  const periods = schedule?.disarmSchedule ?? [];
  const { time = "00:00", duration = 0 } = periods[0] ?? {};
  const start = readMinutes(time);
  const isWholeDay = start === 0 && duration === WHOLE_DAY;
  return {
    isOn: schedule?.useSchedule ?? false,
    isAllDay: schedule ? isWholeDay : true,
    days:
      periods.length > 0
        ? uniq(periods.flatMap(({ dayIndex }) => listDays[dayIndex - 1] ?? []))
        : [...listDays],
    start,
    end: duration && !isWholeDay ? (start + duration) % WHOLE_DAY : LAST_MINUTE,
    ...(schedule?.endTimeStamp && { endDate: dateOf(schedule.endTimeStamp) }),
  };
}

/** Reads back as what it was made of. The first save sets the day from which it holds. */
export function writeTimedAccess(
  { isOn, isAllDay, days, start, end, endDate }: TimedAccess,
  { startTimeStamp, today }: Pick<PinSchedule, "startTimeStamp"> & { today: string },
): PinSchedule {
  const period = isAllDay
    ? { time: "00:00", duration: WHOLE_DAY }
    : { time: formatMinutes(start), duration: (end - start + WHOLE_DAY) % WHOLE_DAY || WHOLE_DAY };
  return {
    startTimeStamp: toStamp(startTimeStamp ?? `${today}T00:00:00.000Z`),
    // A PIN that disarms at any time has no end either.
    ...(isOn && endDate && { endTimeStamp: `${endDate}T23:59:59.999Z` }),
    useSchedule: isOn,
    disarmSchedule: listDays.flatMap((day, index) =>
      days.includes(day) ? [{ dayIndex: index + 1, ...period }] : [],
    ),
  };
}
