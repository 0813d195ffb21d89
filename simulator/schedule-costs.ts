/*
 * Plays the part of a service that prices a week of heating and suggests cheaper variants of it. A
 * PUT stores the sent week for its home together with the time; nothing is worked out then. Later
 * requests derive the progress from the simulated clock and compute the costs anew from the stored
 * week, with tips applied by combinations such as "101". The push message takes a separate path:
 * homes wait for it in a set, and live() has to be called after the time is up for it to go out.
 */
import isEqual from "lodash/isEqual";
import { heating } from "@/nodes/classes";
import { type HeatingItem, heatingProfile } from "@/nodes/heating/heating";
import type { HeatingWeek } from "@/nodes/heating/weeks";
import type { Node } from "@/nodes/types";
import { listDays, type ScheduleEvent, weekOf } from "@/nodes/weekly";
import type { Account, Home } from "./first-state";
import { Refusal } from "./router";
import type { Service } from "./service";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

/** How long a calculation takes. */
const DURATION = 6000;
/**
 * With frost protection at 7, holding 17 degrees for 8 hours costs 10 * 0.75 * 8 = 60 pence.
 */
const PENCE_PER_DEGREE_AND_HOUR = 0.75;
const MINUTES_IN_DAY = 24 * 60;

type HeatingEvent = ScheduleEvent<{ target?: number }>;

interface Tip {
  iconRef: string;
  title: string;
  description: string;
  change: (event: HeatingEvent, frostProtection: number) => HeatingEvent;
}

/**
 * With frost protection at 7, a target of 15 isn't warm and 15.5 is. An event without a target
 * gives NaN, which compares as false, so it counts as not warm.
 */
const isWarm = (target: number | undefined, frostProtection: number) => Number(target) > frostProtection + 8;

const tips: Tip[] = [
  {
    iconRef: "thermometer",
    title: "Turn it down a degree",
    description: "You hardly notice one degree less, but your bill does.",
    // A warm target lies more than 8 degrees above frost protection, so one degree less can't fall
    // below it.
    change: ({ start, value }, frostProtection) => ({
      start,
      value: isWarm(value.target, frostProtection) ? { target: Number(value.target) - 1 } : value,
    }),
  },
  {
    iconRef: "clock",
    title: "Finish a little earlier",
    description: "Your home stays warm for a while after the heating has stopped.",
    // The start of a cool event is the end of the warm one before it: 22:30 is minute 1350 and
    // becomes 1320. Starts before 00:30 stay, since the minute would turn negative.
    change: ({ start, value }, frostProtection) => ({
      start: !isWarm(value.target, frostProtection) && start >= 30 ? start - 30 : start,
      value,
    }),
  },
  {
    iconRef: "snowflake",
    title: "Rest through the night",
    description: "Frost protection is all that your home needs while everybody sleeps.",
    change: ({ start, value }, frostProtection) => ({
      start,
      value: start >= 21 * 60 ? { target: frostProtection } : value,
    }),
  },
];

interface Calculation {
  accountId: string;
  startedAt: number;
  week: HeatingWeek;
  frostProtection: number;
}

/** The calculated week with the tips of a combination applied. */
function applyTips({ week, frostProtection }: Calculation, reference: string): HeatingWeek {
  const chosen = tips.filter((_, place) => reference[place] === "1");
  // Tips build on each other in the order of the list. With "011" a cool event at 21:15 first
  // moves to 20:45, and the night tip then leaves its value alone, as that is before 21:00.
  const apply = (event: HeatingEvent) =>
    chosen.reduce((changed, { change }) => change(changed, frostProtection), event);
  return weekOf((day) => week[listDays[day - 1] ?? "monday"].map(apply));
}

/** Each degree above frost protection costs, for as long as it is held. */
function costOf(calculation: Calculation, reference: string): number {
  // Counts minutes from the start of the week, so that an event can end on a later day: 06:30 on
  // the second day is 1440 + 390 = 1830.
  const events = Object.values(applyTips(calculation, reference)).flatMap((day, place) =>
    day.map(({ start, value }) => ({ at: place * MINUTES_IN_DAY + start, target: Number(value.target) })),
  );
  const pence = events.map(({ at, target }, place) => {
    // An event lasts until the next one, and the last until the first of the following week. With
    // a first event at minute 390 the last ends at 10080 + 390, which also pays for the minutes
    // before 390.
    const end = events[place + 1]?.at ?? 7 * MINUTES_IN_DAY + (events[0]?.at ?? 0);
    const degrees = Math.max(target - calculation.frostProtection, 0);
    return (degrees * PENCE_PER_DEGREE_AND_HOUR * (end - at)) / 60;
  });
  // Rounded once at the end, so that the fractions of single events still add up.
  return Math.round(pence.reduce((sum, cost) => sum + cost, 0));
}

/** All combinations but one: the service doesn't promise a cost for each. */
const combinations = ["000", "100", "010", "001", "110", "101", "111"];

const isWhole = (week: HeatingWeek) => listDays.every((day) => week[day]?.length > 0);

function toStatus(calculation: Calculation, now: number) {
  const { startedAt, week } = calculation;
  // After 3000 ms this is 0.5; the cap keeps it at 1 however late somebody asks.
  const progress = Math.min((now - startedAt) / DURATION, 1);
  const document = { progress, referenceSize: tips.length, costs: {}, tips: [] };
  if (progress < 1) return { ...document, status: "IN_PROGRESS" };
  // A week with an empty day is accepted by the PUT and fails here, after the full waiting time.
  if (!isWhole(week)) return { ...document, status: "COULD_NOT_CALCULATE_COST" };
  return {
    ...document,
    status: "COMPLETED",
    costs: Object.fromEntries(
      combinations.map((reference) => [reference, { gbpp: costOf(calculation, reference) }]),
    ),
    tips: tips.map(({ change: _, ...tip }, place) => ({ ...tip, reference: place + 1, order: place + 1 })),
  };
}

/** The service that tells what a week of heating costs, and how it would cost less. */
export function scheduleCosts(simulated: SimulatedHome): Service {
  /** The last one of each home. A reset makes the homes anew, and what was calculated for them is gone. */
  const calculations = new WeakMap<Home, Calculation>();
  // Homes whose message is still due. A WeakMap can't be iterated, hence the separate set.
  const untold = new Set<Home>();
  const isRunning = ({ startedAt }: Calculation) => simulated.now() < startedAt + DURATION;

  function findHome(account: Account, id: string): Home {
    const home = simulated.homeOf(account, id);
    if (!home) throw new Refusal(403, "NOT_AUTHORIZED");
    return home;
  }

  /** The service isn't told which zone it works for, but knows its week. */
  function findZone(homeId: string, week: HeatingWeek) {
    const nodes = simulated.graph.snapshot(homeId);
    const zones = nodes.filter(heating.isProfile);
    const scheduleOf = (zone: Node) => (heatingProfile.decode(zone, nodes) as HeatingItem).state.schedule;
    // Zones with the same week can't be told apart, so the first of them wins. With no match the
    // first zone of the home stands in.
    return zones.find((zone) => isEqual(scheduleOf(zone), week)) ?? zones[0];
  }

  function tellResult({ id: homeId }: Home, week: HeatingWeek): void {
    const zone = findZone(homeId, week);
    const pageId = "Corvel-heating-schedule-assist-results";
    const message = "Your heating costs have been calculated";
    try {
      simulated.push.send({ homeId, pageId, triggeringNodeId: zone?.id, message });
    } catch (error) {
      // Without a phone there is nobody to tell.
      if (!(error instanceof Refusal)) throw error;
    }
  }

  const session: SessionRoutes = {
    "PUT /schedule-costs": (account, { body }) => {
      const sent = body as { home: string; frostProtect: number; scheduleSetpoints: HeatingWeek };
      const home = findHome(account, sent.home);
      const last = calculations.get(home);
      // One calculation at a time for each home, whichever account started it. After 6 seconds a
      // new one replaces the old.
      if (last && isRunning(last)) throw new Refusal(429, "CALCULATION_IN_PROGRESS");
      const { frostProtect: frostProtection, scheduleSetpoints: week } = sent;
      calculations.set(home, { accountId: account.id, startedAt: simulated.now(), week, frostProtection });
      untold.add(home);
    },

    "GET /schedule-costs/home/:homeId": (account, { params: { homeId = "" } }) => {
      const calculation = calculations.get(findHome(account, homeId));
      return calculation ? toStatus(calculation, simulated.now()) : { status: "NOT_STARTED", progress: 0 };
    },

    "GET /schedule-costs/reference/:reference": (account, { params: { reference = "" } }) => {
      // The path names no home, so the newest calculation that this account started is the one
      // that counts.
      const [last] = simulated.homes
        .flatMap((home) => calculations.get(home) ?? [])
        .filter(({ accountId }) => accountId === account.id)
        .sort((a, b) => b.startedAt - a.startedAt);
      if (!last || reference.length !== tips.length) throw new Refusal(404, "NOT_FOUND");
      return applyTips(last, reference);
    },
  };

  return {
    session,
    reset: () => untold.clear(),
    live() {
      for (const home of untold) {
        const calculation = calculations.get(home);
        if (!calculation || isRunning(calculation)) continue;
        // Removed before the message is sent, so that an error thrown there doesn't bring it up
        // again on the next call. A week with an empty day is dropped without a message.
        untold.delete(home);
        if (isWhole(calculation.week)) tellResult(home, calculation.week);
      }
    },
  };
}
