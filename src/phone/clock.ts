let setTo = 0;
let setAt = 0;
let speed = 1;

/**
 * The time that the user and the home live in. Everything that shows, schedules or compares home time asks
 * here, so that tests and the simulated home can move it.
 */
export function now(): number {
  return setTo + (Date.now() - setAt) * speed;
}

export function moveClock(to: number, pace = 1): void {
  setTo = to;
  setAt = Date.now();
  speed = pace;
}

export function resetClock(): void {
  setTo = setAt = 0;
  speed = 1;
}

/** The time by which tokens and subscriptions run out. Nothing moves it. */
export function realNow(): number {
  return Date.now();
}

/** By how much the platform's time is ahead of the phone's clock, in milliseconds. */
let platformLead = 0;

/** Told when a fresh answer of the platform shows what time it is there. */
export function notePlatformTime(time: number): void {
  platformLead = time - realNow();
}

/** The time by which the platform notes when things were made or end, though the phone's clock may be wrong. */
export const platformNow = () => realNow() + platformLead;
