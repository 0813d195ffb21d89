import { defineMessages } from "@/texts/messages";

/** What a camera looks and listens for. */
export const detectionMessages = defineMessages({
  motionTitle: { id: "camera.settings.video.motion.title", defaultMessage: "Motion" },
  motionDescription: {
    id: "camera.settings.video.motion.description",
    defaultMessage: "Set the camera to detect any motion or just people",
  },
  motionTypeTitle: { id: "camera.settings.video.motion.type.title", defaultMessage: "Type" },
  motionAll: { id: "camera.settings.video.motion.all", defaultMessage: "All motion" },
  motionPeople: { id: "camera.settings.video.motion.people", defaultMessage: "People" },
  motionSensitivityTitle: {
    id: "camera.settings.video.motion.sensitivity.title",
    defaultMessage: "Sensitivity",
  },
  motionSensitivityLow: { id: "camera.settings.video.motion.sensitivity.low", defaultMessage: "Low" },
  motionSensitivityMedium: {
    id: "camera.settings.video.motion.sensitivity.medium",
    defaultMessage: "Medium",
  },
  motionSensitivityHigh: { id: "camera.settings.video.motion.sensitivity.high", defaultMessage: "High" },
  audioTitle: { id: "camera.settings.video.audio.title", defaultMessage: "Sound" },
  audioDescription: {
    id: "camera.settings.video.audio.description",
    defaultMessage: "Set the camera to detect sounds",
  },
  audioSensitivityTitle: { id: "camera.settings.video.audio.sensitivity", defaultMessage: "Sensitivity" },
  audioSensitivityLow: { id: "camera.settings.video.audio.sensitivity.low", defaultMessage: "Low" },
  audioSensitivityMedium: { id: "camera.settings.video.audio.sensitivity.medium", defaultMessage: "Medium" },
  audioSensitivityHigh: { id: "camera.settings.video.audio.sensitivity.high", defaultMessage: "High" },
  motionAlertTitle: { id: "camera.settings.video.motion.alertTitle", defaultMessage: "Please note" },
  motionAlertMessage: {
    id: "camera.settings.video.motion.alertMessage",
    defaultMessage:
      "The range of person detection is 40 feet in the day and 15 feet at night. We would recommend you use motion detection if the area you want to monitor exceeds these ranges.",
  },
  activityZoneCellToggleTitle: {
    id: "camera.detection-settings.activity-zone.cell-toggle.title",
    defaultMessage: "Activity Zones",
  },
  activityZoneCellToggleSubtitle: {
    id: "camera.detection-settings.activity-zone.cell-toggle.subtitle",
    defaultMessage:
      "{maxZones, plural,other{Monitor up to # activity zones and only receive notifications for those areas}}",
  },
  activityZoneCreateZoneTitle: {
    id: "camera.detection-settings.activity-zone.create-zone.title",
    defaultMessage: "Create Zones",
  },
  activityZoneCreateZoneValue: {
    id: "camera.detection-settings.activity-zone.create-zone.value",
    defaultMessage: "{zoneCount, plural,=0{None}one{# zone}other{# zones}}",
  },
  activityZonesIdle: {
    id: "camera.detection-settings.activity-zone.idle",
    defaultMessage:
      "{zoneCount, plural, one {Your zone counts} other {Your zones count}} once you switch on Activity Zones.",
  },
  activityZoneCameraDisarmedAlertTitle: {
    id: "camera.detection-settings.activity-zone.camera.disarmed.alert.title",
    defaultMessage: "Disable Privacy Mode",
  },
  activityZoneCameraDisarmedAlertContent: {
    id: "camera.detection-settings.activity-zone.camera.disarmed.alert.content",
    defaultMessage: "To create an Activity Zone you first need to disable Privacy Mode",
  },
});
