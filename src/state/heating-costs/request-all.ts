import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { getHeatingCosts } from "./actions";
import { MONTHS_TO_REQUEST } from "./constants";

/** Asks for all months that the pages show: those of two years, and of the next one. */
export const requestAllHeatingCosts = (timezone: string) =>
  getHeatingCosts({
    until: DateTime.fromMillis(now(), { zone: timezone }).startOf("month").plus({ years: 1 }),
    months: MONTHS_TO_REQUEST,
  });
