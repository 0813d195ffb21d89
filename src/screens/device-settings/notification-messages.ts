import { defineMessages, type MessageDescriptor } from "@/texts/messages";

export const audioHubAlertMessages = defineMessages({
  detectionDescription: {
    id: "quenta.settings.group.detection.description",
    defaultMessage:
      "Turning individual sensors off means your Hub Orbit will no longer detect these events or send you notifications.",
  },
  detectionTitle: {
    id: "quenta.settings.group.detection.title",
    defaultMessage: "Detection Notifications",
  },
  deviceOfflineTitle: {
    id: "quenta.settings.group.detection.item.device-offline.title",
    defaultMessage: "System Notifications",
  },
  deviceOffline: {
    id: "quenta.settings.group.detection.item.device-offline",
    defaultMessage: "Offline alerts",
  },
  deviceOfflineDescription: {
    id: "quenta.settings.group.detection.item.device-offline.description",
    defaultMessage: "Get notifications when your hub goes offline for more than 10 minutes.",
  },
  defaultLabel: { id: "quenta.settings.group.detection.item.default", defaultMessage: "Unknown status" },
  toggleAllSensorMutingDescription: {
    id: "quenta.settings.group.toggle-all-sensor-muting.description",
    defaultMessage: "Choose which sounds are detected and send you notifications.",
  },
  toggleAllSensorMutingLabel: {
    id: "quenta.settings.group.toggle-all-sensor-muting.label",
    defaultMessage: "Event alerts",
  },
});

/** By the sound that a sensor listens for. */
export const sensorMessages: Readonly<Record<string, MessageDescriptor | undefined>> = defineMessages({
  DOG_BARK: {
    id: "quenta.settings.group.detection.item.dog-barking",
    defaultMessage: "Dog Barking",
  },
  GLASS_BREAK: {
    id: "quenta.settings.group.detection.item.glass-breaking",
    defaultMessage: "Glass Breaking",
  },
  SMOKE_CO: { id: "quenta.settings.group.detection.item.smoke-co", defaultMessage: "Smoke & CO Alarm" },
});
