import { DateTime } from "luxon";
import type { ReactNode } from "react";
import { formatTime } from "@/texts/dates";

/** The time of day in a zone, from 00:00 to 23:59 as all over the app. */
export const formatTimeOfDay = (value: number, zone: string) =>
  formatTime(DateTime.fromMillis(value, { zone }));

interface FormattedTimeProps {
  /** In milliseconds. */
  value: number;
  timeZone: string;
  /** Draws the text. */
  children: (text: string) => ReactNode;
}

export const FormattedTime = ({ value, timeZone, children }: FormattedTimeProps) =>
  children(formatTimeOfDay(value, timeZone));
