import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { whenIdle } from "@/phone/idle";
import { filesKept } from "@/phone/installed-app";

/** What most users open from the dashboard, and would otherwise wait for. */
const NEXT: ScreenId[] = [screenIds.dashboardHeatingControl, screenIds.dashboardCamera, screenIds.security];
const PAUSE_MS = 2000;

/** Resolves after a pause, once the page has nothing else to do. */
const rest = () => new Promise<void>((resolve) => setTimeout(() => whenIdle(resolve), PAUSE_MS));

/** Takes the code of these screens from the phone's own files while the home is at rest. */
export async function loadNextScreens(): Promise<void> {
  await filesKept();
  for (const id of NEXT) {
    await rest();
    await screens.get(id)?.();
  }
}
