/*
 * Fits the shared schedule editor to the week of one automation. The week goes in formatted as an
 * ACTION schedule. When the store saves a copy, its edits are joined with that formatted week,
 * cleaned and handed to the owner's callback.
 */
import { useMemo } from "react";
import type { WeeklySchedule } from "@/nodes/weekly";
import { DisplaySchedule } from "@/parts/schedule/display-schedule";
import { ScheduleStore } from "@/parts/schedule/schedule-store";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { getConfigOfKind } from "@/state/schedules/config";
import { cleanSchedule, formatSchedule } from "@/state/schedules/events";
import { withEdits } from "@/state/schedules/working-copy";
import { useStored } from "@/state/use-stored";

interface ActionWeekProps {
  week: Partial<WeeklySchedule> | undefined;
  onChange: (week: WeeklySchedule) => void;
}

/** The times at which an automation is active. Each change goes to the owner at once. */
export function ActionWeek({ week, onChange }: ActionWeekProps) {
  const config = useStored(getConfigOfKind, "ACTION" as const);
  // The weekday counts from 1 and the index from 0, so weekday 1 gives index 0.
  const currentDayIndex = useStored((state) => getTimeMoment(state).weekday - 1);
  const scheduleData = useMemo(() => formatSchedule("ACTION", week), [week]);
  return (
    <ScheduleStore
      config={config}
      scheduleData={scheduleData}
      currentDayIndex={currentDayIndex}
      isSavingSchedule={false}
      onSave={async (copy) => onChange(cleanSchedule(withEdits(scheduleData, copy)) as WeeklySchedule)}
      render={DisplaySchedule}
    />
  );
}
