import type { DateTime } from "luxon";
import { formatMessage } from "@/texts/format-message";
import { intervalMessages as messages } from "./messages";

type Moment = DateTime | number;

const SECOND = 1000;
const HOUR = 3600;

function describe(start: Moment, end: Moment, isSpoken: boolean): string {
  const length = (end.valueOf() - start.valueOf()) / SECOND;
  if (length < 1) return formatMessage(messages.milliseconds);
  if (length >= HOUR) return formatMessage(messages.hours, { hours: Math.floor(length / HOUR) });
  const values = { minutes: Math.floor(length / 60), seconds: Math.floor(length % 60) };
  if (!isSpoken) return formatMessage(messages.minutes, values);
  return formatMessage(values.minutes > 0 ? messages.a11yMinutes : messages.a11ySeconds, values);
}

/** How long something lasted, in short. */
export const customDuration = (start: Moment, end: Moment) => describe(start, end, false);
/** The same as it is said. */
export const customA11YDurationMessage = (start: Moment, end: Moment) => describe(start, end, true);
