import { Duration } from "luxon";
import { formatMessage } from "@/texts/format-message";
import { timespanMessages } from "./information-messages";

/** One line of what was formatted on several, without those that came out empty. */
export const formatTimespan = (text: string) =>
  text
    .split("\n")
    .map((line) => line.replaceAll("\t", "").replaceAll("  ", ""))
    .filter((line) => line !== "")
    .join(", ");

/** As "2 days, 3 hours". */
export function describeUptime(seconds = 0): string {
  const { days, hours, minutes } = Duration.fromObject({ seconds }).shiftTo("days", "hours", "minutes");
  return formatTimespan(
    formatMessage(timespanMessages.timespan, { days, hours, minutes: Math.floor(minutes) }),
  );
}

/** Groups an address: 00158D is 00-15-8D. */
export const groupPairs = (address: string) => address.replace(/..(?!$)/g, "$&-");
