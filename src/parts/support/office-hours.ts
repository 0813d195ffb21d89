import { DateTime } from "luxon";
import { now } from "@/phone/clock";

interface Hours {
  /** As "09:00". */
  start: string;
  end: string;
}

export interface OfficeHours {
  /** The hours in words. */
  message?: string;
  weekdays?: Hours;
  saturday?: Hours;
}

const NORTH_AMERICA = ["CA", "US"];

/** Whether somebody of the support office answers now. Without known hours there always is. */
export function isWorkingHours({ countryCode }: { countryCode?: string }, hours?: OfficeHours): boolean {
  if (!hours) return true;
  const zone = NORTH_AMERICA.includes(countryCode ?? "") ? "America/Chicago" : "Europe/London";
  const time = DateTime.fromMillis(now(), { zone });
  const { weekday } = time;
  const open = weekday < 6 ? hours.weekdays : weekday === 6 && hours.saturday;
  if (!open) return false;
  const at = (clock: string) =>
    DateTime.fromFormat(clock, "HH:mm", { zone }).set({ year: time.year, month: time.month, day: time.day });
  return time > at(open.start) && time < at(open.end);
}
