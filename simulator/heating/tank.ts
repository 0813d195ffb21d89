import type { DateTime } from "luxon";
import { type Attributes, attributesOf, PRESENCE } from "../attributes";
import type { Behaviour } from "../behaviour";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";

const CHARGE = "mixergy_hot_water_tank_v1.charge";
const TARGET = "mixergy_hot_water_tank_v1.targetCharge";
const SOURCE = "mixergy_hot_water_tank_v1.targetChargeSource";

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

interface Wanted {
  features?: { mixergy_hotwater_tank_v1?: { targetCharge?: unknown } };
}

/** The maker's service that boosts a tank. */
export const tankRoutes = (simulated: SimulatedHome): SessionRoutes => ({
  "PUT /tanks/register/:id/state"(account, { params: { id = "" }, body }) {
    const node = simulated.graph.get(id);
    const held: Attributes = node ? attributesOf(node) : {};
    const userType = account.homes[node?.homeId ?? ""];
    if (!node || !userType || !(CHARGE in held)) throw new Refusal(404, "NOT_FOUND");
    if (userType === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    if (held[PRESENCE] !== "PRESENT") throw new Refusal(409, "OFFLINE");
    const target = (body as Wanted | undefined)?.features?.mixergy_hotwater_tank_v1?.targetCharge;
    if (typeof target !== "number" || target < 0 || target > 100) throw new Refusal(400, "MALFORMED_REQUEST");
    simulated.change(node, { [TARGET]: target, [SOURCE]: "BOOST" });
    return {};
  },
});
