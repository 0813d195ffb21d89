import type { DateTime } from "luxon";
import type { Behaviour } from "../behaviour";

export const CHARGE = "mixergy_hot_water_tank_v1.charge";
export const TARGET = "mixergy_hot_water_tank_v1.targetCharge";
export const SOURCE = "mixergy_hot_water_tank_v1.targetChargeSource";

/** What the tank does in a minute, in per cent of its water. */
const HEATED = 0.5;
const COOLED = 0.02;
/** Within a day it gets as hot or as cold as it will. */
const LONGEST = 1440;

/** It wants much hot water by day and less by night. */
const changes = [
  { hour: 6, target: 80 },
  { hour: 22, target: 50 },
];
const findScheduled = (now: DateTime) =>
  (changes.findLast(({ hour }) => hour <= now.hour) ?? changes.at(-1))?.target;
const hasChanged = (now: DateTime, before: number) =>
  changes.some(({ hour }) => {
    const today = now.startOf("day").set({ hour });
    const last = today > now ? today.minus({ days: 1 }) : today;
    return last.toMillis() > before;
  });

/** The maker's tank. It takes its orders from the maker alone. */
export const tank: Behaviour = {
  accepts: {},
  take: (held, given) => ({ ...held, ...given }),
  live(held, { now, before, minutes }) {
    let charge = Number(held[CHARGE]);
    let target = Number(held[TARGET]);
    let source = held[SOURCE];
    const follow = () => {
      source = "SCHEDULE";
      target = findScheduled(now) ?? target;
    };
    if (source === "SCHEDULE" && hasChanged(now, before)) follow();
    for (let minute = 0; minute < Math.min(minutes, LONGEST); minute += 1) {
      charge = charge < target ? Math.min(target, charge + HEATED) : Math.max(0, charge - COOLED);
      if (source === "BOOST" && charge >= target) follow();
    }
    if (source === "BOOST" && charge >= target) follow();
    return { ...held, [CHARGE]: Math.round(charge * 100) / 100, [TARGET]: target, [SOURCE]: source };
  },
};
