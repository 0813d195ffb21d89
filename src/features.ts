import mapKeys from "lodash/mapKeys";
import { registerScreens, type ScreenList } from "@/navigation/screen-table";
import { registerSettings, type SettingList } from "@/parts/device-settings/setting-table";

// What each feature's folder brings is gathered here, so that a new feature edits no list.

const screenLists = import.meta.glob<ScreenList>("./screens/*/screens.ts", {
  eager: true,
  import: "default",
});
registerScreens(mapKeys(screenLists, (_, path) => path.split("/").at(-2)));
registerSettings(
  Object.values(import.meta.glob<SettingList>("./screens/*/settings.ts", { import: "default" })),
);
