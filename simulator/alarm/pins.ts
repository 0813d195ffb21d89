import type { PinSchedule } from "@/nodes/alarm/security-state";
import { attributesOf, PRESENCE } from "../attributes";
import type { Home } from "../first-state";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { findAlarm } from "./people";

/** So long the hub takes to know a new PIN, and to forget an old one. */
export const PIN_DELAY = 3000;
const SCHEDULES = "schedules.schedules";

/** Brings PINs to the keypad of a home, and takes them away again. */
export function keypadPins(simulated: SimulatedHome) {
  function changeSchedules(home: Home, change: (schedules: Record<string, unknown>) => void): void {
    const alarm = findAlarm(simulated, home.id);
    if (!alarm) return;
    const schedules = { ...(attributesOf(alarm)[SCHEDULES] as Record<string, unknown> | undefined) };
    change(schedules);
    simulated.change(alarm, { [SCHEDULES]: schedules });
  }

  return {
    /** Refuses one that somebody else has, or had a moment ago. */
    set(home: Home, userId: string, pin: unknown, schedule?: PinSchedule): void {
      if (!/^\d{4}$/.test(String(pin))) throw new Refusal(400, "MALFORMED_REQUEST");
      const hub = simulated.graph.get(home.hubId ?? "");
      if (hub && attributesOf(hub)[PRESENCE] !== "PRESENT") throw new Refusal(503, "HUB_OFFLINE");
      const known = [home.pins, home.newPins].flatMap((pins) => Object.entries(pins));
      if (known.some(([id, other]) => other === pin && id !== userId)) throw new Refusal(409, "CONFLICT");
      home.newPins[userId] = String(pin);
      setTimeout(() => {
        // Another one may have taken its place, or the person has gone.
        if (home.newPins[userId] !== pin) return;
        delete home.newPins[userId];
        home.pins[userId] = String(pin);
        if (schedule) changeSchedules(home, (schedules) => Object.assign(schedules, { [userId]: schedule }));
      }, PIN_DELAY);
    },
    remove(home: Home, userId: string): void {
      delete home.newPins[userId];
      if (!(userId in home.pins)) return;
      setTimeout(() => {
        delete home.pins[userId];
        changeSchedules(home, (schedules) => delete schedules[userId]);
      }, PIN_DELAY);
    },
    /** Somebody who was invited is a member now. */
    handOver(home: Home, invitationId: string, userId: string): void {
      const pin = home.newPins[invitationId] ?? home.pins[invitationId];
      delete home.newPins[invitationId];
      delete home.pins[invitationId];
      if (pin) home.pins[userId] = pin;
    },
  };
}
