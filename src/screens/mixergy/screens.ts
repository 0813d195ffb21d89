import { defineScreens, type Screen } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** They are about one tank, which a link doesn't name. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });

export default defineScreens({
  dashboardMixergy: page(async () => (await import("./mixergy-control")).MixergyControl),
  mixergySettings: page(withSettings(async () => (await import("./mixergy-settings")).MixergySettings)),
});
