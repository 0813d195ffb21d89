import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { findSetting } from "@/parts/device-settings/setting-table";
import { settingTypes } from "@/parts/device-settings/setting-types";

const { GEOLOCATION } = settingTypes;

/** Whether the app has the page on which the user lets it know the phone's place. */
export const hasLocationSettings = () => findSetting(GEOLOCATION) !== undefined;

export const openLocationSettings = () =>
  void corvelNavigate.push(screenIds.secondarySettings, {
    item: GEOLOCATION,
    componentId: screenIds.secondarySettings,
  });
