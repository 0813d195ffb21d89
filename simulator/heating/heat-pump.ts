import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { type Measured, readPeriod } from "../measured-period";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { chanceOf, meanOutside, outsideAt } from "../weather/climate";

const HOUR = 3600;

export const isHeatPump = ({ nodeType }: Node) => nodeType === nodeClassType("heatpump");

// How it heats a home: to so many °C by day and by night, with so many kW for each degree that it is colder outside.
// People and the sun add some degrees, and hot water takes some heat at each hour.
const BY_DAY = 20.5;
const BY_NIGHT = 18.5;
const KILOWATTS_A_DEGREE = 0.22;
const FREE_WARMTH = 4;
const WATER = 0.3;
/** How much heat it gives for each kWh that it takes, at 0° outside, and by how much more for each degree. */
const GAIN = 2.6;
const GAIN_A_DEGREE = 0.09;

interface Hour {
  used: number;
  produced: number;
  indoor: number;
  outdoor: number;
  target: number;
}

const round = (value: number) => Math.round(value * 100) / 100;
const add = (hours: readonly Hour[], name: keyof Hour) => hours.reduce((sum, hour) => sum + hour[name], 0);
const mean = (hours: readonly Hour[], name: keyof Hour) => round(add(hours, name) / hours.length);

/** What a part of a period has in each series. */
const series = {
  energy_used: (hours: readonly Hour[]) => round(add(hours, "used")),
  energy_produced: (hours: readonly Hour[]) => round(add(hours, "produced")),
  room_temperature: (hours: readonly Hour[]) => mean(hours, "indoor"),
  room_temperature_target: (hours: readonly Hour[]) => mean(hours, "target"),
  outdoor_temperature: (hours: readonly Hour[]) => mean(hours, "outdoor"),
};
const names = Object.keys(series) as (keyof typeof series)[];

/** What the heat pumps of the homes have measured since they are there. */
export function heatPumpMeasurements(simulated: SimulatedHome) {
  /** People cook, air their rooms and let the sun in. */
  const findWarmth = (day: DateTime) => 2 * chanceOf(Math.floor(day.toSeconds() / (24 * HOUR))) - 1;

  function describe(outdoor: number, hour: number, share: number, warmth: number): Hour {
    const target = hour >= 6 && hour < 22 ? BY_DAY : BY_NIGHT;
    const indoor = Math.max(target, outdoor) + warmth + 0.4 * Math.sin((2 * Math.PI * (hour - 12)) / 24);
    const heat = KILOWATTS_A_DEGREE * Math.max(0, indoor - outdoor - FREE_WARMTH) + WATER;
    const produced = heat * share;
    return { produced, used: produced / (GAIN + GAIN_A_DEGREE * outdoor), indoor, outdoor, target };
  }

  return {
    measure(pump: Node, query: URLSearchParams): Measured {
      const { timeZone = "Europe/London", latitude = 0 } =
        simulated.homes.find(({ id }) => id === pump.homeId)?.location ?? {};
      const period = readPeriod(query, timeZone, simulated.now());
      const now = simulated.now() / 1000;
      const created = (pump.createdOn ?? 0) / 1000;
      // The first hour that it is there for is its first one.
      const begin = Math.max(period.from.toSeconds(), Math.ceil(created / HOUR) * HOUR);
      const end = Math.min(period.to.toSeconds(), now);
      const parts = new Map<number, Hour[]>();
      let day = DateTime.fromSeconds(begin, { zone: timeZone }).startOf("day");
      while (day.toSeconds() < end) {
        const next = day.plus({ days: 1 });
        const outside = meanOutside(latitude, day);
        const warmth = findWarmth(day);
        const start = day.toSeconds();
        for (let time = start; time < Math.min(next.toSeconds(), end); time += HOUR) {
          if (time < begin) continue;
          const hour = Math.floor((time - start) / HOUR);
          const key = period.partOf(day, time);
          const part = parts.get(key) ?? [];
          parts.set(key, part);
          part.push(describe(outsideAt(outside, hour), hour, Math.min(1, (now - time) / HOUR), warmth));
        }
        day = next;
      }
      if (parts.size === 0) throw new Refusal(404, "NO_DATA");
      return period.describe(names, (name) => [...parts].map(([time, hours]) => [time, series[name](hours)]));
    },
  };
}
