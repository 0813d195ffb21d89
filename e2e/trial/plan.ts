import { listDays } from "@/nodes/weekly";
import type { Fault } from "../../simulator/types";
import type { Change } from "./changes";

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
export const CAMERAS = ["garden-camera", "hallway-camera"];
export const AUTOMATIONS = ["elm-road-kettle-on", "elm-road-lights-out"];

const half = (chance: Chance, from: number, steps: number) => from + Math.floor(chance() * steps) / 2;

/** Changes of what a household touches less often. */
const rare: ((chance: Chance, phone: number, alarm: string) => Change)[] = [
  (chance, _, id) => ({ kind: "alarm", id, value: pick(chance, ["home", "away", "asleep"]) }),
  (_, phone) => ({ kind: "camera", id: CAMERAS[phone] ?? "", value: "PRIVACY" }),
  (chance) => ({ kind: "valve", id: pick(chance, VALVES), value: true }),
  (chance) => ({ kind: "hot water", id: "hot-water", value: pick(chance, ["OFF", "MANUAL", "SCHEDULE"]) }),
  (chance) => ({ kind: "holiday", id: "downstairs-receiver", value: 5 + Math.floor(chance() * 10) }),
  (_, phone) => ({ kind: "automation", id: AUTOMATIONS[phone] ?? "", value: true }),
  () => ({ kind: "charger", id: "car-charger", value: true }),
];

/** The next change on one of the phones. Which way a switch goes depends on what the home holds by then. */
export function planChange(chance: Chance, phone: number, number: number, alarm: string): Change {
  if (chance() < 0.35) return pick(chance, rare)(chance, phone, alarm);
  const roll = chance();
  if (roll < 0.25) return { kind: "target", id: pick(chance, ZONES), value: half(chance, 10, 30) };
  if (roll < 0.5) return { kind: "power", id: pick(chance, LIGHTS), value: "ON" };
  if (roll < 0.65) {
    return { kind: "brightness", id: pick(chance, LIGHTS), value: 1 + Math.floor(chance() * 100) };
  }
  // No other change sets these targets, so that each can be told from the others.
  if (roll < 0.8) {
    return { kind: "day", id: pick(chance, ZONES), day: pick(chance, listDays), value: half(chance, 26, 12) };
  }
  if (roll < 0.9) {
    return { kind: "trigger", id: alarm, sensor: pick(chance, SENSORS), value: true };
  }
  if (roll < 0.95) return { kind: "setting", id: `trial-${number}`, value: number };
  const { id, places } = TILES[phone] ?? { id: "", places: [] };
  return { kind: "tile", id, value: pick(chance, places) };
}

export const FAULTS: Record<string, Fault[]> = {
  "writes are refused": [
    { on: "http", match: "PUT /mordell", refuse: true },
    { on: "channel", match: "featureSetAttributes", refuse: "INVALID" },
  ],
  "all is slow": [
    { on: "http", match: "*", delayMs: 1500 },
    { on: "channel", match: "*", delayMs: 1500 },
  ],
  "answers to writes get lost": [
    { on: "http", match: "PUT /mordell", loseAnswer: true },
    { on: "channel", match: "featureSetAttributes", loseAnswer: true },
  ],
  "the platform is away": [{ on: "http", match: "*", drop: true }],
  "the hub is silent": [{ on: "channel", match: "*", silent: true }],
  "the channel is cut": [{ on: "channel", match: "connections", drop: true }],
  "the channel goes dead": [{ on: "channel", match: "connections", silent: true }],
  "the broker is away": [
    { on: "channel", match: "connections", drop: true },
    { on: "channel", match: "connect", refuse: true },
  ],
};
