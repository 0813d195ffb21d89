/*
 * Ties the MIGRATE_TAVIK1 setting to the hub replacement, opened as a modal because leaving it
 * dismisses a modal.
 */
import { screenIds } from "@/navigation/screen-ids";
import { defineSettings } from "@/parts/device-settings/setting-table";

export default defineSettings({ MIGRATE_TAVIK1: { screen: screenIds.replaceHub, isModal: true } });
