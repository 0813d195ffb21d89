import { type ComponentType, useReducer } from "react";
import type { ScheduleConfig } from "@/state/schedules/config";
import { editDays, type ScheduleEdit } from "@/state/schedules/editing";
import type { Day, EditedEvent, EditedWeek } from "@/state/schedules/variations";
import { editor, hasEdits, toEdits, type WorkingCopy, withEdits } from "@/state/schedules/working-copy";

/** The week that is shown, and what can be done with it. */
export interface ScheduleEditor {
  schedule: EditedWeek;
  config: ScheduleConfig;
  /** Today's place in the week. */
  currentDayIndex: number;
  /** There is something to save or undo. */
  isModified: boolean;
  isSavingSchedule: boolean;
  addEvent: (day: Day, newEvent: EditedEvent, saveNow?: boolean) => void;
  copyDay: (copyFrom: Day, copyTo: readonly Day[], saveNow?: boolean) => void;
  /** Saves at once. */
  deleteEvent: (day: Day, eventIndex: number) => void;
  resetScheduleDay: (day: Day, saveNow?: boolean) => void;
  updateEventStart: (day: Day, eventIndex: number, newStartTime: number) => void;
  updateEventValue: (day: Day, eventIndex: number, newValue: EditedEvent["value"]) => void;
  saveSchedule: () => void;
  undoAll: () => void;
}

interface ScheduleStoreProps extends Pick<ScheduleEditor, "config" | "currentDayIndex" | "isSavingSchedule"> {
  /** The week as the home holds it. */
  scheduleData: EditedWeek;
  /** Resolves once the home has taken the edits or refused them. */
  onSave: (copy: WorkingCopy) => Promise<unknown>;
  render: ComponentType<ScheduleEditor>;
}

/** Holds what the user has changed until the home holds it too. Nothing of it reaches the home unsaved. */
export function ScheduleStore({ scheduleData, onSave, render: View, ...others }: ScheduleStoreProps) {
  const [{ unsaved, underWay }, dispatch] = useReducer(editor, { unsaved: {}, underWay: [] });
  const saved = underWay.reduce(withEdits, scheduleData);
  const schedule = withEdits(saved, unsaved);

  const save = async (copy: WorkingCopy) => {
    if (!hasEdits(copy)) return;
    dispatch({ type: "SAVE", copy });
    await onSave(copy);
    dispatch({ type: "SETTLE", copy });
  };
  const edit = (change: ScheduleEdit, saveNow = false) => {
    const copy = { ...unsaved, ...toEdits(saved, editDays(schedule, change)) };
    if (saveNow) void save(copy);
    else dispatch({ type: "EDIT", copy });
  };
  const { maxEvents, resetScheduleDay: dayEvents } = others.config;
  return (
    <View
      {...others}
      schedule={schedule}
      isModified={hasEdits(unsaved)}
      addEvent={(day, newEvent, saveNow) => edit({ type: "ADD_EVENT", day, newEvent, maxEvents }, saveNow)}
      copyDay={(copyFrom, copyTo, saveNow) => edit({ type: "COPY_DAY", copyFrom, copyTo }, saveNow)}
      deleteEvent={(day, eventIndex) => edit({ type: "DELETE_EVENT", day, eventIndex }, true)}
      resetScheduleDay={(day, saveNow) => edit({ type: "RESET_SCHEDULE_DAY", day, dayEvents }, saveNow)}
      updateEventStart={(day, eventIndex, newStartTime) =>
        edit({ type: "UPDATE_EVENT_START", day, eventIndex, newStartTime })
      }
      updateEventValue={(day, eventIndex, newValue) =>
        edit({ type: "UPDATE_EVENT_VALUE", day, eventIndex, newValue })
      }
      saveSchedule={() => void save(unsaved)}
      undoAll={() => dispatch({ type: "UNDO_ALL" })}
    />
  );
}
