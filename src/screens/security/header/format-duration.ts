const SECOND = 1000;
const MINUTE = 60;

/** What is left of a countdown: seconds, or minutes and seconds where it takes longer than one minute. */
export function formatDuration(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / SECOND);
  if (seconds <= MINUTE) return String(seconds);
  return `${Math.floor(seconds / MINUTE)}:${String(seconds % MINUTE).padStart(2, "0")}`;
}
