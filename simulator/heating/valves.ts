import { DateTime } from "luxon";
import { VALVES } from "@/nodes/heating/classes";
import { findHeatingNodeByBoilerModuleId, findZoneOfControl } from "@/nodes/heating/heating-zones";
import { findById } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isFlag, isOneOf } from "../possible-values";

const STATUS = "trv_calibration_v1.status";
const START = "trv_calibration_v1.startDatetime";
const END = "trv_calibration_v1.endDatetime";
const FAILURE = "trv_calibration_v1.failureReason";

/** A valve in a real home needs hours. */
const CALIBRATION_MINUTES = 2;

const MOUNTING = "mounting_mode_v1.mountingModeActive";
/** When the valve was told to leave its install mode. Only the simulated home knows it. */
const LEAVES_SINCE = "mounting_mode_v1.leavesSince";
/** A valve listens now and then only. */
const LEAVING_MINUTES = 2;

const LEVEL = "battery_device_v1.batteryLevel";
const BATTERY = "battery_device_v1.batteryState";
const LOW_LEVEL = 20;

/** What a valve tells of its battery, given the level in per cent. */
function stateOfBattery(level: number): string {
  if (level <= 0) return "CRITICAL";
  return level <= LOW_LEVEL ? "LOW" : "NORMAL";
}

/** A valve restarts with new batteries, and has to learn again how far to open. */
export const withNewBatteries = (held: Attributes): Attributes => ({
  [LEVEL]: 100,
  ...(held[STATUS] === "CALIBRATED" && { [STATUS]: "CALIBRATING" }),
});

interface Link {
  bindingGroupIds?: string[];
  boundNode: string;
}

/** Whether the valve's control and its zone, if it has one, are on. Otherwise its radiator stays cold. */
function isHeated(held: Attributes, nodes: readonly Node[]): boolean {
  const links = (held["links_v1.reverseLinks"] ?? []) as Link[];
  const { boundNode } = links.find(({ bindingGroupIds }) => bindingGroupIds?.includes(VALVES)) ?? {};
  const control = findById(boundNode, nodes);
  const { linked } = findZoneOfControl(control, nodes);
  const zone = linked && findHeatingNodeByBoilerModuleId(linked.id, nodes);
  return [control, zone].every((node) => !node || attributesOf(node)["on_off_device_v1.mode"] !== "OFF");
}

const canCalibrate = (held: Attributes, nodes: readonly Node[]) =>
  held["physical_device_v1.presence"] === "PRESENT" &&
  (held[BATTERY] ?? "NORMAL") === "NORMAL" &&
  isHeated(held, nodes);

/** A valve goes on reporting its install mode for a while after it was told to leave it. */
function takeMounting(held: Attributes, given: Attributes, now: DateTime): Attributes {
  if (!(MOUNTING in given)) return {};
  if (given[MOUNTING] || !held[MOUNTING]) return { [LEAVES_SINCE]: null };
  return { [MOUNTING]: true, [LEAVES_SINCE]: held[LEAVES_SINCE] ?? now.toISO() };
}

const isOver = (start: unknown, minutes: number, now: DateTime) =>
  now >= DateTime.fromISO(String(start)).plus({ minutes });

/** A radiator valve. It learns how far to open by itself, once it is told to. */
export const valve: Behaviour = {
  accepts: {
    "child_lock_v1.childLockActive": isFlag,
    [MOUNTING]: isFlag,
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
    const battery = LEVEL in given && { [BATTERY]: stateOfBattery(Number(given[LEVEL])) };
    const next = { ...held, ...battery, ...given, ...takeMounting(held, given, now) };
    if (given[STATUS] === "CALIBRATING") return { ...next, [START]: now.toISO(), [END]: null };
    if (given[STATUS] !== "CANCEL_CALIBRATION") return next;
    return { ...next, [STATUS]: "NOT_CALIBRATED", [END]: now.toISO(), [FAILURE]: "CANCELED" };
  },
  live(held, { now, nodes }) {
    const hasLeft = held[LEAVES_SINCE] && isOver(held[LEAVES_SINCE], LEAVING_MINUTES, now);
    const next = hasLeft ? { ...held, [MOUNTING]: false, [LEAVES_SINCE]: null } : held;
    if (held[STATUS] !== "CALIBRATING" || !isOver(held[START], CALIBRATION_MINUTES, now)) return next;
    const outcome = canCalibrate(held, nodes())
      ? { [STATUS]: "CALIBRATED" }
      : { [STATUS]: "NOT_CALIBRATED", [FAILURE]: "FAILED" };
    return { ...next, ...outcome, [END]: now.toISO() };
  },
};
