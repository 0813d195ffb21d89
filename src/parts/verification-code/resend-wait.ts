import { now } from "@/phone/clock";

const MINUTE = 60_000;

/** When another code may be sent, if one is sent now. */
export const getOneMinuteFromNowAsTimestamp = () => now() + MINUTE;

/** Whether the user has to wait. A time that is no number, or lies further ahead than a minute, holds nobody up. */
export function isLessThan60SecondsFromLastResend(time: number): boolean {
  const seconds = Math.round((time - now()) / 1000);
  return seconds > 0 && seconds < 60;
}
