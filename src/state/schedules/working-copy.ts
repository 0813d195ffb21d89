import isEqual from "lodash/isEqual";
import { type Day, type EditedEvent, type EditedWeek, MINIMUM_EVENT_DURATION } from "./variations";

type Events = readonly EditedEvent[];

/** What the user has made of a day, and how it was before. */
interface DayEdit {
  from: Events;
  to: Events;
}

/** The days that the user has changed and the home doesn't hold yet. All others show as the home has them. */
export type WorkingCopy = Partial<Record<Day, DayEdit>>;

export const hasEdits = (copy: WorkingCopy) => Object.keys(copy).length > 0;

/** The days of a week as edits of it. */
export const toEdits = (week: EditedWeek, days: Partial<EditedWeek>): WorkingCopy =>
  Object.fromEntries(Object.entries(days).map(([day, to]) => [day, { from: week[day as Day], to }]));

const startsOf = (events: Events) => events.map(({ start }) => start);
const beside = (events: Events, others: Events) =>
  events.filter((event) => !others.some((other) => isEqual(event, other)));
const isSpaced = (events: Events) =>
  events.every(({ start }, place) => {
    const previous = events[place - 1];
    return !previous || start - previous.start >= MINIMUM_EVENT_DURATION;
  });

/**
 * Repeats an edit on the day as it is now. Another phone may have changed other events of it, or an earlier edit was
 * refused. Where the two don't go together, the day becomes what the user has seen.
 */
function repeat({ from, to }: DayEdit, events: Events): Events {
  const changed = beside(to, from);
  const touched = startsOf([...changed, ...beside(from, to)]);
  const others = events.filter(({ start }) => !touched.includes(start));
  const result = [...others, ...changed].sort((a, b) => a.start - b.start);
  const isWhole = result.length - events.length === to.length - from.length;
  return isWhole && isSpaced(result) ? result : to;
}

/** The changed days of a week. */
export const editedDays = (week: EditedWeek, copy: WorkingCopy): Partial<EditedWeek> =>
  Object.fromEntries(Object.entries(copy).map(([day, edit]) => [day, repeat(edit, week[day as Day])]));

export const withEdits = (week: EditedWeek, copy: WorkingCopy): EditedWeek => ({
  ...week,
  ...editedDays(week, copy),
});

export interface EditorState {
  unsaved: WorkingCopy;
  /** What the home has been asked to take, in the order of the saves. */
  underWay: readonly WorkingCopy[];
}

type EditorAction =
  | { type: "EDIT"; copy: WorkingCopy }
  | { type: "SAVE"; copy: WorkingCopy }
  /** A save has ended, well or not. What was changed since stays. */
  | { type: "SETTLE"; copy: WorkingCopy }
  | { type: "UNDO_ALL" };

export function editor({ unsaved, underWay }: EditorState, action: EditorAction): EditorState {
  switch (action.type) {
    case "EDIT":
      return { unsaved: action.copy, underWay };
    case "SAVE":
      return { unsaved: {}, underWay: [...underWay, action.copy] };
    case "SETTLE":
      return { unsaved, underWay: underWay.filter((copy) => copy !== action.copy) };
    case "UNDO_ALL":
      return { unsaved: {}, underWay };
  }
}
