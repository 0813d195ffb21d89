import { DateTime } from "luxon";
import type { CSSProperties } from "react";
import { type ChevronProps, DayButton, type DayButtonProps, DayPicker } from "react-day-picker";
import { Icon } from "@/icons/icon";
import { formatDay, formatMonth, formatMonthName, formatShortWeekday, formatWeekday } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { fonts } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  otherMonths: { id: "calendar.other-months", defaultMessage: "Other months" },
  previousMonth: { id: "calendar.previous-month", defaultMessage: "Previous month" },
  nextMonth: { id: "calendar.next-month", defaultMessage: "Next month" },
  marked: { id: "calendar.marked", defaultMessage: "{day}, with events" },
});

/** The form of the keys of days, as date libraries write it. */
export const FNS_DATE_FORMAT = "yyyy-MM-dd";

// A day is the same wherever the phone is, so that the calendar counts in the phone's own time.
const toDate = (key: string) => DateTime.fromISO(key).toJSDate();
const toKey = (date: Date) => DateTime.fromJSDate(date).toFormat(FNS_DATE_FORMAT);

interface CalendarProps {
  /** The key of a day in the month that shows, as "2024-07-01". */
  current: string;
  /** The first and the last day of the range. Days outside of it look closed, but are told of all the same. */
  minDate: string;
  maxDate: string;
  /** Of a day in the first month that can be shown. */
  startMonth?: string;
  today?: string;
  /** Names the year with each month. */
  hasYear?: boolean;
  /** By the keys of the days: those with a dot, and the one that is picked. */
  markedDates?: Readonly<Record<string, { marked?: boolean; selected?: boolean }>>;
  onDayPress: (day: { dateString: string }) => void;
  onMonthChange?: (month: { dateString: string }) => void;
}

/** A month with its days. Weeks start on Monday. */
export function Calendar(props: CalendarProps) {
  const { current, minDate, maxDate, today = maxDate, markedDates = {}, onDayPress, onMonthChange } = props;
  const { startMonth = minDate, hasYear = false } = props;
  const isOutside = (date: Date) => toKey(date) < minDate || toKey(date) > maxDate;
  return (
    <DayPicker
      month={toDate(current)}
      startMonth={toDate(startMonth)}
      endMonth={toDate(maxDate)}
      today={toDate(today)}
      weekStartsOn={1}
      modifiers={{
        selected: (date) => markedDates[toKey(date)]?.selected ?? false,
        marked: (date) => markedDates[toKey(date)]?.marked ?? false,
        closed: isOutside,
      }}
      components={components}
      formatters={hasYear ? withYear : formatters}
      labels={labels}
      styles={styles}
      onDayClick={(date) => onDayPress({ dateString: toKey(date) })}
      onMonthChange={(date) => onMonthChange?.({ dateString: toKey(date) })}
    />
  );
}

const write = (form: (day: DateTime) => string) => (date: Date) => form(DateTime.fromJSDate(date));
const formatters = { formatCaption: write(formatMonthName), formatWeekdayName: write(formatShortWeekday) };
const withYear = { ...formatters, formatCaption: write(formatMonth) };
const labels = {
  labelGrid: write(formatMonth),
  labelWeekday: write(formatWeekday),
  labelDayButton(date: Date, { marked }: Record<string, boolean | undefined>) {
    const day = formatDay(DateTime.fromJSDate(date));
    return marked ? formatMessage(messages.marked, { day }) : day;
  },
  labelNav: () => formatMessage(messages.otherMonths),
  labelPrevious: () => formatMessage(messages.previousMonth),
  labelNext: () => formatMessage(messages.nextMonth),
};

const { white, slate, sapphire, graphite } = theme.colors;
const CELL = 44;

const Arrow = ({ orientation, disabled }: ChevronProps) => (
  <Icon type={orientation === "left" ? "ARROW_LEFT" : "ARROW_RIGHT"} colour={disabled ? graphite : slate} />
);

/** A day with what is known of it. */
function Day({ children, ...props }: DayButtonProps) {
  const { selected, today, closed, marked } = props.modifiers;
  const color = selected ? white : closed ? graphite : today ? sapphire : slate;
  return (
    <DayButton
      {...props}
      aria-disabled={closed}
      style={{ ...dayStyle, color, backgroundColor: selected ? slate : "transparent" }}
    >
      {children}
      {marked && <span style={{ ...dotStyle, backgroundColor: color }} />}
    </DayButton>
  );
}
const components = { Chevron: Arrow, DayButton: Day };

const plainButton: CSSProperties = { padding: 0, border: "none", background: "none", cursor: "pointer" };
const text: CSSProperties = {
  fontFamily: `${fonts.medium}, System`,
  // Seven days side by side have that much room.
  fontSize: "min(20px + var(--text-size-offset, 0px), 7vw)",
  color: slate,
};
const dayStyle: CSSProperties = {
  ...plainButton,
  ...text,
  position: "relative",
  width: `min(${CELL}px, 100%)`,
  aspectRatio: 1,
  borderRadius: CELL / 2,
};
const dotStyle: CSSProperties = {
  position: "absolute",
  bottom: size.ss2,
  left: "calc(50% - 2px)",
  width: 4,
  height: 4,
  borderRadius: 2,
};
const styles: Record<string, CSSProperties> = {
  root: { position: "relative", width: "100%", maxWidth: 7 * CELL + 2 * size.ss8, margin: "0 auto" },
  nav: { position: "absolute", insetInline: 0, top: 0, display: "flex", justifyContent: "space-between" },
  button_previous: { ...plainButton, width: CELL, height: CELL },
  button_next: { ...plainButton, width: CELL, height: CELL },
  month_caption: {
    ...text,
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    minHeight: CELL,
    padding: `0 ${CELL}px`,
    textAlign: "center",
  },
  month_grid: { width: "100%", borderCollapse: "collapse", tableLayout: "fixed" },
  weekday: {
    padding: `${size.ss3}px 0`,
    color: theme.colors.evening,
    fontFamily: `${fonts.regular}, System`,
    fontSize: "min(14px + var(--text-size-offset, 0px), 5vw)",
    fontWeight: "normal",
  },
  day: { padding: 0, textAlign: "center" },
};
