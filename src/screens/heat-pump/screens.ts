import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one heat pump, which a link doesn't name. */
const screens = defineScreens({
  dashboardHeatPump: closedToLinks(async () => (await import("./heat-pump-control")).HeatPumpControl),
  heatPumpSettings: closedToLinks(
    withSettings(async () => (await import("./heat-pump-settings")).HeatPumpSettings),
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
