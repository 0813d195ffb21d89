import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import { heatingThermostatReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import type { PlatformWeek } from "@/nodes/weekly";
import { attributesOf } from "../attributes";
import { eventsFrom } from "../heating/week";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";

const HOUR = 3600;
/** The monitors hang on their boilers since then. */
const DAYS_SINCE_FITTED = 430;
/** The monitor had no connection on the third day. */
const SILENT_DAY = 2;
const FROST_PROTECTION = 7;

const WEEK = "heating_thermostat_v1.heatSchedule";
const MODE = "heating_thermostat_v1.operatingMode";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const POWER = "on_off_device_v1.mode";

/** How warm it is outside: coldest in the middle of January and before sunrise. */
function outsideAt({ ordinal }: DateTime, hour: number): number {
  const season = Math.cos((2 * Math.PI * (ordinal - 15)) / 365);
  const day = Math.cos((2 * Math.PI * (hour - 5)) / 24);
  return 11 - 7 * season - 3 * day;
}

/** The target of each hour, as the zone would have it at any time of the year. */
function readTargets(zone: Node): (day: DateTime, hour: number) => number {
  const held = attributesOf(zone);
  if (held[POWER] === "OFF") return () => FROST_PROTECTION;
  if (held[MODE] !== "SCHEDULE") return () => Number(held[TARGET]);
  const known = new Map<number, number>();
  return (day, hour) => {
    const hourOfWeek = day.weekday * 24 + hour;
    let target = known.get(hourOfWeek);
    if (target === undefined) {
      const [event] = eventsFrom(held[WEEK] as PlatformWeek, day.set({ hour }));
      target = heatingThermostatReaders.targetHeatTemperature(event?.actions) ?? FROST_PROTECTION;
      known.set(hourOfWeek, target);
    }
    return target;
  };
}

/** No two days are quite alike, but each is always the same. */
const vary = (hour: number) => 0.7 + 0.6 * (Math.abs(Math.sin(hour) * 10_000) % 1);

/** Showers in the morning, and the kitchen in the evening. */
const WATER_MINUTES: Record<number, number> = { 6: 4, 7: 12, 8: 6, 12: 2, 18: 5, 19: 8, 21: 4 };

interface Hour {
  heating_relay: number;
  water_relay: number;
  combined_usage_relay: number;
}
const seriesNames = ["heating_relay", "water_relay", "combined_usage_relay"] as const;

/** For how long the boilers of the homes were on. They do what the heating of their home asks for. */
export function runTimeRoutes(simulated: SimulatedHome): SessionRoutes {
  const fittedAt = ({ createdOn = 0 }: Node) =>
    DateTime.fromMillis(createdOn).startOf("day").minus({ days: DAYS_SINCE_FITTED });

  function findMonitor(id = "") {
    const node = simulated.graph.get(id);
    const isMonitor = node?.nodeType === nodeClassType("connected.boiler") || id === "boiler-monitor";
    if (!node || !isMonitor) throw new Refusal(404, "NOT_FOUND");
    return node;
  }

  /** Hour by hour, with the day that each belongs to. */
  function* hoursOf(monitor: Node, from: DateTime, to: DateTime): Generator<[DateTime, number, Hour]> {
    const targets = simulated.graph
      .all(monitor.homeId)
      .filter((node) => attributesOf(node)["device_management_v1.productType"] === "HEATING")
      .map(readTargets);
    const fitted = fittedAt(monitor);
    const silentDay = fitted.plus({ days: SILENT_DAY }).toISODate();
    const now = simulated.now() / 1000;
    const [start, end] = [from.toSeconds(), Math.min(to.toSeconds(), now)];
    const firstDay = DateTime.max(from, fitted).setZone(from.zone).startOf("day");
    for (let day = firstDay; day.toSeconds() < end; day = day.plus({ days: 1 })) {
      if (day.toISODate() === silentDay) continue;
      const lastHour = Math.min(day.endOf("day").toSeconds(), end);
      for (let hour = 0, time = day.toSeconds(); time < lastHour; hour += 1, time += HOUR) {
        if (time < start) continue;
        const past = Math.min(now - time, HOUR) / HOUR;
        const colder = targets.map((targetAt) => targetAt(day, hour) - outsideAt(day, hour) - 6);
        const waterTime = (WATER_MINUTES[hour] ?? 0) * 60 * vary(time / HOUR + 1);
        const need = (Math.max(0, ...colder) / 30) * vary(time / HOUR) * HOUR;
        const water = Math.round(waterTime * past);
        const heating = Math.round(Math.min(need, HOUR - waterTime) * past);
        yield [
          day,
          time,
          { heating_relay: heating, water_relay: water, combined_usage_relay: heating + water },
        ];
      }
    }
  }

  const zoneOf = ({ homeId }: Node) =>
    simulated.homes.find(({ id }) => id === homeId)?.location.timeZone ?? "Europe/London";

  /** How long the boiler was on in each part of a period, by the beginning of the part. */
  function sumUp(
    monitor: Node,
    from: DateTime,
    to: DateTime,
    partOf: (day: DateTime, time: number) => number,
  ) {
    const sums = new Map<number, Hour>();
    for (const [day, time, hour] of hoursOf(monitor, from, to)) {
      const part = partOf(day, time);
      const sum = sums.get(part) ?? { heating_relay: 0, water_relay: 0, combined_usage_relay: 0 };
      for (const name of seriesNames) sum[name] += hour[name];
      sums.set(part, sum);
    }
    return sums;
  }

  return {
    "GET /measurements/device/:id"(account, { params: { id }, query }) {
      const monitor = findMonitor(id);
      if (!account.homes[monitor.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
      const zone = zoneOf(monitor);
      const timeOf = (name: string) => DateTime.fromSeconds(Number(query.get(name)), { zone });
      const from = timeOf("from");
      const to = query.has("to") ? timeOf("to") : DateTime.fromMillis(simulated.now(), { zone });
      if (!from.isValid || !to.isValid) throw new Refusal(400, "MALFORMED_REQUEST");
      if (to < fittedAt(monitor)) throw new Refusal(404, "NO_DATA");

      const length = Number(query.get("rate") ?? 1) * HOUR;
      const start = from.toSeconds();
      const partOf = (day: DateTime, time: number) =>
        query.get("unit") === "month"
          ? day.startOf("month").toSeconds()
          : start + Math.floor((time - start) / length) * length;
      const sums = [...sumUp(monitor, from, to, partOf)];
      const wanted = query.get("only")?.split(",") ?? seriesNames;
      const series = seriesNames
        .filter((name) => wanted.includes(name))
        .map((name) => [name, Object.fromEntries(sums.map(([time, hour]) => [time, hour[name]]))]);
      return { period: { from: start, to: to.toSeconds() }, ...Object.fromEntries(series) };
    },

    "GET /homes/hsg/devices/:id/burnduration"(account, { params: { id } }) {
      const monitor = findMonitor(id);
      if (!account.homes[monitor.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
      const now = DateTime.fromMillis(simulated.now(), { zone: zoneOf(monitor) });
      const list = (unit: "day" | "week" | "month", count: number, format: string) => {
        const from = now.startOf(unit).minus({ [unit]: count - 1 });
        const sums = sumUp(monitor, from, now, (day) => day.startOf(unit).toMillis());
        return [...sums].toReversed().map(([time, { combined_usage_relay: value }]) => ({
          date: DateTime.fromMillis(time, { zone: now.zone }).toFormat(format),
          value,
        }));
      };
      const month = list("month", 7, "yyyyMM");
      return {
        day: list("day", 7, "yyyyMMdd"),
        week: list("week", 4, "yyyyW"),
        month,
        total: month.reduce((sum, { value }) => sum + value, 0),
      };
    },
  };
}
