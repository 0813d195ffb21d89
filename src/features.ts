import { registerScreens, type ScreenList } from "@/navigation/screen-table";
import { registerSettings, type SettingList } from "@/parts/device-settings/setting-table";

// What each feature's folder brings is gathered here, so that a new feature edits no list.

registerScreens(
  Object.values(import.meta.glob<ScreenList>("./screens/*/screens.ts", { eager: true, import: "default" })),
);
registerSettings(
  Object.values(import.meta.glob<SettingList>("./screens/*/settings.ts", { import: "default" })),
);
