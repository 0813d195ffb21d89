import { screenIds } from "@/navigation/screen-ids";
import { appState } from "@/phone/app-state";
import { launchPicture } from "@/phone/launch-picture";
import { UNFINISHED_UPGRADE_ALERT_ID } from "@/state/alerts/ids";
import { getAlertItems } from "@/state/alerts/selectors";
import { getIsNavigationVisible } from "@/state/app-menu/selectors";
import { getIsAppReadyLoggedIn, getIsSimplifiedView } from "@/state/application/selectors";
import {
  getCurrentDashboardPage,
  getIsEditingDashboard,
  getIsShowingAllProducts,
} from "@/state/dashboard/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsPinLockEnabled, getSettingPin } from "@/state/pin/selectors";
import { getHasProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import type { AppStore } from "./store";

/** By then the home has been drawn. */
const PAUSE = 2000;

/** The home whose picture may be kept. There is none of a locked app, nor of one that is just being locked. */
function getPictured(state: RootState): string | undefined {
  // Before the first sign-in there is nothing else in the store.
  if (!getIsAppReadyLoggedIn(state) || getIsDemoMode(state)) return undefined;
  return getIsPinLockEnabled(state) || getSettingPin(state) ? undefined : getCurrentHomeId(state);
}

/** All other alerts may be over by the next launch. This one begins with it. */
const hasPassingAlerts = (state: RootState) =>
  getAlertItems(state).some(({ id }) => id !== UNFINISHED_UPGRADE_ALERT_ID);

/**
 * Whether the page is what the next launch will show. That never is the alarm, which may have changed by then, nor a later
 * page of the grid, nor a list that stands in for it for a while.
 */
const isAtRest = (state: RootState) =>
  getHasProducts(state) &&
  (getIsSimplifiedView(state) || !getIsShowingAllProducts(state)) &&
  getCurrentDashboardPage(state) === 0 &&
  !getIsUserInSecurityMode(state) &&
  !hasPassingAlerts(state) &&
  !getIsNavigationVisible(state) &&
  !getIsEditingDashboard(state);

/** Has the next launch begin with what the user has last seen of the home. */
export function keepLaunchPicture({ getState, subscribe }: Pick<AppStore, "getState" | "subscribe">): void {
  let home = getPictured(getState());
  if (!home) launchPicture.drop();
  const keep = () => {
    const page = document.querySelector(`[data-testid="${screenIds.postAuth}"]`);
    if (page && home && isAtRest(getState())) launchPicture.keep(page);
  };
  let timer = setTimeout(keep, PAUSE);
  subscribe(() => {
    const next = getPictured(getState());
    if (next === home) return;
    home = next;
    launchPicture.drop();
    clearTimeout(timer);
    timer = setTimeout(keep, PAUSE);
  });
  appState.subscribe((next) => {
    if (next === "background") keep();
  });
}
