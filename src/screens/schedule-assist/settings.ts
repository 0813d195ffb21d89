import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getConfig } from "@/state/config/selectors";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";

export default defineSettings({
  SCHEDULE_ASSIST: {
    screen: screenIds.heatingScheduleAssistIntro,
    isOffered: (state) => getConfig(state, "scheduleCostsAPI") !== undefined,
    getProps: (state, thermostat) => ({
      id: getProductIdFromZoneId(state, { id: getDeviceZoneId(state, thermostat) }),
    }),
  },
});
