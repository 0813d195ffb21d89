/*
 * Gathers the words for the settings of a device in one object, so that a title can be picked by
 * key. Most keys that end in "_TITLE" carry the name of a setting type in front: the setting
 * "CHANGE_WIFI" is expected to show CHANGE_WIFI_TITLE. Renaming has several titles, because the
 * right one depends on the category and on whether the home has several zones. Four titles are
 * borrowed from other features as the same descriptors, so a change of wording there shows here
 * too. They follow the spread, so they would win over a key of the same name inside it.
 */
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { holidayModeMessages } from "@/state/holiday-mode/messages";
import { scheduleAssistMessages } from "@/state/schedule-assist/messages";
import { defineMessages } from "@/texts/messages";

/** The titles of settings, by their types, and the words that their lists share. */
export const deviceSettingsMessages = {
  ...defineMessages({
    title: { id: "device-settings.title", defaultMessage: "Settings" },
    gone: { id: "device-settings.gone", defaultMessage: "This device is no longer in your home." },
    rename: { id: "device-settings.rename", defaultMessage: "Rename devices" },
    remove: { id: "device-settings.remove", defaultMessage: "Remove" },
    enabled: { id: "device-settings.enabled", defaultMessage: "Enabled" },
    disabled: { id: "device-settings.disabled", defaultMessage: "Disabled" },
    upgradeFirmware: { id: "device-settings.upgrade-firmware", defaultMessage: "Upgrade firmware" },
    quentaMonitoringAllToggleLabel: {
      id: "device-settings.quenta-monitoring-all",
      defaultMessage: "Sound monitoring",
    },
    cameraMonitoringToggleLabel: {
      id: "device-settings.camera-monitoring",
      defaultMessage: "Camera monitoring",
    },
    RENAME_DEVICE_TITLE: { id: "device-settings.rename-device", defaultMessage: "Rename device" },
    RENAME_ZONE_TITLE: { id: "device-settings.rename-zone", defaultMessage: "Rename zone" },
    RENAME_HUE_TITLE: { id: "device-settings.rename-hue", defaultMessage: "Rename Philips Hue device" },
    DELETE_DEVICE_TITLE: { id: "device-settings.delete-device", defaultMessage: "Remove device" },
    DELETE_ZONE_TITLE: { id: "device-settings.delete-zone", defaultMessage: "Remove zone" },
    DELETE_HUE_TITLE: { id: "device-settings.delete-hue", defaultMessage: "Remove Philips Hue" },
    BLUE_STATUS_LIGHT_TITLE: {
      id: "device-settings.blue-status-light",
      defaultMessage: "Blue status light",
    },
    CAMERA_DETECTION_TITLE: {
      id: "device-settings.camera-detection",
      defaultMessage: "Motion and sound detection",
    },
    CAMERA_DEVICE_TITLE: { id: "device-settings.camera-device", defaultMessage: "Lights, sounds and time" },
    CAMERA_FITTING_TITLE: { id: "device-settings.camera-fitting", defaultMessage: "Fitting guide" },
    CAMERA_REBOOT_TITLE: { id: "device-settings.camera-reboot", defaultMessage: "Reboot camera" },
    CAMERA_RESET_TITLE: { id: "device-settings.camera-reset", defaultMessage: "Reset camera" },
    CAMERA_VIDEO_TITLE: { id: "device-settings.camera-video", defaultMessage: "Video" },
    CHANGE_WIFI_TITLE: { id: "device-settings.change-wifi", defaultMessage: "Change Wi-Fi" },
    DATA_SHARING_TITLE: { id: "device-settings.data-sharing", defaultMessage: "Data sharing" },
    DELETE_GROUP_TITLE: { id: "device-settings.delete-group", defaultMessage: "Remove group" },
    EDIT_GROUP_TITLE: { id: "device-settings.edit-group", defaultMessage: "Edit group" },
    EV_CHARGER_TITLE: { id: "device-settings.ev-charger", defaultMessage: "Charger" },
    EV_MY_VEHICLE_TITLE: { id: "device-settings.ev-my-vehicle", defaultMessage: "My vehicle" },
    EV_SCHEDULE_TITLE: { id: "device-settings.ev-schedule", defaultMessage: "Charging schedule" },
    EV_TARIFF_TITLE: { id: "device-settings.ev-tariff", defaultMessage: "Electricity tariff" },
    GEOLOCATION_TITLE: { id: "device-settings.geolocation", defaultMessage: "Geolocation" },
    HEATING_ALERTS_TITLE: { id: "device-settings.heating-alerts", defaultMessage: "Heating alerts" },
    HIGH_WATER_USAGE_TITLE: { id: "device-settings.high-water-usage", defaultMessage: "Water usage alerts" },
    HSG_ONBOARDING_TITLE: {
      id: "device-settings.hsg-onboarding",
      defaultMessage: "How boiler monitoring works",
    },
    INFORMATION_TITLE: { id: "device-settings.information", defaultMessage: "Device information" },
    MIGRATE_TAVIK1_TITLE: { id: "device-settings.migrate-hub", defaultMessage: "Move to a new hub" },
    MIMIC_MODE_TITLE: { id: "device-settings.mimic-mode", defaultMessage: "Mimic mode" },
    MOTION_DETECTION_LIGHT_TITLE: {
      id: "device-settings.motion-detection-light",
      defaultMessage: "Motion detection light",
    },
    MULTI_PRODUCT_INFORMATION_TITLE: {
      id: "device-settings.multi-product-information",
      defaultMessage: "Device information",
    },
    NOTIFICATIONS_TITLE: { id: "device-settings.notifications", defaultMessage: "Notifications" },
    OPTIMUM_START_TITLE: { id: "device-settings.optimum-start", defaultMessage: "Ready By" },
    REBOOT_HUB_TITLE: { id: "device-settings.reboot-hub", defaultMessage: "Reboot hub" },
    SECURITY_TOGGLE_TITLE: { id: "device-settings.security-toggle", defaultMessage: "Keepward" },
    SIRI_SHORTCUTS_TITLE: { id: "device-settings.siri-shortcuts", defaultMessage: "Siri Shortcuts" },
    TRV_CHILD_LOCK_TITLE: { id: "trv-child-lock.title", defaultMessage: "Child lock" },
    TRV_ORIENTATION_TITLE: { id: "trv-orientation.title", defaultMessage: "Position" },
    TAMPER_DETECTION_TITLE: { id: "device-settings.tamper-detection", defaultMessage: "Tamper detection" },
  }),
  HOLIDAY_MODE_TITLE: holidayModeMessages.title,
  SCHEDULE_ASSIST_TITLE: scheduleAssistMessages.title,
  TRV_AUTO_BOOST_TITLE: heatingMessages.heatOnDemand,
  TRV_AUTO_BOOST_IN_HEATING_TITLE: heatingMessages.heatOnDemand,
};

/** Whether a device belongs to the alarm. */
export const membershipMessages = defineMessages({
  inSecurity: { id: "device-settings.in-security", defaultMessage: "On" },
  notInSecurity: { id: "device-settings.not-in-security", defaultMessage: "Off" },
});

/**
 * Reads like the shared "Enabled" and "Disabled" above, but has ids of its own, so a translation
 * can word the two pairs differently. Changing the shared pair doesn't change this one, and the
 * ids have to stay distinct from those, or both pairs would look up the same translation.
 */
export const sensorLedMessages = defineMessages({
  enabled: { id: "pet-friendly-sensor.settings.sensor-led-enabled", defaultMessage: "Enabled" },
  disabled: { id: "pet-friendly-sensor.settings.sensor-led-disabled", defaultMessage: "Disabled" },
});
