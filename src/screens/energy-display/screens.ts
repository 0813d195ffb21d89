import { defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** Links carry no ids, so that they can't name an energy display. */
export default defineScreens({
  dashboardCad: {
    isOpenToLinks: false,
    load: withSettings(async () => (await import("./control-page")).EnergyDisplay),
  },
  cadSettings: {
    isOpenToLinks: false,
    load: withSettings(async () => (await import("./settings")).EnergyDisplaySettings),
  },
  cadSettingsTariff: { isOpenToLinks: true, load: async () => (await import("./tariff")).Tariff },
  cadSettingsBudget: { isOpenToLinks: false, load: async () => (await import("./budget")).Budget },
});
