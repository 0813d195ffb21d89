/*
 * Defines what the app knows of each setting: its title, how to load its page and, for some, a
 * test of whether to offer it. Most entries carry a load function, which imports the page's module
 * only when called. The last one names a screen instead, together with the props to open it with.
 * SecondarySettings draws nothing for an entry without load, so such a setting has to be opened as
 * its own screen.
 */
import { screenIds } from "@/navigation/screen-ids";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { defineSettings } from "@/parts/device-settings/setting-table";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getDeviceById } from "@/state/devices/selectors";
import { canChangeWifi } from "./wifi-journeys";

/**
 * Shared by the two MULTI_PRODUCT entries, whose pages live in one module.
 */
const loadLists = () => import("./multi-product-list");

export default defineSettings({
  INFORMATION: {
    title: deviceSettingsMessages.INFORMATION_TITLE,
    load: async () => (await import("./information-setting")).InformationSetting,
    // A group has nothing to tell of itself.
    isOffered: (state, props) => getDeviceById(state, { id: getLinkedDeviceId(state, props) }) !== undefined,
  },
  RENAME: {
    title: deviceSettingsMessages.RENAME_DEVICE_TITLE,
    load: async () => (await import("./rename-setting")).RenameSetting,
  },
  DELETE: {
    title: deviceSettingsMessages.DELETE_DEVICE_TITLE,
    load: async () => (await import("./delete-setting")).DeleteSetting,
  },
  NOTIFICATIONS: {
    title: deviceSettingsMessages.NOTIFICATIONS_TITLE,
    load: async () => (await import("./notifications-setting")).NotificationsSetting,
  },
  EV_CHARGER: {
    title: deviceSettingsMessages.EV_CHARGER_TITLE,
    load: async () => (await import("./charger-setting")).ChargerSetting,
  },
  CHANGE_WIFI: {
    title: deviceSettingsMessages.CHANGE_WIFI_TITLE,
    load: async () => (await import("./change-wifi-setting")).ChangeWifiSetting,
    isOffered: canChangeWifi,
  },
  REBOOT_HUB: {
    title: deviceSettingsMessages.REBOOT_HUB_TITLE,
    // The page gets the id as it was given and finds the linked hub by itself, so nothing needs
    // converting here.
    load: async () => (await import("./reboot-hub-setting")).RebootHubSetting,
  },
  SECURITY_TOGGLE: {
    title: deviceSettingsMessages.SECURITY_TOGGLE_TITLE,
    load: async () => (await import("./membership-setting")).MembershipSetting,
  },
  MULTI_PRODUCT_RENAME: {
    title: deviceSettingsMessages.rename,
    load: async () => (await loadLists()).MultiProductRename,
  },
  MULTI_PRODUCT_INFORMATION: {
    title: deviceSettingsMessages.MULTI_PRODUCT_INFORMATION_TITLE,
    load: async () => (await loadLists()).MultiProductDeviceInfo,
  },
  HSG_ONBOARDING: {
    screen: screenIds.hsgOnboarding,
    // Only the id is taken from the row's props. The state is of no use here, hence the
    // underscore.
    getProps: (_, { id }) => ({ id, skipNotificationConfig: true, fromSettings: true }),
  },
});
