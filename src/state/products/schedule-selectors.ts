import { findCurrentEvent, type WeeklySchedule } from "@/nodes/weekly";
import { getTimeMoment } from "@/state/hub/node-selectors";
import type { RootState } from "@/state/root-reducer";
import { getNextScheduleEvent } from "@/state/schedules/next-event";
import { getStateForProduct } from "./selectors";

interface ById {
  id: string;
}

/** The week of a product, whatever it is that follows it. */
export const getSchedule = (state: RootState, props: ById) =>
  getStateForProduct(state, props)?.schedule as WeeklySchedule | undefined;

/** Looks into the week at the home's time. */
const atThisTime =
  <Found>(find: (schedule: WeeklySchedule, today: number, minutes: number) => Found) =>
  (state: RootState, props: ById): Found | undefined => {
    const schedule = getSchedule(state, props);
    const { weekday, hour, minute } = getTimeMoment(state);
    return schedule && find(schedule, weekday - 1, hour * 60 + minute);
  };

export const getProductCurrentScheduleEvent = atThisTime(findCurrentEvent);
export const getProductNextScheduleEvent = atThisTime(getNextScheduleEvent);
