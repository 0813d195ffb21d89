import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one tank, which a link doesn't name. */
const screens = defineScreens({
  dashboardMixergy: closedToLinks(async () => (await import("./mixergy-control")).MixergyControl),
  mixergySettings: closedToLinks(
    withSettings(async () => (await import("./mixergy-settings")).MixergySettings),
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
