import { v1 } from "uuid";
import type { EventGroup, EventGroups, FormEvent, TemplateEvent } from "./form-types";

const eventGroups = ["when", "while", "then"] as const;

/** The events of each group, in the order in which they are shown and sent. */
export const inGroups = <Event>(eventsOf: (group: EventGroup) => Event[]) =>
  Object.fromEntries(eventGroups.map((group) => [group, eventsOf(group)])) as EventGroups<Event>;

const toBareValues = (settings: NonNullable<TemplateEvent["settings"]>) =>
  Object.fromEntries(Object.entries(settings).map(([name, { value }]) => [name, value]));

/** An event of a template as one of a form. */
export const createActionEvent = ({ settings, ...event }: TemplateEvent & { id?: string }): FormEvent => ({
  ...event,
  guid: v1(),
  ...(settings && { settings: toBareValues(settings) }),
});
