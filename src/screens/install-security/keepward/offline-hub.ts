/*
 * Picks and opens the page that helps with an offline hub, by its model and by whether
 * troubleshooting is enabled. Callers must stop on true, since navigation has then begun.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getHubId, getHubModel, getIsHubOnline } from "@/state/devices/selectors";
import { isHubHeatingOfflineTroubleShootingEnabled } from "@/state/devices/troubleshooting";
import type { RootState } from "@/state/root-reducer";

/** Leads to what brings an offline hub back. It answers whether there is such a page. */
export function helpOfflineHub(state: RootState): boolean {
  const id = getHubId(state);
  // False covers both no hub and a hub that is online.
  if (!id || getIsHubOnline(state)) return false;
  if (getHubModel(state) === "QUENTA") {
    void corvelNavigate.push(screenIds.dashboardQuenta, { id });
    return true;
  }
  // Still offline, but without a page: the caller needs its own way on.
  if (!isHubHeatingOfflineTroubleShootingEnabled(state, { id })) return false;
  void corvelNavigate.push(screenIds.troubleshootingHeatingOrHubOffline, { id, isDeviceId: true });
  return true;
}
