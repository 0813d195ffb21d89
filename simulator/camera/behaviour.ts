import { DateTime } from "luxon";
import { type Attributes, PRESENCE } from "../attributes";
import type { Behaviour } from "../behaviour";

const VERSION = "physical_device_v1.softwareVersion";
/** The camera's own notes of when it began to restart, and of what it installs. */
const RESTARTING_SINCE = "physical_device_v1.restartingSince";
const INSTALLING = "physical_device_v1.installing";
const INSTALLING_SINCE = "physical_device_v1.installingSince";

/** In minutes. */
const RESTART = 1;
const INSTALLATION = 5;

/** What a camera is given when it has to restart, or to install a version. */
export const restart = (now: number): Attributes => ({ [RESTARTING_SINCE]: new Date(now).toISOString() });
export const install = (version: string, now: number): Attributes => ({
  ...restart(now),
  [INSTALLING]: version,
  [INSTALLING_SINCE]: new Date(now).toISOString(),
});

export const camera: Behaviour = {
  accepts: {},
  take(held, given) {
    // Whoever takes it off the network ends what it was doing.
    const isCutOff = given[PRESENCE] === "ABSENT";
    return { ...held, ...given, ...(isCutOff && { [RESTARTING_SINCE]: null, [INSTALLING]: null }) };
  },
  live(held, { now }) {
    const minutesSince = (note: string) => now.diff(DateTime.fromISO(String(held[note]))).as("minutes");
    const next = { ...held };
    if (held[RESTARTING_SINCE]) {
      const isBack = minutesSince(RESTARTING_SINCE) >= RESTART;
      Object.assign(
        next,
        isBack ? { [PRESENCE]: "PRESENT", [RESTARTING_SINCE]: null } : { [PRESENCE]: "ABSENT" },
      );
    }
    if (held[INSTALLING] && minutesSince(INSTALLING_SINCE) >= INSTALLATION) {
      Object.assign(next, { [VERSION]: held[INSTALLING], [INSTALLING]: null });
    }
    return next;
  },
};
