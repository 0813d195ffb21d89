/*
 * Tells the weather of now, of days ahead and of days gone by, computed from the latitude and the
 * date instead of stored. A request is first resolved to a place and to the home's time in that
 * place's zone. Forecast and history then share one routine that sums up hourly temperatures by
 * day or month, so a day has the same values in both.
 */
import { DateTime } from "luxon";
import { TimeUnits } from "@/api/time-units";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { meanOutside, outsideAt } from "./climate";

interface Place {
  latitude: number;
  timeZone: string;
}

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const LONDON = { latitude: 51.5, timeZone: "Europe/London" };

const round = (degrees: number) => Math.round(degrees * 10) / 10;

/**
 * Rounds only at the end, so the average doesn't gather rounding errors. The list mustn't be
 * empty; its caller puts in 24 values for at least one day.
 */
function summarise(degrees: readonly number[]) {
  const avg = degrees.reduce((sum, each) => sum + each, 0) / degrees.length;
  return { min: round(Math.min(...degrees)), max: round(Math.max(...degrees)), avg: round(avg) };
}

/**
 * Starts with the whole day or month that contains `from`, and counts the day of `to` with all its
 * 24 hours. A month that `to` cuts off on the 10th is summed up from 240 values. With a mean of 10
 * °C a day gives min 7, max 13 and avg 10.
 */
function describe(place: Place, from: DateTime, to: DateTime, unit: "day" | "month") {
  const temperatures: Record<string, ReturnType<typeof summarise>> = {};
  for (let part = from.startOf(unit); part <= to; part = part.plus({ [unit]: 1 })) {
    const degrees: number[] = [];
    for (let day = part; day <= to && day.hasSame(part, unit); day = day.plus({ days: 1 })) {
      const mean = meanOutside(place.latitude, day);
      degrees.push(...HOURS.map((hour) => outsideAt(mean, hour)));
    }
    // The keys are the starts of the parts in seconds, whereas `from` and `to` are in
    // milliseconds.
    temperatures[part.toSeconds()] = summarise(degrees);
  }
  return { from: from.toMillis(), to: to.toMillis(), temperatures };
}

/**
 * Cold goes before the time of day, so it can snow at night. The sun shines from hour 7 to hour
 * 19.
 */
const iconOf = (temperature: number, hour: number) => {
  if (temperature < 1) return "snow";
  return hour > 6 && hour < 20 ? "sunny" : "clear-night";
};

/** The weather where the homes are, as it also makes them heat. */
export function weatherRoutes(simulated: SimulatedHome): SessionRoutes {
  function readPlace(query: URLSearchParams): { place: Place; now: DateTime } {
    const postcode = query.get("postcode");
    // The postcode must be a whole line of the address. Without a match, or for a home without a
    // location, London stands in.
    const home = simulated.homes.find(({ address }) => postcode && address.split("\n").includes(postcode));
    const place = home?.location ?? LONDON;
    return { place, now: DateTime.fromMillis(simulated.now(), { zone: place.timeZone }) };
  }

  function readUnit(query: URLSearchParams): "day" | "month" {
    const unit = query.get("timeUnit");
    if (unit !== TimeUnits.DAY && unit !== TimeUnits.MONTH) throw new Refusal(400, "MALFORMED_REQUEST");
    return unit === TimeUnits.DAY ? "day" : "month";
  }

  return {
    "GET /weather/weather"(_, { query }) {
      const { place, now } = readPlace(query);
      // Uses the whole hour, so the value changes once an hour.
      const value = round(outsideAt(meanOutside(place.latitude, now.startOf("day")), now.hour));
      return { weather: { icon: iconOf(value, now.hour), temperature: { value, unit: "C" } } };
    },
    "GET /weather/forecast"(_, { query }) {
      const { place, now } = readPlace(query);
      const unit = readUnit(query);
      // Today or this month counts too, which makes 7 days or 12 months.
      const length = unit === "day" ? { days: 6 } : { months: 11 };
      return describe(place, now.startOf(unit), now.plus(length).endOf(unit), unit);
    },
    /** It knows nothing of days to come. */
    "GET /weather/history"(_, { query }) {
      const { place, now } = readPlace(query);
      // A missing time becomes NaN and thus an invalid date; `Number(null)` would be 0, and pass
      // as 1970.
      const timeOf = (name: string) =>
        DateTime.fromMillis(Number(query.get(name) ?? Number.NaN), { zone: place.timeZone });
      const [from, to] = [timeOf("from"), timeOf("to")];
      if (!from.isValid || !to.isValid) throw new Refusal(400, "MALFORMED_REQUEST");
      return describe(place, from, DateTime.min(to, now), readUnit(query));
    },
  };
}
