/*
 * Decodes the node of a water leak detector as a device and as a product, and encodes new
 * durations, a name and the user's answer to an alert. An answer isn't kept as a word: a table
 * maps it to an attribute that receives the current time, and the product shows these times among
 * its props. The durations belong to a second feature, with readers and encoders of their own.
 */
import { text, time, wholeNumber } from "@/api/shapes";
import { now } from "@/phone/clock";
import { nodeClass } from "../classes";
import { deviceManagementEncoders, encodersOf } from "../encoders";
import * as features from "../features";
import { nodeAndBoundNodes } from "../lookups";
import { presentValue } from "../nodes-adapter";
import { type Capability, type Profile, sortOrders, typeNames } from "../profile";
import { readAll } from "../read-all";
import { physicalDeviceReaders, readersOf } from "../readers";
import { ifWhole, stateEncoder } from "../state-encoder";
import type { Node } from "../types";

export const leakSensor = nodeClass("water.leak.detector", {
  productType: "LEAK_DETECTOR",
  type: typeNames.LEAK_SENSOR,
});

/** What the user may answer to an alert, and the attribute that keeps when that was. */
const answers = {
  USER_OVERRIDE_HIGH: "userOverrideHighAt",
  USER_OVERRIDE_LOW: "userOverrideLowAt",
  LEAK_FIXED: "userFixedAt",
  LOW_LEAK_FIXED: "userFixedLowAt",
  HIGH_LEAK_FIXED: "userFixedHighAt",
  USER_INTENDED_USAGE: "intendedUsageAt",
} as const;
type LeakAnswer = keyof typeof answers;

/**
 * This is text and not a flag, whatever its name suggests. Any text that isn't empty is truthy, so
 * compare the value instead of testing it for truth.
 */
export const isLeaking = readersOf(features.liquidLeakDetector, { isLeaking: text }).isLeaking;
/**
 * Apart from leakTimestamp these are the attributes that the answers are kept in. A new answer
 * needs an entry here as well, or its time is written but not read.
 */
const timeReaders = readersOf(features.liquidLeakDetector, {
  leakTimestamp: time,
  intendedUsageAt: time,
  userFixedAt: time,
  userFixedLowAt: time,
  userFixedHighAt: time,
  userOverrideHighAt: time,
  userOverrideLowAt: time,
});
/**
 * Built from the values of the table, so an answer added there gets its encoder without a change
 * here.
 */
const answerEncoders = encodersOf(features.liquidLeakDetector, ...Object.values(answers));

const configurationReaders = readersOf(features.liquidLeakDetectorConfiguration, {
  minimumLeakDuration: wholeNumber,
  lowLeakSuppressionDuration: wholeNumber,
});
/**
 * Besides writing, these tell presentDurations which attribute to look up: it calls them with
 * undefined and uses the result only for that.
 */
const configurationEncoders = encodersOf(
  features.liquidLeakDetectorConfiguration,
  "minimumLeakDuration",
  "lowLeakSuppressionDuration",
);

const common = {
  typeName: () => leakSensor.TYPE_NAME,
  sortOrder: () => sortOrders.LEAK_DETECTOR,
  capabilities: (): Capability[] => [
    "CHANGE_WIFI",
    "NOTIFICATIONS",
    "HIGH_WATER_USAGE",
    "INFORMATION",
    "RENAME",
  ],
  relevantNodes: nodeAndBoundNodes,
};

export const leakSensorDevice: Profile = {
  ...common,
  decode: ({ featureAttributes }) => ({
    props: { manufacturerDeviceId: physicalDeviceReaders.hardwareIdentifier(featureAttributes) },
  }),
};

export const leakSensorProduct: Profile = {
  ...common,
  // The state shortens minimumLeakDuration to minDuration. The encoder below takes the same short
  // name, so a state that was read can be sent back.
  decode: ({ featureAttributes }) => ({
    props: { leaking: isLeaking(featureAttributes), ...readAll(timeReaders, featureAttributes) },
    state: {
      minDuration: configurationReaders.minimumLeakDuration(featureAttributes),
      lowLeakSuppressionDuration: configurationReaders.lowLeakSuppressionDuration(featureAttributes),
    },
  }),
};

/** How long water must flow, or drip, before there is an alert. */
export interface LeakDurations {
  /** In minutes. */
  minDuration?: number;
  /** In hours. */
  lowLeakSuppressionDuration?: number;
}

/** The durations that the home holds or has accepted, not those that it is still asked for. */
export const presentDurations = (node: Node): LeakDurations => ({
  minDuration: wholeNumber(presentValue(node, configurationEncoders.minimumLeakDuration(undefined))),
  lowLeakSuppressionDuration: wholeNumber(
    presentValue(node, configurationEncoders.lowLeakSuppressionDuration(undefined)),
  ),
});

/**
 * A duration that isn't a whole number is left out: 30 is written, 2.5 is not.
 */
export const encodeLeakSensor = stateEncoder<
  LeakDurations & {
    override?: LeakAnswer;
    name?: string;
  }
>({
  minDuration: ifWhole(configurationEncoders.minimumLeakDuration),
  lowLeakSuppressionDuration: ifWhole(configurationEncoders.lowLeakSuppressionDuration),
  // LOW_LEAK_FIXED, for example, leads to userFixedLowAt, which is set to the present time. A word
  // that isn't in the table, such as NONE, finds no attribute and thus no encoder; the optional
  // call then gives undefined, and nothing is written.
  override: (answer) => answerEncoders[answers[answer]]?.(now()),
  name: deviceManagementEncoders.deviceName,
});
