import { IANAZone } from "luxon";

/** Clocks change at full quarters of an hour only. */
const QUARTER = 15 * 60_000;

const known = new WeakMap<IANAZone, Map<number, number>>();
const { offset: compute } = IANAZone.prototype;

/** Luxon formats a whole date to learn how far a zone is from UTC, several times for each step in time. */
IANAZone.prototype.offset = function (time) {
  const offsets = known.get(this) ?? new Map<number, number>();
  known.set(this, offsets);
  const quarter = Math.floor(time / QUARTER);
  const offset = offsets.get(quarter) ?? compute.call(this, time);
  offsets.set(quarter, offset);
  return offset;
};
