import { listDays } from "@/nodes/weekly";
import type { Fault } from "../../simulator/types";
import { type Change, HOLIDAY_KEEPERS, NO_HOLIDAY, NO_PIN } from "./changes";
import { HOME } from "./services";

// What happens in a trial, all of it by chance, and the same again for the same seed.

export type Chance = () => number;

/** Numbers from 0 to 1. */
export function chanceOf(seed: number): Chance {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export const pick = <T>(chance: Chance, list: readonly T[]): T =>
  list[Math.floor(chance() * list.length)] as T;

export const shuffle = <T>(chance: Chance, list: readonly T[]): T[] =>
  list
    .map((item) => ({ item, place: chance() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item);

const ALARM = "elm-road-hub-alarm";
const ZONES = ["downstairs-heating", "upstairs-heating"];
const LIGHTS = ["living-room-light", "kitchen-light", "hallway-light"];
const SENSORS = ["front-door-sensor", "hallway-motion-sensor", "back-door-sensor"];
/** Each phone moves one thing of its own between two places. */
const TILES = [
  { id: "downstairs-heating", places: ["0:0", "0:1"] },
  { id: "kitchen-light", places: ["1:2", "1:3"] },
];

const VALVES = ["kitchen-valve", "bedroom-door-valve"];
/** Each phone has its own. It hears of those of the other after a while only. */
const CAMERAS = ["garden-camera", "hallway-camera"];

/** A phone reads its settings when it starts, and hears of the other one's camera after a while only. */
export const isShown = ({ kind, id }: Change, phone: number) =>
  kind === "camera" ? id === CAMERAS[phone] : kind !== "setting";

const half = (chance: Chance, from: number, steps: number) => from + Math.floor(chance() * steps) / 2;

const holiday = { kind: "holiday", id: HOLIDAY_KEEPERS[0] ?? "" } as const;

type Plan = (chance: Chance, phone: number, number: number) => Change;

/** Changes of what a household touches less often. */
const rare: Plan[] = [
  (chance) => ({ kind: "alarm", id: ALARM, value: pick(chance, ["home", "away", "asleep"]) }),
  (_, phone) => ({ kind: "camera", id: CAMERAS[phone] ?? "", value: "PRIVACY" }),
  (chance) => ({ kind: "valve", id: pick(chance, VALVES), value: true }),
  (chance) => ({ kind: "hot water", id: "hot-water", value: pick(chance, ["OFF", "MANUAL", "SCHEDULE"]) }),
  (chance) => ({ ...holiday, part: "temperature", value: 5 + Math.floor(chance() * 10) }),
  (chance) => ({ ...holiday, part: "end", value: 10 + Math.floor(chance() * 18) }),
];

const CHANNELS = ["push", "email", "sms"] as const;
const MEMBERS = ["user-owner", "user-guest", "user-sms"];
/** Each phone knows one by a name that the other doesn't give to anybody. */
const GUESTS = ["Ada", "Ben"];
const NEWCOMERS = ["Eve", "Finn"];
/** She has an account, and both phones change what she may do. */
const MEMBER = "Clara";
/** It is off at first, and nobody opens its door. */
const AUTOMATION = "elm-road-light-at-the-door";
const gas = { kind: "gas tariff", id: HOME } as const;
const charging = { kind: "charging", id: "car-charger" } as const;
const quarters = (chance: Chance, from: number, hours: number) =>
  from * 3600 + Math.floor(chance() * hours * 4) * 900;

/** Changes of what services keep. Prices, names and PINs can be told from each other. */
const atServices: Plan[] = [
  (chance) => ({
    ...{ kind: "alerts", id: pick(chance, ["alarm", "heating", "leak-sensor"]) },
    ...{ part: pick(chance, CHANNELS), value: true },
  }),
  (chance) => ({
    kind: "told",
    id: pick(chance, ["away", "asleep"]),
    part: pick(chance, MEMBERS),
    value: true,
  }),
  (_, __, number) => ({ ...gas, part: "rate", value: 10 + number / 10 }),
  (_, __, number) => ({ ...gas, part: "standingCharge", value: 30 + number / 10 }),
  () => ({ kind: "charger", id: "car-charger", value: true }),
  // At first the charger ends at eight, and no schedule begins when it ends.
  (chance) => ({ ...charging, part: "startSeconds", value: quarters(chance, 0, 8) }),
  (chance) => ({ ...charging, part: "endSeconds", value: quarters(chance, 12, 12) }),
  (chance, phone, number) => ({
    ...{ kind: "guest", id: GUESTS[phone] ?? "" },
    value: chance() < 0.3 ? NO_PIN : String(2000 + number),
  }),
  (chance, phone, number) => ({
    ...{ kind: "person", id: NEWCOMERS[phone] ?? "", pin: String(6000 + number) },
    value: pick(chance, ["GUEST", "FAMILY", "nobody"]),
  }),
  (chance) => ({ kind: "person", id: MEMBER, pin: "", value: pick(chance, ["FAMILY", "PARTNER"]) }),
  (_, __, number) => ({ kind: "new automation", id: `Trial ${number}`, value: 1 }),
  () => ({ kind: "automation", id: AUTOMATION, part: "enabled", value: true }),
  (_, __, number) => ({ kind: "automation", id: AUTOMATION, part: "name", value: `Light ${number}` }),
  (chance) => ({
    kind: "automation",
    id: AUTOMATION,
    part: "brightness",
    value: 10 * Math.ceil(chance() * 10),
  }),
  (chance) => ({ kind: "automation", id: AUTOMATION, part: "sunset", value: 900 * Math.floor(chance() * 4) }),
];

const atDevices: Plan = (chance, phone, number) => {
  const roll = chance();
  if (roll < 0.25) return { kind: "target", id: pick(chance, ZONES), value: half(chance, 10, 30) };
  if (roll < 0.5) return { kind: "power", id: pick(chance, LIGHTS), value: "ON" };
  if (roll < 0.65) {
    return { kind: "brightness", id: pick(chance, LIGHTS), value: 1 + Math.floor(chance() * 100) };
  }
  // No other change sets these targets, so that each can be told from the others.
  if (roll < 0.8) {
    return {
      kind: "day",
      id: pick(chance, ZONES),
      part: pick(chance, listDays),
      value: half(chance, 26, 12),
    };
  }
  if (roll < 0.9) return { kind: "trigger", id: ALARM, part: pick(chance, SENSORS), value: true };
  if (roll < 0.95) return { kind: "setting", id: `trial-${number}`, value: number };
  const { id, places } = TILES[phone] ?? { id: "", places: [] };
  return { kind: "tile", id, value: pick(chance, places) };
};

/** The next change on one of the phones. Which way a switch goes depends on what the phone shows by then. */
export function planChange(chance: Chance, phone: number, number: number): Change {
  const roll = chance();
  const plan = roll < 0.4 ? pick(chance, atServices) : roll < 0.6 ? pick(chance, rare) : atDevices;
  return plan(chance, phone, number);
}

/** What somebody presses within seconds, until all is as they want it. */
export const SERIES: ((chance: Chance) => Change[])[] = [
  // The dial goes up, up, and the heating off.
  (chance) => {
    const zone = { kind: "target", id: pick(chance, ZONES) } as const;
    return [
      { ...zone, value: half(chance, 10, 15) },
      { ...zone, value: half(chance, 18, 15) },
      { ...zone, value: "OFF" },
    ];
  },
  (chance) => Array(3).fill({ kind: "power", id: pick(chance, LIGHTS), value: "ON" }),
  () => CHANNELS.map((part) => ({ kind: "alerts", id: "leak-sensor", part, value: true })),
  () => SENSORS.map((part) => ({ kind: "trigger", id: ALARM, part, value: true })),
  () => Array(2).fill({ kind: "charger", id: "car-charger", value: true }),
  () => [{ ...holiday, part: "temperature", value: NO_HOLIDAY }],
];

/** What changes something, at the platform and at the services beside it. */
const WRITES = ["PUT /", "DELETE /", "POST /1.0", "POST /account", "POST /homes"];
const atWrites = (fault: Partial<Fault>) => WRITES.map((match): Fault => ({ on: "http", match, ...fault }));
const atAll = (fault: Partial<Fault>): Fault[] => [
  { on: "http", match: "*", ...fault },
  { on: "channel", match: "*", ...fault },
];
const noBroker: Fault[] = [
  { on: "channel", match: "connections", drop: true },
  { on: "channel", match: "connect", refuse: true },
];

/** What comes and goes within seconds. */
export const FAULTS: Record<string, Fault[]> = {
  "all is slow": atAll({ delayMs: 1500 }),
  "writes are refused": [
    ...atWrites({ refuse: true }),
    { on: "channel", match: "featureSetAttributes", refuse: "INVALID" },
  ],
  // The browser sends it again by itself.
  "one answer gets lost": atWrites({ loseAnswer: true, times: 1 }),
  "answers to writes get lost": [
    ...atWrites({ loseAnswer: true }),
    { on: "channel", match: "featureSetAttributes", loseAnswer: true },
  ],
  "all answers get lost": [{ on: "http", match: "*", loseAnswer: true }],
  "the platform is away": [{ on: "http", match: "*", drop: true }],
  "the hub is silent": [{ on: "channel", match: "*", silent: true }],
  "the channel is cut": [{ on: "channel", match: "connections", drop: true }],
  "the channel goes dead": [{ on: "channel", match: "connections", silent: true }],
  "the broker is away": noBroker,
};

/** No change may fail for these: all of them leave a way to the home, or a second chance. */
export const HARMLESS = ["all is slow", "one answer gets lost", "the channel is cut", "the broker is away"];

export interface Slowness {
  causes: Fault[];
  /** The only device whose changes may fail. */
  silent?: string;
  /** What becomes of the phones right after the presses. */
  away?: "tunnel" | "pocket";
}

/** Until all has been done that was pressed meanwhile. None of it may fail. */
export const SLOWNESS: Record<string, (chance: Chance) => Slowness> = {
  "the hub takes long": (chance) => ({
    causes: [{ on: "channel", match: "featureSetAttributes", delayMs: 12_000 + 8000 * chance() }],
  }),
  "the line is slow": () => ({ causes: atAll({ delayMs: 7000 }) }),
  "a device is silent": (chance) => {
    // Nobody waits for the last one.
    const silent = pick(chance, HOLIDAY_KEEPERS.slice(0, -1));
    return {
      causes: [...noBroker, { on: "http", match: `PUT /mordell/ostrel/nodes/${silent}`, silent: true }],
      silent,
    };
  },
  "the services are busy": () => ({ causes: [{ on: "http", match: "*", status: 429, every: 2 }] }),
  "a tunnel is near": () => ({ causes: atAll({ delayMs: 1000 }), away: "tunnel" }),
  "a pocket is near": () => ({ causes: atAll({ delayMs: 1000 }), away: "pocket" }),
};
