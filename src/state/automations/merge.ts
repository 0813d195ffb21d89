import groupBy from "lodash/groupBy";
import isEqual from "lodash/isEqual";
import mapValues from "lodash/mapValues";
import type { Action, ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import { byGroup } from "./templates";

/** What can be changed of an automation. */
export type Content = Pick<Action, "name" | "enabled" | "events">;

const placeOf = ({ group, type, id }: ActionEvent) => `${group} ${type} ${id}`;

type Week = Record<string, unknown>;
const weekOf = (events: readonly ActionEvent[] = []) => events[0]?.settings?.schedule as Week | undefined;

/** The week that the user has changed, with the days that only somebody else has. */
function joinWeeks(
  from: ActionEvent[] = [],
  to: ActionEvent[] = [],
  held: ActionEvent[] = [],
): ActionEvent[] {
  const [before, now] = [weekOf(from), weekOf(held)];
  if (!before || !now) return to;
  return to.map((event) => {
    const days = (event.settings?.schedule ?? {}) as Week;
    const schedule = mapValues(days, (day, name) => (isEqual(day, before[name]) ? (now[name] ?? day) : day));
    return { ...event, settings: { ...event.settings, schedule } };
  });
}

/** Each event keeps its place, however the others change. */
function joinEvents(from: ActionEvent[], to: ActionEvent[], held: ActionEvent[]): ActionEvent[] {
  if (isEqual(from, held)) return to;
  const [before, after, now] = [from, to, held].map((events) => groupBy(events, placeOf));
  const joined = Object.keys({ ...now, ...after }).flatMap((place) => {
    const events = after?.[place] ?? [];
    if (isEqual(events, before?.[place] ?? [])) return now?.[place] ?? [];
    const isWeek = events[0]?.type === actionTypes.SCHEDULE;
    return isWeek ? joinWeeks(before?.[place], events, now?.[place]) : events;
  });
  return Object.values(byGroup(joined)).flat();
}

/** Makes of an edit a change of what others have left by then. Where they have changed the same, the edit counts. */
export const repeatEdit =
  (from: Content, to: Content) =>
  <Held extends Content>(held: Held): Held => ({
    ...held,
    name: to.name === from.name ? held.name : to.name,
    enabled: to.enabled === from.enabled ? held.enabled : to.enabled,
    events: isEqual(to.events, from.events) ? held.events : joinEvents(from.events, to.events, held.events),
  });
