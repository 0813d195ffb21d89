import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getConfig } from "@/state/config/selectors";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";

const findZone = (state: RootState, thermostat: { id: string }) =>
  getProductIdFromZoneId(state, { id: getDeviceZoneId(state, thermostat) });

export default defineSettings({
  SCHEDULE_ASSIST: {
    screen: screenIds.heatingScheduleAssistIntro,
    isOffered: (state, thermostat) =>
      getConfig(state, "scheduleCostsAPI") !== undefined && findZone(state, thermostat) !== undefined,
    getProps: (state, thermostat) => ({ id: findZone(state, thermostat) ?? "" }),
  },
});
