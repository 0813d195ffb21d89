import { DateTime } from "luxon";
import { useState } from "react";
import { Calendar } from "@/components/calendar/calendar";
import { now as getNow } from "@/phone/clock";
import { dayKeyOf } from "@/state/event-logs/days";

interface CalendarDaySelectorProps {
  /** The picked day. */
  currentDay: DateTime;
  /** Of the device. All days are counted in it. */
  timezone: string;
  /** How many days back from today can be picked. */
  dayLimit: number;
  /** The keys of the days that can carry a mark. */
  calendar: readonly string[];
  /** The keys of the days with events. */
  selectableDates?: readonly string[];
  onChangeCurrentDay: (day: string) => void;
  closeCalendar: () => void;
  /** Runs after a press on a day before the range. */
  onClickInactiveDay?: () => void;
  /** Ignores such presses. */
  disableDaysBeforeSelectionPeriod?: boolean;
}

/** Lets a day of a log be picked from a month. */
export function CalendarDaySelector(props: CalendarDaySelectorProps) {
  const { currentDay, timezone, dayLimit, calendar, selectableDates = [], onChangeCurrentDay } = props;
  const { closeCalendar, onClickInactiveDay, disableDaysBeforeSelectionPeriod = false } = props;
  const selected = dayKeyOf(currentDay);
  const [shown, setShown] = useState(selected);
  const now = DateTime.fromMillis(getNow(), { zone: timezone });
  const earliest = now.minus({ days: dayLimit });
  const [minDate, maxDate] = [dayKeyOf(earliest), dayKeyOf(now)];

  const press = (day: string) => {
    if (day >= minDate && day <= maxDate) onChangeCurrentDay(day);
    if (day >= minDate || disableDaysBeforeSelectionPeriod || !onClickInactiveDay) return;
    closeCalendar();
    onClickInactiveDay();
  };
  const marks = calendar.map((day) => [
    day,
    { marked: selectableDates.includes(day), selected: day === selected },
  ]);
  return (
    <Calendar
      current={shown}
      minDate={minDate}
      maxDate={maxDate}
      // The day before the range can be pressed, too.
      startMonth={dayKeyOf(earliest.minus({ days: 1 }))}
      markedDates={{ [selected]: { selected: true }, ...Object.fromEntries(marks) }}
      onDayPress={({ dateString }) => press(dateString)}
      onMonthChange={({ dateString }) => setShown(dateString)}
    />
  );
}
