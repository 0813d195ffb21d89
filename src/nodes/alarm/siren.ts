/*
 * Turns a siren's node into props and state, and wanted changes of that state back into feature
 * updates. Reading goes through sirenDevice, whose decode runs two tables of readers over the same
 * attributes; writing goes through encodeSiren, which pairs each field of the state with an
 * encoder. The strobe is a separate feature on the siren's own node, so both directions mix
 * attributes of two features.
 */
import { flag, text, wholeNumber } from "@/api/shapes";
import { nodeClass } from "../classes";
import {
  asFeatureUpdate,
  deviceManagementEncoders,
  encoderOf,
  encodersOf,
  identifyEncoders,
} from "../encoders";
import type { AttributeOf } from "../features";
import * as features from "../features";
import { type Profile, sortOrders, typeNames } from "../profile";
import { readAll } from "../read-all";
import { readerOf, readersOf } from "../readers";
import { ifFilled, ifWhole, stateEncoder } from "../state-encoder";
import { encodeSecurityZone, isSecurityLite, nodesOfSecurityDevice, securityZone } from "./security-lite";

export const siren = nodeClass("siren", { productType: "SIREN", type: typeNames.SIREN });

const descriptionReaders = readersOf(features.siren, {
  maxDuration: wholeNumber,
  warningMode: text,
  powerSupplyType: text,
});
/**
 * The fields read one by one are mostly those whose name here differs from the attribute's:
 * tamperDetectionEnabled comes from tamperDetectEnabled, and strobeEnabled from the strobe's plain
 * "enabled".
 */
const stateReaders = {
  ...readersOf(features.siren, { warningDuration: wholeNumber, sirenLevel: text, alarmActive: flag }),
  tamperDetectionState: readerOf(features.siren, "tamperDetectionState", text),
  tamperDetectionEnabled: readerOf(features.siren, "tamperDetectEnabled", flag),
  ...readersOf(features.strobeLight, { strobeDutyCycle: wholeNumber, strobeLevel: text }),
  strobeEnabled: readerOf(features.strobeLight, "enabled", flag),
};
export const sirenReaders = { ...descriptionReaders, ...stateReaders };

export const sirenDevice: Profile = {
  typeName: () => siren.TYPE_NAME,
  sortOrder: () => sortOrders.SIREN,
  capabilities: () => [
    "DELETE",
    "INFORMATION",
    "RENAME",
    "SECURITY_DEVICE",
    "SECURITY_ZONE",
    "SECURITY_ACTION",
    "SECURITY_TOGGLE",
    "TAMPER_DETECTION",
    "BLUE_STATUS_LIGHT",
  ],
  // Needs all nodes and not just the siren's own, because membership of the alarm is looked up by
  // the siren's id.
  decode: (node, nodes) => ({
    props: {
      ...readAll(descriptionReaders, node.featureAttributes),
      isSecurityLite: isSecurityLite(node.id, nodes),
    },
    state: { ...readAll(stateReaders, node.featureAttributes), securityZone: securityZone(node) },
  }),
  relevantNodes: nodesOfSecurityDevice,
};

/**
 * Takes the attribute first and the value later, so that the table below can hold a ready encoder
 * for each siren attribute.
 */
const sirenEncoder = (attribute: AttributeOf<typeof features.siren>) => (value: unknown) =>
  asFeatureUpdate(encoderOf(features.siren, attribute)(value));

const strobeEncoders = encodersOf(features.strobeLight, "enabled", "strobeDutyCycle", "strobeLevel");

export const encodeSiren = stateEncoder<{
  warningDuration?: number;
  strobeDutyCycle?: number;
  sirenLevel?: string;
  strobeLevel?: string;
  /**
   * This and the other booleans reach their encoders without the ifFilled or ifWhole that wraps
   * the numbers and texts.
   */
  strobeEnabled?: boolean;
  alarmActive?: boolean;
  /** Lets somebody take the siren off its backplate for a while. */
  suppressTamperAlarm?: boolean;
  securityZone?: string;
  /**
   * The encoder ignores the value it is given and writes true, so false can't be written through
   * this field.
   */
  identifyMode?: boolean;
  name?: string;
}>({
  warningDuration: ifWhole(sirenEncoder("warningDuration")),
  strobeDutyCycle: ifWhole(strobeEncoders.strobeDutyCycle),
  sirenLevel: ifFilled(sirenEncoder("sirenLevel")),
  strobeLevel: ifFilled(strobeEncoders.strobeLevel),
  strobeEnabled: strobeEncoders.enabled,
  alarmActive: sirenEncoder("alarmActive"),
  suppressTamperAlarm: sirenEncoder("suppressTamperAlarm"),
  securityZone: ifFilled(encodeSecurityZone),
  identifyMode: ifFilled(() => identifyEncoders.identifyModeActive(true)),
  name: ifFilled(deviceManagementEncoders.deviceName),
});
