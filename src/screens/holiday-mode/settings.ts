import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({ HOLIDAY_MODE: { screen: screenIds.holidayMode } });
