/*
 * Judges whether a home's devices can heat several zones separately. A device's eight-character
 * version is split into those of its two processors, and both are compared with the minimum for
 * its model in one of two tables. pmzStatus combines this with checks for products that don't fit,
 * and hub.ts shows the result and uses it to notice when the home has changed.
 */
import { boilerModule, thermostatUI, thermostatUIModel } from "../classes";
import { countZones } from "../heating/heating-zones";
import { classIndex } from "../lookups";
import { isPresent, physicalDeviceReaders } from "../readers";
import type { Node } from "../types";
import { compareVersions } from "../versions";

const { model, softwareVersion } = physicalDeviceReaders;

export const PMZ_OK = "OK";
type PmzStatus = typeof PMZ_OK | "PMZ_WRONG_PRODUCT" | "PMZ_FIRMWARE";

/** The versions of a device's two processors. */
interface Firmware {
  mcu: string;
  zb: string;
}

// The oldest firmware with which several zones work, by model.

const boilerModules: Record<string, Firmware> = {
  ZDW1: { mcu: "07.06", zb: "4.6.4.0" },
  ZDW2: { mcu: "07.06", zb: "4.6.4.0" },
  ZDW1b: { mcu: "00.10", zb: "5.7.0.0" },
  ZDW2b: { mcu: "00.10", zb: "5.7.0.0" },
  ZDW1c: { mcu: "00.05", zb: "6.6.2.0" },
  ZDW2c: { mcu: "00.05", zb: "6.6.2.0" },
  ZDW1d: { mcu: "00.05", zb: "6.6.2.0" },
  ZDW2d: { mcu: "00.05", zb: "6.6.2.0" },
};

/**
 * A minimum of zeros lets any numeric version pass, but the model still has to be listed, or it
 * would count as unready.
 */
const thermostats: Record<string, Firmware> = {
  QPX2: { mcu: "05.11", zb: "5.3.0.0" },
  VRKO001Tstat: { mcu: "05.11", zb: "5.3.0.0" },
  "VRKO001TstatFW04.01 BT130521": { mcu: "20.13", zb: "0.8.0.6" },
  QPX3: { mcu: "02.03", zb: "0.2.0.2" },
  QPX3b: { mcu: "00.00", zb: "0.0.0.0" },
  QPX3c: { mcu: "00.00", zb: "0.0.0.0" },
  QPX3d: { mcu: "00.00", zb: "0.0.0.0" },
};

/** "07064640" is 07.06 and 4.6.4.0. */
export function decodeVersion(version = ""): Firmware | false {
  // A missing version becomes an empty one and fails here too, so callers have just false to check
  // for.
  if (version.length !== 8) return false;
  return {
    mcu: `${version.slice(0, 2)}.${version.slice(2, 4)}`,
    zb: [...version.slice(4)].join("."),
  };
}

export const isFirmwareValid = (version: Firmware, minimum: Firmware) =>
  compareVersions(version.mcu, minimum.mcu) >= 0 && compareVersions(version.zb, minimum.zb) >= 0;

const isInvalidIn =
  (table: Record<string, Firmware>) =>
  ({ featureAttributes }: Node): boolean => {
    const itsModel = model(featureAttributes) ?? "";
    const version = decodeVersion(softwareVersion(featureAttributes));
    // What has never reported can't be judged, and a "QPX5" is always ready.
    const isKnown = (itsModel && version) || isPresent(featureAttributes);
    if (!isKnown || itsModel === "QPX5") return false;
    // Object.hasOwn keeps a model named like an inherited property, such as "constructor", from
    // being found in the table.
    const minimum = Object.hasOwn(table, itsModel) && table[itsModel];
    // A device that can be judged but has an unlisted model or an unreadable version counts as
    // invalid.
    return !(version && minimum && isFirmwareValid(version, minimum));
  };

/**
 * The two differ only in their table, so each must be given nodes of its own kind, as findUnready
 * does.
 */
export const isBoilerModulePMZInvalid = isInvalidIn(boilerModules);
export const isThermostatUIPMZInvalid = isInvalidIn(thermostats);

const findUnready = classIndex(
  (node) =>
    (boilerModule.isProfile(node) && isBoilerModulePMZInvalid(node)) ||
    (thermostatUI.isProfile(node) && isThermostatUIPMZInvalid(node)),
);
const findQPX1 = classIndex(({ featureAttributes }) => thermostatUIModel(featureAttributes) === "QPX1");
const findZDW2 = classIndex(({ featureAttributes }) => model(featureAttributes) === "ZDW2");

/** Whether a home can heat several zones by themselves, or what stands in the way. */
export function pmzStatus(nodes: readonly Node[]): PmzStatus {
  // With fewer than two zones there is nothing to heat separately, so no device is looked at.
  if (countZones(nodes) < 2) return PMZ_OK;
  // Products come before firmware, as no newer firmware would change this answer. A single QPX1 is
  // enough to stop it, while one ZDW2 is fine and a second isn't.
  if (findQPX1(nodes).length > 0 || findZDW2(nodes).length > 1) return "PMZ_WRONG_PRODUCT";
  return findUnready(nodes).length > 0 ? "PMZ_FIRMWARE" : PMZ_OK;
}
