import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { getHeatingCosts } from "./actions";
import { MONTHS_TO_REQUEST } from "./constants";

/** Asks for all months that the pages show: those of two years, or more where a page goes further back, and of the next one. */
export function requestAllHeatingCosts(timezone: string, since = now()) {
  const until = DateTime.fromMillis(now(), { zone: timezone }).startOf("month").plus({ years: 1 });
  const { months } = until.diff(DateTime.fromMillis(since, { zone: timezone }).startOf("month"), "months");
  return getHeatingCosts({ until, months: Math.max(MONTHS_TO_REQUEST, Math.round(months)) });
}
