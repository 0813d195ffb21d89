import { DateTime } from "luxon";
import { hotWater } from "@/nodes/classes";
import type { Node } from "@/nodes/types";
import { type Measured, readPeriod } from "../measured-period";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { type HeatMinute, isZone } from "./heat-record";
import { waterSeconds } from "./water-use";

const MINUTE = 60_000;

/** Sums, means, or what was the case last. */
interface Part {
  heating: number;
  water: number;
  targets: number;
  rooms: number;
  minutes: number;
  reason: string;
}

/** What a part of a period has in each series. Relays count their time in milliseconds. */
const series = {
  heating_relay: ({ heating }: Part) => heating,
  water_relay: ({ water }: Part) => Math.round(water),
  heat_target: ({ targets, minutes }: Part) => Math.round((targets / minutes) * 10) / 10,
  temperature: ({ rooms, minutes }: Part) => Math.round((rooms / minutes) * 10) / 10,
  operating_state_reason: ({ reason }: Part) => reason,
};
const names = Object.keys(series) as (keyof typeof series)[];

/** When a room has to be warmer after the heating has begun, in minutes. */
const EXPECTED_WITHIN = 25;
/** By how many degrees a room is warmer than before. */
const WARMER = 0.25;
/** What the service shows of a time of heating, in minutes. */
const SHOWN = 60;

/** What the zones of the homes have measured. */
export function zoneMeasurements(simulated: SimulatedHome) {
  const { graph, heat } = simulated;
  const zoneOf = ({ homeId }: Node) =>
    simulated.homes.find(({ id }) => id === homeId)?.location.timeZone ?? "Europe/London";

  /** The app also names a zone by its receiver. */
  const findZone = (id: string) =>
    graph.all().find((node) => isZone(node) && (node.id === id || node.parentNodeId === id));

  function* minutesOf(zone: Node, from: DateTime, to: DateTime): Generator<[DateTime, HeatMinute]> {
    const begin = Math.max(from.toMillis(), zone.createdOn ?? 0);
    const end = Math.min(to.toMillis(), simulated.now());
    const first = DateTime.fromMillis(begin, { zone: from.zone }).startOf("day");
    for (let day = first; day.toMillis() < end; day = day.plus({ days: 1 })) {
      for (const minute of heat.minutesOf(zone, day)) {
        if (minute.time >= begin && minute.time < end) yield [day, minute];
      }
    }
  }

  function measure(zone: Node, query: URLSearchParams): Measured {
    const period = readPeriod(query, zoneOf(zone), simulated.now());
    const parts = new Map<number, Part>();
    const hasWater = graph
      .all(zone.homeId)
      .some((node) => hotWater.isProfile(node) && node.parentNodeId === zone.parentNodeId);
    for (const [day, { time, heating, target, room, reason }] of minutesOf(zone, period.from, period.to)) {
      const key = period.partOf(day, time / 1000);
      const part = parts.get(key) ?? { heating: 0, water: 0, targets: 0, rooms: 0, minutes: 0, reason };
      parts.set(key, part);
      part.heating += heating;
      part.targets += target;
      part.rooms += room;
      part.minutes += 1;
      part.reason = reason;
      const hour = Math.floor((time - day.toMillis()) / MINUTE / 60);
      if (hasWater) part.water += (waterSeconds(hour, time / 1000) * 1000) / 60;
    }
    if (parts.size === 0) throw new Refusal(404, "NO_DATA");
    return period.describe(names, (name) => [...parts].map(([time, part]) => [time, series[name](part)]));
  }

  /** How soon the room got warmer when the zone last heated for a while. */
  function judge(zone: Node) {
    const today = DateTime.fromMillis(simulated.now(), { zone: zoneOf(zone) }).startOf("day");
    const minutes = [...minutesOf(zone, today.minus({ days: 1 }), today)].map(([, minute]) => minute);
    const begin = minutes.findLastIndex(
      ({ heating }, place) => heating > 0 && !minutes[place - 1]?.heating && place + SHOWN <= minutes.length,
    );
    const shown = begin < 0 ? [] : minutes.slice(begin, begin + SHOWN);
    const [first] = shown;
    if (!first) return { periods: [] };
    const period = {
      from: first.time / 1000,
      to: first.time / 1000 + SHOWN * 60,
      warmerAfterMinutes: shown.findIndex(({ room }) => room > first.room + WARMER),
      expectedWithinMinutes: EXPECTED_WITHIN,
      temperature: Object.fromEntries(shown.map(({ time, room }) => [time / 1000, room])),
    };
    return { periods: [period] };
  }

  return { findZone, measure, judge };
}
