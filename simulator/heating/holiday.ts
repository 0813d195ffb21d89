/*
 * Adds a holiday to the behaviour of another device by wrapping its live and accepting two more
 * attributes. The wrapped live runs first, and the flags are then worked out from the stored dates
 * and the present moment, so a holiday needs no timer.
 */
import type { Attributes } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isFlag } from "../possible-values";

const ENABLED = "standby_v1.isEnabled";
const ACTIVE = "standby_v1.isActive";
const SCHEDULE = "standby_v1.schedule";

interface Holiday {
  startDateTime: string;
  endDateTime: string;
  temperature: number | string;
}
const holidayOf = (held: Attributes) => held[SCHEDULE] as Holiday | undefined;

const isHoliday = (value: unknown) => {
  const { startDateTime, endDateTime, temperature } = (value ?? {}) as Partial<Holiday>;
  // A missing or unreadable date parses to NaN, which fails the comparison, so such a holiday is
  // refused, as is one that ends when it starts.
  return Date.parse(startDateTime ?? "") < Date.parse(endDateTime ?? "") && Number(temperature) > 0;
};

/** The temperature of the holiday that has begun, if there is one. */
export const holidayTemperature = (held: Attributes) =>
  held[ACTIVE] === true ? Number(holidayOf(held)?.temperature) : undefined;

/** The device also keeps the holidays of its zone. They begin and end by themselves. */
export const withHolidays = ({ accepts, take, live }: Behaviour): Behaviour => ({
  accepts: { ...accepts, [ENABLED]: isFlag, [SCHEDULE]: isHoliday },
  take,
  live(held, moment) {
    const next = live(held, moment);
    const holiday = holidayOf(next);
    if (!holiday) return next;
    const now = moment.now.toMillis();
    // The start counts as part of the holiday and the end doesn't. Once it is over both flags
    // drop, while the schedule itself stays.
    const isEnabled = next[ENABLED] === true && now < Date.parse(holiday.endDateTime);
    const isActive = isEnabled && now >= Date.parse(holiday.startDateTime);
    return { ...next, [ENABLED]: isEnabled, [ACTIVE]: isActive };
  },
});
