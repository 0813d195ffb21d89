/*
 * Lets a software sensor hear a sound for a fixed time: take stamps the start, and live ends it
 * once the clock has moved far enough.
 */
import { DateTime } from "luxon";
import { type Behaviour, still } from "../behaviour";
import { isFlag, isOneOf, keeping } from "../possible-values";

const ACTIVITY = "audio_quenta_software_sensor_activity_v1";
/** Whether a sensor hears its sound now. */
export const HEARS = `${ACTIVITY}.isActive`;
const STARTED = `${ACTIVITY}.soundStartedDateTime`;
const ENDED = `${ACTIVITY}.soundEndedDateTime`;
/** How long every sound lasts. */
export const SOUND_SECONDS = 6;

export const audioHub = keeping({ "mute_v1.mute": isFlag });

export const softwareSensor: Behaviour = {
  ...still,
  accepts: { "on_off_device_v1.mode": isOneOf("ON", "OFF") },
  // Reporting the sound again while it lasts starts its time anew.
  take: (held, given, now) => ({
    ...held,
    ...given,
    ...(given[HEARS] === true && { [STARTED]: now.toISO() }),
  }),
  // A sound begun at 10:00:00 is over from 10:00:06. The end bears the moment of this call, which
  // may be later.
  live(held, { now }) {
    const isOver =
      held[HEARS] && now >= DateTime.fromISO(String(held[STARTED])).plus({ seconds: SOUND_SECONDS });
    return isOver ? { ...held, [HEARS]: false, [ENDED]: now.toISO() } : held;
  },
};
