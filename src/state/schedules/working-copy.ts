import type { Day, EditedWeek } from "./variations";

/** The days that the user has changed and the home doesn't hold yet. All others show as the home has them. */
export type WorkingCopy = Partial<EditedWeek>;

type WorkingCopyAction =
  | { type: "EDIT"; days: WorkingCopy }
  /** A save of these days has ended, well or not. What was changed since stays. */
  | { type: "SETTLE"; days: WorkingCopy }
  | { type: "UNDO_ALL" };

export function workingCopy(copy: WorkingCopy, action: WorkingCopyAction): WorkingCopy {
  switch (action.type) {
    case "EDIT":
      return { ...copy, ...action.days };
    case "SETTLE": {
      const isOpen = ([day, events]: [string, unknown]) => events !== action.days[day as Day];
      return Object.fromEntries(Object.entries(copy).filter(isOpen));
    }
    case "UNDO_ALL":
      return {};
  }
}

export const hasEdits = (copy: WorkingCopy) => Object.keys(copy).length > 0;
