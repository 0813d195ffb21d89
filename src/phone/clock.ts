import clamp from "lodash/clamp";
import { smallValues } from "./small-values";

const SECOND = 1000;

/** What the simulated home or a test has made of the time. */
let moved: { to: number; at: number; pace: number } | undefined;

/**
 * The time that the user and the home live in. Everything that shows, schedules or compares home time asks
 * here, so that tests and the simulated home can move it. The phone's clock may be wrong; this one isn't.
 */
export function now(): number {
  return moved ? moved.to + (steadyNow() - moved.at) * moved.pace : platformNow();
}

export function moveClock(to: number, pace = 1): void {
  moved = { to, at: steadyNow(), pace };
}

export function resetClock(): void {
  moved = undefined;
}

/**
 * By how much the platform's time is ahead of the phone's clock. Nobody but the platform may tell that: a web server can be
 * wrong itself, or answer with the time at which somebody else has asked.
 */
let clockError = 0;

/** A smaller error or jump can't be told from what is known inexactly. */
const LEAST_ERROR = 2 * SECOND;
const isClockWrong = () => Math.abs(clockError) >= LEAST_ERROR;

/** Whether the clock may have been set since the platform has told the time. */
let isUnsure = false;

/** What the phone's clock lacks since it was set while the app runs. */
let setBy = 0;

/** When the page began, by the phone's clock of now. */
const readBeginning = () => Date.now() - performance.now();
let beginning: number | undefined;

const CLOCK_ERROR = "corvel-clock-error";

/**
 * From now on, the phone's clock may be set. It is taken to be as wrong as in the last run, but only where a session will soon
 * tell whether that is still so.
 */
export function watchClock(hasSession: boolean): void {
  beginning = readBeginning();
  if (hasSession) clockError = Number(smallValues.get(CLOCK_ERROR));
  isUnsure = isClockWrong();
}

function followClock(): void {
  if (beginning === undefined) return;
  const jump = readBeginning() - beginning;
  beginning += jump;
  if (Math.abs(jump) < LEAST_ERROR) return;
  // A phone that has slept shows a jump ahead, too, but hardly by just what its clock was behind, or was set back by before.
  const isSet = jump < 0 || [clockError, setBy].some((lack) => Math.abs(jump - lack) < LEAST_ERROR);
  isUnsure ||= isSet || isClockWrong();
  if (!isSet) return;
  setBy -= jump;
  // Whoever sets a clock sets it right, until the platform says otherwise.
  clockError = 0;
}

/**
 * For waits, and for how long ago something was in this run of the app. It goes on while the phone sleeps, and as if nothing
 * had happened when the phone's clock is set right.
 */
export function steadyNow(): number {
  followClock();
  return Date.now() + setBy;
}

/** The time by which tokens end, and by which the next run of the app knows how old something is. */
export function platformNow(): number {
  followClock();
  return Date.now() + clockError;
}

/** Whether the platform should be asked for the time. */
export function isTimeUnsure(): boolean {
  followClock();
  return isUnsure;
}

/**
 * How wrong the clock is if it was this second for the platform some time between `askedAt` and now. However long the answer has
 * taken, a clock that may be right counts as right, and one that may be as wrong as before as just so wrong.
 */
function findError(second: number, askedAt: number): number {
  const least = second - Date.now();
  const most = least + SECOND + steadyNow() - askedAt;
  return least <= 0 && most >= 0 ? 0 : clamp(clockError, least, most);
}

/** Told what second it was for the platform, some time between `askedAt` and now. */
export function notePlatformTime(second: number, askedAt = steadyNow()): void {
  clockError = findError(second, askedAt);
  isUnsure = false;
  smallValues.set(CLOCK_ERROR, String(clockError));
}

/** Whether it can have been this second for the platform between `askedAt` and now, by what is known. */
export const isPlatformTime = (second: number, askedAt: number) =>
  Math.abs(findError(second, askedAt) - clockError) < LEAST_ERROR;
