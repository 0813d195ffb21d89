import { typeNames } from "@/nodes/profile";
import { bulbTypes, plugTypes } from "@/nodes/vocabulary";
import { namesOf } from "@/state/journeys/names";

// What the journeys in which devices are set up for the alarm are told, by their pages and by each other.

export const BASIC_STEP_TRANSITIONS = namesOf("NEXT", "BACK");

/** Where each introduction and each completion begins. */
export const deviceIntroInitialState = "GET_STARTED";
export const completeDeviceInitialState = "SELECT_LOCATION";

/** What they tell the journey that runs them. */
export const deviceIntroTransitions = namesOf("DONE", "BACK");
export const completeDeviceTransitions = namesOf("BACK", "FINISH_INSTALL", "DONE");

export const pairingTransitions = namesOf("ADD_DEVICES", "ERROR", "BACK");
export const pairedTransitions = namesOf("NEXT");
export const pairingListTransitions = namesOf("SELECT_DEVICE", "BACK");
export const errorTransitions = namesOf("BACK");
export const timeoutTransitions = namesOf("BACK");
export const doneTransitions = namesOf("PAIRING_LIST", "INSTALL", "DASHBOARD");

/** The motion sensor that pets don't set off. */
export const PET_FRIENDLY_MODEL = "PFMVX001";

/** A kind of device as the journeys know it. */
export interface DeviceKind {
  journeyType: string;
  model?: string;
}

/** Lights and plugs have several types, and one journey each. */
export function getJourneyType(type: string): string {
  if (bulbTypes.includes(type)) return typeNames.BULB;
  return plugTypes.includes(type) ? typeNames.SMART_PLUG : type;
}

/** What there is for each kind of device. */
export interface ByDevice<Value> {
  siren: Value;
  keypad: Value;
  motionSensor: Value;
  petFriendlySensor: Value;
  contactSensor: Value;
  signalBooster: Value;
  plug: Value;
  bulb: Value;
}

const devices: Readonly<Partial<Record<string, keyof ByDevice<unknown>>>> = {
  [typeNames.SIREN]: "siren",
  [typeNames.KEYPAD]: "keypad",
  [typeNames.MOTION_SENSOR]: "motionSensor",
  [typeNames.CONTACT_SENSOR]: "contactSensor",
  [typeNames.SIGNAL_BOOSTER]: "signalBooster",
  [typeNames.SMART_PLUG]: "plug",
  [typeNames.BULB]: "bulb",
};

/** Finds what a table has for a kind of device; nothing for one that has no part in the alarm. */
export function findFor<Value>(
  table: Partial<ByDevice<Value>>,
  { journeyType, model }: DeviceKind,
): Value | undefined {
  const isPetFriendly = journeyType === typeNames.MOTION_SENSOR && model === PET_FRIENDLY_MODEL;
  const device = isPetFriendly ? "petFriendlySensor" : devices[journeyType];
  return device && table[device];
}
