import type { PlatformWeek } from "@/nodes/weekly";
import { type Behaviour, still } from "../behaviour";
import { eventsFrom, isWeek } from "../heating/week";
import { isFlag, isList } from "../possible-values";

const ENABLED = "enable_actions_v1.enabled";
const WEEK = "schedule_v1.schedule";
/** The scheduler's own note of what it has asked for last. */
export const IN_FORCE = "schedule_v1.inForce";

/** Asks for what its week says, each time that an event starts and when it is switched on. */
export const scheduler: Behaviour = {
  ...still,
  accepts: { [ENABLED]: isFlag, [WEEK]: isWeek, "links_v1.links": isList },
  live(held, { now }) {
    const [event] = held[ENABLED] ? eventsFrom(held[WEEK] as PlatformWeek, now) : [];
    return { ...held, [IN_FORCE]: event ? { actions: event.actions, start: event.start.toISO() } : null };
  },
};
