import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** Links carry no ids, so that they can't name an energy display. */
const screens = defineScreens({
  dashboardCad: closedToLinks(withSettings(async () => (await import("./control-page")).EnergyDisplay)),
  cadSettings: closedToLinks(withSettings(async () => (await import("./settings")).EnergyDisplaySettings)),
  cadSettingsTariff: openToLinks(async () => (await import("./tariff")).Tariff),
  cadSettingsBudget: closedToLinks(async () => (await import("./budget")).Budget),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
