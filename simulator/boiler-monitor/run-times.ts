/*
 * Works out for how many seconds a boiler ran, from the heat and water use of the simulated home.
 * A generator walks the hours of a period, a summing step groups them under the key its caller
 * chooses, and two readers shape the sums: one for a measured period, one for the burn duration
 * route. No sums are kept, so each request computes them afresh up to the simulated present.
 */
import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { waterSeconds } from "../heating/water-use";
import { type Measured, readPeriod } from "../measured-period";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";

const HOUR = 3600;
/** The monitor had no connection on the third day. */
const SILENT_DAY = 2;

/**
 * Seconds within one hour, or within a whole part once summed. The combined figure is the sum of
 * the other two.
 */
interface Hour {
  heating_relay: number;
  water_relay: number;
  combined_usage_relay: number;
}
const seriesNames = ["heating_relay", "water_relay", "combined_usage_relay"] as const;

/**
 * The lite edition's monitor has the class of a thermostat, so it can only be told by its id.
 */
export const isMonitor = ({ id, nodeType }: Node) =>
  nodeType === nodeClassType("connected.boiler") || id === "boiler-monitor";

/** For how long the boilers of the homes were on. They do what the heating of their home asks for. */
export function runTimes(simulated: SimulatedHome) {
  const fittedAt = ({ createdOn = 0 }: Node) => DateTime.fromMillis(createdOn).startOf("day");

  /** Hour by hour, with the day that each belongs to. */
  function* hoursOf(monitor: Node, from: DateTime, to: DateTime): Generator<[DateTime, number, Hour]> {
    const fitted = fittedAt(monitor);
    const silentDay = fitted.plus({ days: SILENT_DAY }).toISODate();
    const now = simulated.now() / 1000;
    // Hours that haven't begun yet are left out, even when the period reaches into the future.
    const [start, end] = [from.toSeconds(), Math.min(to.toSeconds(), now)];
    const firstDay = DateTime.max(from, fitted).setZone(from.zone).startOf("day");
    for (let day = firstDay; day.toSeconds() < end; day = day.plus({ days: 1 })) {
      // The day yields no hours at all, rather than zeros. Fitted on 1 March, the monitor is
      // silent on 3 March: a daily series has a gap there, a monthly sum is just lower.
      if (day.toISODate() === silentDay) continue;
      const burned = simulated.heat.burnedIn(monitor.homeId ?? "", day);
      const lastHour = Math.min(day.endOf("day").toSeconds(), end);
      // Steps in real seconds, so a day on which the clocks change gets 23 or 25 rounds.
      for (let hour = 0, time = day.toSeconds(); time < lastHour; hour += 1, time += HOUR) {
        // Skipped here, not by a later start of the loop, because the hour also serves as the
        // index into what was burned that day.
        if (time < start) continue;
        // The share of the hour that has gone by: 0.25 at 14:15 for the hour from 14:00, and 1 for
        // hours that are over.
        const past = Math.min(now - time, HOUR) / HOUR;
        const water = Math.round(waterSeconds(hour, time) * past);
        // Water goes first and heating gets at most the rest. With 600 seconds of water in a full
        // hour, 3400 burned seconds are cut to 3000, so the combined time stays within the hour.
        const heating = Math.round(Math.min(burned[hour] ?? 0, HOUR * past - water));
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
    // A map keeps the order of insertion and the hours come in ascending order, so the parts run
    // from oldest to newest. A part without hours has no entry.
    const sums = new Map<number, Hour>();
    for (const [day, time, hour] of hoursOf(monitor, from, to)) {
      const part = partOf(day, time);
      const sum = sums.get(part) ?? { heating_relay: 0, water_relay: 0, combined_usage_relay: 0 };
      for (const name of seriesNames) sum[name] += hour[name];
      sums.set(part, sum);
    }
    return sums;
  }

  /** How long the boiler was on in each part of a period. */
  function measure(monitor: Node, query: URLSearchParams): Measured {
    const period = readPeriod(query, zoneOf(monitor), simulated.now());
    // Only a period that ends before the fitting is refused. One that begins before it is answered
    // with the hours since.
    if (period.to < fittedAt(monitor)) throw new Refusal(404, "NO_DATA");
    const sums = [...sumUp(monitor, period.from, period.to, period.partOf)];
    return period.describe(seriesNames, (name) => sums.map(([time, hour]) => [time, hour[name]]));
  }

  const routes: SessionRoutes = {
    "GET /homes/hsg/devices/:id/burnduration"(account, { params: { id } }) {
      const monitor = simulated.graph.get(id ?? "");
      if (!monitor || !isMonitor(monitor) || !account.homes[monitor.homeId ?? ""]) {
        throw new Refusal(404, "NOT_FOUND");
      }
      const now = DateTime.fromMillis(simulated.now(), { zone: zoneOf(monitor) });
      const list = (unit: "day" | "week" | "month", count: number, format: string) => {
        // The current unit counts as one of them: seven days on 15 March begin on 9 March. The
        // list then runs from the newest back.
        const from = now.startOf(unit).minus({ [unit]: count - 1 });
        const sums = sumUp(monitor, from, now, (day) => day.startOf(unit).toMillis());
        return [...sums].toReversed().map(([time, { combined_usage_relay: value }]) => ({
          date: DateTime.fromMillis(time, { zone: now.zone }).toFormat(format),
          value,
        }));
      };
      // Kept apart because the total covers just these seven months, not the whole time since the
      // fitting.
      const month = list("month", 7, "yyyyMM");
      return {
        day: list("day", 7, "yyyyMMdd"),
        week: list("week", 4, "yyyyW"),
        month,
        total: month.reduce((sum, { value }) => sum + value, 0),
      };
    },
  };
  return { measure, routes };
}
