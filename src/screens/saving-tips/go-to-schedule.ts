import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

const SCHEDULE_TAB = 1;

/** Back to the page of the heating zone, at its schedule. */
export async function goToSchedule(id: string): Promise<void> {
  const page = screenIds.dashboardHeatingControl;
  // The page only follows a tab that differs from the one it was told last.
  await corvelNavigate.updateProps(page, { currentTab: null, id });
  await corvelNavigate.updateProps(page, { currentTab: SCHEDULE_TAB, id });
  await corvelNavigate.popTo(page);
}
