import { defineScreens, type Screen } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one heat pump, which a link doesn't name. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  dashboardHeatPump: page(async () => (await import("./heat-pump-control")).HeatPumpControl),
  heatPumpSettings: page(withSettings(async () => (await import("./heat-pump-settings")).HeatPumpSettings)),
});
