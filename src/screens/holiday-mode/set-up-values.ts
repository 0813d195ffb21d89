import { DateTime } from "luxon";
import type { HolidayMode } from "@/nodes/heating/holiday";
import { DEFAULT_FROST_PROTECTION } from "@/nodes/heating/weeks";
import { now } from "@/phone/clock";

/** Dates are the starts of their days, times are minutes after midnight; both are the phone's own. */
export interface SetUpValues {
  startDate: Date;
  startTime: number;
  endDate: Date;
  endTime: number;
  /** In °C. */
  temperature: number;
  /** The earliest moment at which a holiday may start. */
  minDate: Date;
}
export type RowId = Exclude<keyof SetUpValues, "minDate">;
type Change = Partial<SetUpValues>;

const dayOf = (date: Date) => DateTime.fromJSDate(date).startOf("day");

/** The moment of a wall-clock time, also on a day when the clocks change. */
const momentOf = (date: Date, minutes: number) =>
  dayOf(date).set({ hour: Math.floor(minutes / 60), minute: minutes % 60 });

export const toHoliday = ({ startDate, startTime, endDate, endTime, temperature }: SetUpValues) => ({
  start: momentOf(startDate, startTime).toJSDate(),
  end: momentOf(endDate, endTime).toJSDate(),
  temperature,
});

const toDateAndTime = (moment: DateTime) => ({
  date: moment.startOf("day").toJSDate(),
  time: moment.hour * 60 + moment.minute,
});

/** The holiday that is set, or else one that begins in a minute and lasts a day. */
export function getFirstValues(held?: HolidayMode["schedule"], time = now()): SetUpValues {
  const present = DateTime.fromMillis(time).startOf("minute");
  const start = held ? DateTime.fromISO(held.startDateTime).toLocal() : present.plus({ minutes: 1 });
  const end = held ? DateTime.fromISO(held.endDateTime).toLocal() : start.plus({ days: 1 });
  const [first, last] = [toDateAndTime(start), toDateAndTime(end)];
  return {
    startDate: first.date,
    startTime: first.time,
    endDate: last.date,
    endTime: last.time,
    temperature: held?.temperature ?? DEFAULT_FROST_PROTECTION,
    // A holiday that the home is about to begin can still be changed.
    minDate: DateTime.min(present, start.minus({ minutes: 1 })).toJSDate(),
  };
}

export const isValidValue = (id: RowId, value: unknown): boolean =>
  id === "startDate" || id === "endDate"
    ? value instanceof Date && !Number.isNaN(value.getTime())
    : typeof value === "number" && !Number.isNaN(value);

/** A holiday that would begin after its end ends on the day on which it begins. */
const startDateCondition = (value: Date, { endDate }: SetUpValues): Change => {
  const startDate = dayOf(value).toJSDate();
  return startDate >= dayOf(endDate).toJSDate() ? { startDate, endDate: startDate } : { startDate };
};

const endDateCondition = (value: Date, { startDate }: SetUpValues): Change => ({
  endDate: DateTime.max(dayOf(startDate), dayOf(value)).toJSDate(),
});

/** What follows from a new value in one row. */
export function changeRow(id: RowId, value: unknown, values: SetUpValues): Change {
  if (!isValidValue(id, value)) return {};
  if (id === "startDate") return startDateCondition(value as Date, values);
  if (id === "endDate") return endDateCondition(value as Date, values);
  return { [id]: value };
}

export function isValidDateRange(values: SetUpValues): boolean {
  const { start, end } = toHoliday(values);
  return start > values.minDate && start < end;
}
