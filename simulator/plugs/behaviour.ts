/*
 * Simulates a plug that can be switched, uses power while on and upgrades its software over half a
 * minute. take only notes the wanted version and the time, and live works out the progress from
 * that time on each call, so no timer is needed.
 */
import { DateTime } from "luxon";
import { type Attributes, POWER } from "../attributes";
import type { Behaviour } from "../behaviour";
import { isList, isOneOf, isText, keeping } from "../possible-values";

const VERSION = "physical_device_v1.softwareVersion";
const UPGRADE_STATUS = "physical_device_v1.upgradeStatus";
const UPGRADE_PROGRESS = "physical_device_v1.upgradeProgress";
/** The plug's own notes of what it installs, and since when. */
const INSTALLING = "physical_device_v1.installing";
const INSTALLING_SINCE = "physical_device_v1.installingSince";

const WATTS = 40;

/** How far an upgrade has come after so many seconds. */
const upgradeSteps = [
  { from: 0, status: "PENDING", progress: 0 },
  { from: 5, status: "STARTING", progress: 0 },
  { from: 10, status: "IN_PROGRESS", progress: 30 },
  { from: 20, status: "IN_PROGRESS", progress: 80 },
  { from: 30, status: "COMPLETE", progress: 100 },
];

/** Has a lamp of 40 watts plugged in. */
const plug: Behaviour = {
  accepts: {
    [POWER]: isOneOf("ON", "OFF"),
    [VERSION]: isText,
    "descriptor_v1.labels": isList,
  },
  // The wanted version is taken out of what is given, so the plug goes on showing its old version
  // until the upgrade is complete.
  take(held, { [VERSION]: wanted, ...given }, now): Attributes {
    const upgrade = wanted
      ? { [INSTALLING]: wanted, [INSTALLING_SINCE]: now.toISO(), [UPGRADE_STATUS]: "PENDING" }
      : {};
    return { ...held, ...given, ...upgrade };
  },
  live(held, { now }) {
    const isOn = held[POWER] === "ON";
    const next: Attributes = {
      ...held,
      "in_use_v1.inUse": isOn,
      "energy_usage_measurement_device_v1.powerConsumption": isOn ? WATTS : 0,
    };
    if (!held[INSTALLING]) return next;
    // Somebody has it fail.
    if (held[UPGRADE_STATUS] === "FAILED") return { ...next, [INSTALLING]: null };
    const seconds = now.diff(DateTime.fromISO(String(held[INSTALLING_SINCE]))).as("seconds");
    // The last step reached wins, so the steps must stay sorted by from: 12 seconds give
    // IN_PROGRESS at 30.
    const step = upgradeSteps.findLast(({ from }) => seconds >= from);
    // Clearing the note on completion makes later calls return early, which leaves COMPLETE
    // standing.
    return {
      ...next,
      [UPGRADE_STATUS]: step?.status,
      [UPGRADE_PROGRESS]: step?.progress,
      ...(step?.status === "COMPLETE" && { [VERSION]: held[INSTALLING], [INSTALLING]: null }),
    };
  },
};

export const plugBehaviours: Record<string, Behaviour> = {
  ACTIVE_PLUG: plug,
  SIGNAL_BOOSTER: keeping({ "descriptor_v1.labels": isList }),
};
