import { DateTime } from "luxon";
import type { Behaviour } from "../behaviour";
import { isFlag, isOneOf } from "../possible-values";

const STATUS = "trv_calibration_v1.status";
const START = "trv_calibration_v1.startDatetime";
const END = "trv_calibration_v1.endDatetime";
const FAILURE = "trv_calibration_v1.failureReason";

/** A valve in a real home needs hours. */
const CALIBRATION_MINUTES = 2;

/** A radiator valve. It learns how far to open by itself, once it is told to. */
export const valve: Behaviour = {
  accepts: {
    "child_lock_v1.childLockActive": isFlag,
    "mounting_mode_v1.mountingModeActive": isFlag,
    "mounting_mode_v1.mountingDirection": isOneOf("HORIZONTAL", "VERTICAL"),
    "display_orientation_v1.viewingAngle": isOneOf("ANGLE_0", "ANGLE_180"),
    [STATUS]: isOneOf(
      "NOT_CALIBRATED",
      "CALIBRATING",
      "CANCEL_CALIBRATION",
      "CALIBRATED",
      "CALIBRATION_LOST",
      "INVALID",
    ),
  },
  take(held, given, now) {
    const next = { ...held, ...given };
    if (given[STATUS] === "CALIBRATING") return { ...next, [START]: now.toISO(), [END]: null };
    if (given[STATUS] !== "CANCEL_CALIBRATION") return next;
    return { ...next, [STATUS]: "NOT_CALIBRATED", [END]: now.toISO(), [FAILURE]: "CANCELED" };
  },
  live(held, { now }) {
    const end = DateTime.fromISO(String(held[START])).plus({ minutes: CALIBRATION_MINUTES });
    if (held[STATUS] !== "CALIBRATING" || now < end) return held;
    return { ...held, [STATUS]: "CALIBRATED", [END]: now.toISO() };
  },
};
