import { type PlatformWeek, toMinutes } from "@/nodes/weekly";
import { type Behaviour, still } from "../behaviour";
import { isFlag, isList } from "../possible-values";

const ENABLED = "enable_actions_v1.enabled";
const LINKS = "links_v1.links";
const SCHEDULE = "fake_occupancy_v1.schedule";
/** The node's own note of the lights that it wants to be on. */
export const LIT = "fake_occupancy_v1.lit";

const SLOT_MINUTES = 15;

const timeOf = ({ setpoints }: PlatformWeek, mode: string) =>
  toMinutes(setpoints.find(({ actions }) => actions.some(({ value }) => value === mode))?.time ?? "");

/** As if somebody went through the rooms: the lights go off in turns, and once in a while all are on. */
export const mimicMode: Behaviour = {
  ...still,
  accepts: {
    [LINKS]: isList,
    [ENABLED]: isFlag,
    [SCHEDULE]: (value) => isList((value as { setpoints?: unknown } | null)?.setpoints),
  },
  live(held, { now }) {
    const week = held[SCHEDULE] as PlatformWeek | undefined;
    if (!held[ENABLED] || !week) return { ...held, [LIT]: null };
    const [start, end] = [timeOf(week, "ON"), timeOf(week, "OFF")];
    const minutes = now.hour * 60 + now.minute;
    // The evening may last beyond midnight.
    const isEvening = start <= end ? minutes >= start && minutes < end : minutes >= start || minutes < end;
    const ids = (held[LINKS] as { boundNode: string }[]).map(({ boundNode }) => boundNode);
    const resting = Math.floor(minutes / SLOT_MINUTES) % (ids.length + 1);
    return { ...held, [LIT]: isEvening ? ids.filter((_, place) => place !== resting) : [] };
  },
};
