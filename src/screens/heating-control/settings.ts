/*
 * Ties each setting name to what opens it: either a component that is imported when it is asked
 * for, or a screen id with a condition for offering it.
 */
import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { getAutoBoost } from "@/state/heating-control/readers";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";

/** Whether valves can have the thermostat's zone heat more. */
function hasHeatOnDemand(state: RootState, thermostat: { id: string }): boolean {
  const productId = getProductIdFromZoneId(state, { id: getDeviceZoneId(state, thermostat) }) ?? "";
  // A status of any kind counts, not just ENABLED, so the setting is still offered while the
  // feature is off. No product or no status gives false.
  return getAutoBoost(state, productId)?.status !== undefined;
}

export default defineSettings({
  OPTIMUM_START: { load: async () => (await import("./ready-by-setting")).ReadyBySetting },
  TRV_AUTO_BOOST: { load: async () => (await import("./trv-autoboost-setting")).TrvAutoboostSetting },
  TRV_AUTO_BOOST_IN_HEATING: {
    screen: screenIds.heatingAutoboostSetting,
    isOffered: hasHeatOnDemand,
  },
});
