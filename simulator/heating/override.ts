import { DateTime } from "luxon";
import type { DeviceAction } from "@/nodes/types";
import type { Attributes } from "../attributes";
import { readActions, toActions } from "./week";

const ENABLED = "transient_mode_v1.isEnabled";
const SECONDS = "transient_mode_v1.duration";
const START = "transient_mode_v1.startDatetime";
const END = "transient_mode_v1.endDatetime";

/** What a boost, a holiday or an advance replaces for a while. */
export interface Overridable {
  /** The attribute that says what holds instead. */
  override: string;
  /** The attribute that keeps the settings meanwhile. */
  previous: string;
  settings: readonly string[];
}

export const isOverridden = ({ override }: Overridable, held: Attributes) =>
  (held[override] ?? "NONE") !== "NONE";

const restored = ({ override, previous, settings }: Overridable, held: Attributes): Attributes => ({
  [override]: "NONE",
  [ENABLED]: false,
  ...readActions(held[previous] as DeviceAction[], settings),
});

/** The given values over the held ones. The settings are kept when an override begins, and return when it ends. */
export function takeOverride(channel: Overridable, held: Attributes, given: Attributes, now: DateTime) {
  const { override, previous, settings } = channel;
  const wasOverridden = isOverridden(channel, held);
  const isEnded = wasOverridden && given[override] === "NONE";
  const next: Attributes = { ...held, ...(isEnded && restored(channel, held)), ...given };
  if (!wasOverridden && isOverridden(channel, next)) {
    next[previous] = toActions(Object.fromEntries(settings.map((name) => [name, held[name]])));
  }
  if (given[override] === "TRANSIENT")
    Object.assign(next, endingAt(now, now.plus({ seconds: Number(next[SECONDS]) })));
  return next;
}

/** Notes when an override has begun and when it is to end. */
export const endingAt = (start: DateTime, end: DateTime): Attributes => ({
  [START]: start.toISO(),
  [END]: end.toISO(),
});

/** Ends what has an end of its own. A holiday ends when its receiver says so. */
export function endOverride(channel: Overridable, held: Attributes, now: DateTime): Attributes {
  const isTimed = ["TRANSIENT", "ADVANCE"].includes(String(held[channel.override]));
  const isOver = isTimed && now >= DateTime.fromISO(String(held[END]));
  return isOver ? { ...held, ...restored(channel, held) } : held;
}

export const boostAccepts = {
  [ENABLED]: (value: unknown) => typeof value === "boolean",
  [SECONDS]: (value: unknown) => Number(value) > 0,
};
