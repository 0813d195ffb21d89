import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { convertPenceToPoundToString } from "@/state/heating-costs/month-costs";
import { formatTotal } from "@/state/heating-history/figures";
import { formatMessage } from "@/texts/format-message";
import { multizoneMessages as messages } from "./messages";

/** As "2h", "30m" or "1h 30m". */
export function barChartLabel(duration: number): string {
  const { hrs, mins } = formatTotal(duration);
  const parts = [hrs > 0 && `${hrs}h`, (mins > 0 || hrs === 0) && `${mins}m`];
  return parts.filter(Boolean).join(" ");
}

export const costBarChartLabel = (pence: number, currencySymbol: string) =>
  `${currencySymbol}${convertPenceToPoundToString(pence)}`;

/** Whether a time lies on the day of another one, or on a later one. */
export const isSameOrAfter = (date: DateTime, reference = DateTime.fromMillis(now())) =>
  date.startOf("day") >= reference.setZone(date.zone).startOf("day");

/** What stands beside the bar of a day or month. */
export function barCharLabelText(value: number, showCost: boolean, currencySymbol: string): string {
  if (Number.isNaN(value)) return formatMessage(messages.noDataAvailable);
  if (value === 0) return formatMessage(messages.notAvailable);
  if (showCost) return costBarChartLabel(value, currencySymbol);
  return value > 0 ? barChartLabel(value) : "";
}
