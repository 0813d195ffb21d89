import { type Behaviour, still } from "../behaviour";

const PLUGGED = "ev_charger_v1.plugged";
const STATUS = "ev_charger_v1.status";
const RATE = "ev_charger_v1.chargingRate";
const ENERGY = "ev_charger_v1.totalEnergy";
const MILES = "ev_charger_v1.milesAdded";

const KILOWATTS = 7.2;
const MILES_A_KILOWATT_HOUR = 3.5;
/** What an empty car takes, in kilowatt hours. */
const FULL = 36;

/** Charges a car as soon as it is plugged in, until it is full. */
export const charger: Behaviour = {
  ...still,
  take(held, given) {
    const next = { ...held, ...given };
    if (given[PLUGGED] === undefined || given[PLUGGED] === held[PLUGGED]) return next;
    return given[PLUGGED]
      ? { ...next, [STATUS]: "CHARGING", [RATE]: KILOWATTS, [ENERGY]: 0, [MILES]: 0 }
      : { ...next, [STATUS]: "AVAILABLE", [RATE]: 0 };
  },
  live(held, { minutes }) {
    if (held[STATUS] !== "CHARGING") return held;
    const energy = Math.min(FULL, Number(held[ENERGY]) + (KILOWATTS * minutes) / 60);
    return {
      ...held,
      [ENERGY]: energy,
      [MILES]: Math.round(energy * MILES_A_KILOWATT_HOUR),
      ...(energy === FULL && { [STATUS]: "COMPLETE", [RATE]: 0 }),
    };
  },
};
