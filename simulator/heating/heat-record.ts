import memoize from "lodash/memoize";
import type { DateTime } from "luxon";
import { heatingThermostatReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { type PlatformWeek, toMinutes } from "@/nodes/weekly";
import { type Attributes, attributesOf, POWER } from "../attributes";
import type { SimulatedHome } from "../simulated-home";
import { chanceOf, meanOutside, outsideAt } from "../weather/climate";
import { FROST_PROTECTION, MODE, REASON, ROOM, STATE, TARGET, WEEK } from "./heating";

const MINUTE = 60_000;
const MINUTES_A_DAY = 1440;
/** In minutes, when the clocks are put back. */
const LONGEST_DAY = MINUTES_A_DAY + 60;
const MINUTES_A_WEEK = 7 * MINUTES_A_DAY;

/** What heats a room, or all of them. */
export const isZone = ({ featureAttributes }: Node) =>
  featureAttributes.some(
    ({ attribute, value }) =>
      attribute === "productType" && (value === "HEATING" || value === "HVAC_THERMOSTAT"),
  );

/** Longer steps mean that somebody has moved the clock, and nobody has seen what the zones did meanwhile. */
const LONGEST_STEP = 10 * MINUTE;

// How a room gets warm, in °C: by so much in each minute of heating, and colder by this part of what lies between it
// and the air outside. People and the sun add some degrees. The thermostat lets it go a little beyond the target.
const GAIN = 0.05;
const LOSS = 0.0015;
const FREE_WARMTH = 4;
const TOLERANCE = 0.3;

/** The target in each minute of a week, and why the zone heats then. */
interface Plan {
  targetAt: (minuteOfWeek: number) => number;
  reason: string;
}

function followWeek(week: PlatformWeek | undefined, standIn: number): Plan {
  const events = (week?.setpoints ?? [])
    .map(({ dayIndex, time, actions }) => ({
      start: (dayIndex - 1) * MINUTES_A_DAY + toMinutes(time),
      target: heatingThermostatReaders.targetHeatTemperature(actions) ?? standIn,
    }))
    .sort((a, b) => a.start - b.start);
  const targets = new Float32Array(MINUTES_A_WEEK).fill(events.at(-1)?.target ?? standIn);
  for (const { start, target } of events) targets.fill(target, start);
  return { targetAt: (minute) => targets[minute] ?? standIn, reason: "SCHEDULE" };
}

/** The same one for equal weeks, also after a new start. */
const firstPlan = memoize(followWeek, (...given) => JSON.stringify(given));

/** What a zone does as long as nobody touches it. */
function planOf(held: Attributes): Plan {
  const frostProtection = Number(held[FROST_PROTECTION]);
  const hold = (target: number): Plan => ({ targetAt: () => target, reason: "NORMAL" });
  if (held[POWER] === "OFF") return hold(frostProtection);
  if (held[MODE] !== "SCHEDULE") return hold(Number(held[TARGET]));
  return followWeek(held[WEEK] as PlatformWeek, frostProtection);
}

/** What a zone was doing in a minute. */
export interface HeatMinute {
  /** When it began. */
  time: number;
  /** For how long the zone was heating, in milliseconds. */
  heating: number;
  target: number;
  room: number;
  reason: string;
}

interface ZoneRecord {
  /** Minutes in which the zone was watched, by their times. */
  seen: Map<number, HeatMinute>;
  /** Before that there is none. */
  seenSince: number;
  /** By what it went in all others, the newest first. */
  plans: { since: number; plan: Plan }[];
}

/**
 * What the heating zones have done, minute by minute. From the start of the simulated home on, that is what they really
 * did. Before that, and when the clock has leapt, it is what they would have done in that weather.
 */
export class HeatRecord {
  constructor(private readonly simulated: Pick<SimulatedHome, "graph" | "homes" | "now">) {}

  /**
   * The minutes of the day that was worked out last. The costs of a year go through a million minutes, for which this
   * is far quicker than an object for each.
   */
  private readonly course = {
    heating: new Float64Array(LONGEST_DAY),
    target: new Float64Array(LONGEST_DAY),
    room: new Float64Array(LONGEST_DAY),
    reason: [] as string[],
  };
  private records = new WeakMap<Node, ZoneRecord>();
  /** How long the boiler has burned in the hours of days that are over, by home and day. */
  private burned = new Map<string, number[]>();
  /** What zones do on days of which nobody has seen a minute. It follows from their plans, so a new start keeps it. */
  private readonly planned = new Map<string, { plan: Plan; hours: number[] }>();

  reset(): void {
    this.records = new WeakMap();
    this.burned.clear();
  }

  private recordOf(zone: Node): ZoneRecord {
    const known = this.records.get(zone);
    if (known) return known;
    const held = attributesOf(zone);
    const record: ZoneRecord = {
      seen: new Map(),
      seenSince: Number.POSITIVE_INFINITY,
      // Whatever it is set to now, it has followed its week so far.
      plans: [{ since: 0, plan: firstPlan(held[WEEK] as PlatformWeek, Number(held[TARGET])) }],
    };
    this.records.set(zone, record);
    return record;
  }

  /** Notes what a zone has done between two moments. */
  note(zone: Node, from: number, to: number): void {
    const record = this.recordOf(zone);
    const held = attributesOf(zone);
    if (to < from) this.burned.clear();
    if (to - from > LONGEST_STEP) record.plans.unshift({ since: from, plan: planOf(held) });
    if (to <= from || to - from > LONGEST_STEP) return;
    record.seenSince = Math.min(record.seenSince, from);
    for (let time = Math.floor(from / MINUTE) * MINUTE; time < to; time += MINUTE) {
      const length = Math.min(to, time + MINUTE) - Math.max(from, time);
      const before = record.seen.get(time)?.heating ?? 0;
      const isHeating = held[STATE] === "HEAT";
      record.seen.set(time, {
        time,
        heating: Math.min(MINUTE, before + (isHeating ? length : 0)),
        target: Number(held[TARGET]),
        room: Number(held[ROOM]),
        reason: isHeating || before === 0 ? String(held[REASON]) : (record.seen.get(time)?.reason ?? ""),
      });
    }
  }

  /** The minutes of a day of the home, up to the present. */
  minutesOf(zone: Node, day: DateTime): HeatMinute[] {
    const begin = day.startOf("day").toMillis();
    const { heating, target, room, reason } = this.course;
    return Array.from({ length: this.follow(zone, day) }, (_, minute) => ({
      time: begin + minute * MINUTE,
      heating: heating[minute] ?? 0,
      target: target[minute] ?? 0,
      room: Math.round((room[minute] ?? 0) * 10) / 10,
      reason: reason[minute] ?? "",
    }));
  }

  /** Works out the course of a day, and tells how many of its minutes have begun. */
  private follow(zone: Node, day: DateTime, isUsual = false): number {
    const { course } = this;
    const { seen, seenSince, plans } = this.recordOf(zone);
    const start = day.startOf("day");
    const begin = start.toMillis();
    const midnight = start.plus({ days: 1 }).toMillis();
    const isEven = midnight - begin === MINUTES_A_DAY * MINUTE;
    const end = isUsual ? midnight : Math.min(midnight, this.simulated.now());
    const wasSeen = !isUsual && seenSince < end;
    const { latitude = 0 } = this.simulated.homes.find(({ id }) => id === zone.homeId)?.location ?? {};
    const mean = meanOutside(latitude, start, isUsual);
    // Homes differ in how well they keep their warmth.
    const loss = LOSS * (0.85 + 0.3 * chanceOf(zone.id.length));
    let room: number | undefined;
    let isHeating = false;
    let outside = 0;
    let minuteOfWeek = 0;
    for (let time = begin, minute = 0; time < end; time += MINUTE, minute += 1) {
      if (minute % 60 === 0) {
        // The clocks change at full hours.
        const hour = isEven ? minute / 60 : start.plus({ hours: minute / 60 }).hour;
        outside = outsideAt(mean, hour);
        minuteOfWeek = ((start.weekday - 1) * 24 + hour) * 60;
      }
      const plan = plans.find(({ since }) => since <= time)?.plan;
      const target = plan?.targetAt(minuteOfWeek + (minute % 60)) ?? 0;
      room ??= target;
      if (room >= target + TOLERANCE) isHeating = false;
      if (room < target - TOLERANCE) isHeating = true;
      room += (isHeating ? GAIN : 0) - loss * Math.max(0, room - outside - FREE_WARMTH);
      const watched = wasSeen ? seen.get(time) : undefined;
      if (watched) ({ room } = watched);
      course.heating[minute] = watched?.heating ?? (isHeating ? Math.min(MINUTE, end - time) : 0);
      course.target[minute] = watched?.target ?? target;
      course.room[minute] = room;
      course.reason[minute] = watched?.reason ?? (isHeating ? (plan?.reason ?? "") : "NORMAL");
    }
    return Math.max(0, Math.ceil((end - begin) / MINUTE));
  }

  /** For how many seconds a zone was heating in each hour of a day. */
  private hoursOf(zone: Node, start: DateTime, isUsual: boolean): number[] {
    const { plans, seenSince } = this.recordOf(zone);
    const isUnseen = isUsual || start.plus({ days: 1 }).toMillis() <= seenSince;
    const plan = isUnseen && plans.length === 1 ? plans[0]?.plan : undefined;
    const key = `${zone.id} ${start.toISODate()} ${isUsual}`;
    const known = this.planned.get(key);
    if (plan && known?.plan === plan) return known.hours;
    const count = this.follow(zone, start, isUsual);
    const hours: number[] = [];
    for (let minute = 0; minute < count; minute += 1) {
      const hour = Math.floor(minute / 60);
      hours[hour] = (hours[hour] ?? 0) + (this.course.heating[minute] ?? 0) / 1000;
    }
    if (plan) this.planned.set(key, { plan, hours });
    return hours;
  }

  /**
   * For how many seconds the boiler of a home burned for its heating in each hour of a day, up to the present. A usual
   * day may also be one to come.
   */
  burnedIn(homeId: string, day: DateTime, isUsual = false): number[] {
    const start = day.startOf("day");
    const key = `${homeId} ${start.toISODate()} ${isUsual}`;
    const known = this.burned.get(key);
    if (known) return known;
    const hours: number[] = [];
    for (const zone of this.simulated.graph.all(homeId).filter(isZone)) {
      for (const [hour, seconds] of this.hoursOf(zone, start, isUsual).entries()) {
        // Zones are heated together.
        hours[hour] = Math.max(hours[hour] ?? 0, seconds);
      }
    }
    const isOver = start.plus({ days: 1 }).toMillis() <= this.simulated.now();
    if (isUsual || isOver) this.burned.set(key, hours);
    return hours;
  }
}
