import clamp from "lodash/clamp";

const SECOND = 1000;

/** What the simulated home or a test has made of the time. */
let moved: { to: number; at: number; pace: number } | undefined;

/**
 * The time that the user and the home live in. Everything that shows, schedules or compares home time asks
 * here, so that tests and the simulated home can move it. The phone's clock may be wrong; this one isn't.
 */
export function now(): number {
  return moved ? moved.to + (realNow() - moved.at) * moved.pace : platformNow();
}

export function moveClock(to: number, pace = 1): void {
  moved = { to, at: realNow(), pace };
}

export function resetClock(): void {
  moved = undefined;
}

/** What the phone's clock lacks since it was set while the app runs. */
let setBy = 0;

/** By how much the platform's time is ahead of `realNow`. */
let platformLead = 0;

/** By how much the platform's time is ahead of the phone's clock. */
export const getClockError = () => setBy + platformLead;

/** A smaller jump can't be told from what is known inexactly. */
const LEAST_JUMP = 2 * SECOND;

/** When the page began, by the phone's clock of now. */
const readBeginning = () => Date.now() - performance.now();
let beginning: number | undefined;
let onJump = () => {};

/** From now on, the phone's clock may be set. The `error` is what was known of it last. */
export function watchClock(error: number, listener: () => void): void {
  platformLead = error;
  beginning = readBeginning();
  onJump = listener;
}

/** A phone that has slept shows a jump ahead, too, but hardly by just what its clock was behind. */
function followClock(): void {
  if (beginning === undefined) return;
  const jump = readBeginning() - beginning;
  if (Math.abs(jump) < LEAST_JUMP) return;
  beginning += jump;
  if (jump < 0 || Math.abs(jump - getClockError()) < LEAST_JUMP) setBy -= jump;
  onJump();
}

/**
 * For waits, and for how long ago something was in this run of the app. It goes on while the phone sleeps, and as if nothing
 * had happened when the phone's clock is set right.
 */
export function realNow(): number {
  followClock();
  return Date.now() + setBy;
}

/** Told what second it was for the platform, some time between `askedAt` and now. */
export function notePlatformTime(second: number, askedAt = realNow()): void {
  platformLead = clamp(platformLead, second - realNow(), second + SECOND - askedAt);
}

/** The time by which tokens end, and by which the next run of the app knows how old something is. */
export const platformNow = () => realNow() + platformLead;
