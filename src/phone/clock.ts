let offset = 0;

/**
 * The time that the user and the home live in. Everything that shows, schedules or compares home time asks
 * here, so that tests and the simulated home can move it.
 */
export function now(): number {
  return Date.now() + offset;
}

export function moveClock(to: number): void {
  offset = to - Date.now();
}

export function resetClock(): void {
  offset = 0;
}

/** The time by which tokens and subscriptions run out. Nothing moves it. */
export function realNow(): number {
  return Date.now();
}
