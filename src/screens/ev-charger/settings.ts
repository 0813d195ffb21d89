import { screenIds } from "@/navigation/screen-ids";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({
  EV_SCHEDULE: {
    title: deviceSettingsMessages.EV_SCHEDULE_TITLE,
    load: async () => (await import("./schedule-setting")).ChargingSchedule,
  },
  EV_TARIFF: {
    title: deviceSettingsMessages.EV_TARIFF_TITLE,
    load: async () => (await import("./tariff-setting")).ScheduleCharging,
  },
  EV_MY_VEHICLE: { screen: screenIds.evMyVehicle },
});
