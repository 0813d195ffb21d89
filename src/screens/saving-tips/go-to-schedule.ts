import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

const SCHEDULE_TAB = 1;

/** To the schedule of the heating zone, whether its page lies below or a link has opened the tip. */
export const goToSchedule = (id: string) =>
  corvelNavigate.pushOrPopToRoute(screenIds.dashboardHeatingControl, { id, currentTab: SCHEDULE_TAB });
