import { Duration } from "luxon";
import type { ChargingTransaction } from "@/api/ev-charger";
import { now } from "@/phone/clock";
import { compactFormatDuration } from "@/state/charging-history/figures";

/** How long a charge took, or has taken until now. */
export const formatChargingTime = ({ startTime, endTime }: ChargingTransaction) =>
  compactFormatDuration(
    Duration.fromMillis((endTime || now()) - startTime)
      .shiftTo("days", "hours", "minutes", "seconds")
      .toObject(),
  );
