/*
 * Changes the mode of a home's alarm as if somebody had typed at its keypad. Arming and a call for
 * help go through with any PIN or none, while disarming needs a PIN that belongs to somebody and
 * whose schedule allows it at the home's present time. The change carries the user's id, from
 * which the history takes the name.
 */
import { DateTime } from "luxon";
import type { PinSchedule } from "@/nodes/alarm/security-state";
import { attributesOf } from "../attributes";
import { Refusal, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { MODE } from "./alarm";
import { findAlarm, nameOf } from "./people";

const DISARMED = ["home", "unarmed"];

/** Times are written by the home's clock, whatever zone they name. */
const toHomeTime = (time: string | number, zone: string) =>
  DateTime.fromMillis(new Date(time).getTime(), { zone: "utc" }).setZone(zone, { keepLocalTime: true });

/** Whether a PIN disarms the alarm at a moment. Its last day counts to the end. */
function isValidAt(schedule: PinSchedule | undefined, now: DateTime): boolean {
  // Somebody without a schedule, or with one that is switched off, can disarm at any time.
  if (!schedule?.useSchedule) return true;
  const zone = now.zoneName ?? "utc";
  const { startTimeStamp, endTimeStamp, disarmSchedule } = schedule;
  if (startTimeStamp && now < toHomeTime(startTimeStamp, zone).startOf("day")) return false;
  if (endTimeStamp && now > toHomeTime(endTimeStamp, zone).endOf("day")) return false;
  const minutesOf = ({ hour, minute }: { hour: number; minute: number }) => hour * 60 + minute;
  // With an empty list no period matches, so the PIN doesn't disarm at all. Days count as in
  // luxon, from 1 for Monday to 7 for Sunday.
  return disarmSchedule.some(({ dayIndex, time, duration }) => {
    const [hour = 0, minute = 0] = time.split(":").map(Number);
    const start = minutesOf({ hour, minute });
    // The end is exclusive. A period from 22:00 for 240 minutes covers 1320 to 1559. At 01:30 the
    // next day the second check counts 90 + 1440 = 1530 against the day before, which is inside;
    // 02:00 gives 1560, which is not.
    const isIn = (day: DateTime, minutes: number) =>
      day.weekday === dayIndex && minutes >= start && minutes < start + duration;
    // A period may go on after midnight.
    return isIn(now, minutesOf(now)) || isIn(now.minus({ days: 1 }), minutesOf(now) + 24 * 60);
  });
}

/** Somebody stands at the keypad. Whoever disarms the alarm needs a PIN that is valid now. */
export const keypadRoutes = (simulated: SimulatedHome): Routes => ({
  "POST /control/keypad"({ body }) {
    const { homeId = "", mode = "", pin } = (body ?? {}) as { homeId?: string; mode?: string; pin?: string };
    const home = simulated.homes.find(({ id }) => id === homeId);
    const alarm = findAlarm(simulated, homeId);
    if (!home || !alarm) throw new Refusal(404, "NOT_FOUND", `There is no alarm in ${homeId}`);
    if (!["home", "away", "asleep", "sos", "unarmed"].includes(mode)) {
      throw new Refusal(400, "INVALID", `${mode} is no mode`);
    }
    // Also looked up when arming, to name whoever did it. A PIN that is still in newPins isn't
    // found until its delay has passed.
    const userId = Object.keys(home.pins).find((id) => home.pins[id] === pin);
    if (DISARMED.includes(mode)) {
      const schedules = attributesOf(alarm)["schedules.schedules"] as Record<string, PinSchedule> | undefined;
      // The zone matters, as isValidAt takes both the weekday and the minutes from this moment.
      const now = DateTime.fromMillis(simulated.now(), { zone: home.location.timeZone });
      if (!userId || !isValidAt(schedules?.[userId], now)) {
        throw new Refusal(403, "WRONG_PIN", "This PIN doesn't disarm the alarm now");
      }
    }
    simulated.change(alarm, { [MODE]: mode.toUpperCase() }, { source: "PLATFORM", userId });
    return { mode, ...(userId && { userId, name: nameOf(simulated, homeId, userId) }) };
  },
});
