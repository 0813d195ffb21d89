import { defineMessages } from "@/texts/messages";

export const motionMessages = defineMessages({
  title: { id: "screen-title.motion-sensor", defaultMessage: "Motion sensor" },
  noMotion: { id: "motion-sensor.no-motion", defaultMessage: "no motion" },
  motion: { id: "motion-sensor.motion", defaultMessage: "motion" },
  detected: { id: "motion-sensor.detected", defaultMessage: "Detected" },
  lastDetected: { id: "motion-sensor.last-detected", defaultMessage: "Last detected" },
  noActivity: { id: "motion-sensor.no-activity", defaultMessage: "No activity today" },
  active: { id: "motion-sensor.active", defaultMessage: "Motion Detected" },
  inactive: { id: "motion-sensor.inactive", defaultMessage: "No motion" },
  temperature: { id: "motion-sensor.temperature", defaultMessage: "Temperature {temperature}" },
});

export const contactMessages = defineMessages({
  title: { id: "screen-title.contact-sensor", defaultMessage: "Contact sensor" },
  closed: { id: "contact-sensor.closed", defaultMessage: "closed" },
  open: { id: "contact-sensor.open", defaultMessage: "open" },
  closedAt: { id: "contact-sensor.last-detected-2", defaultMessage: "Closed at:" },
  noActivity: { id: "contact-sensor.no-activity", defaultMessage: "No activity today" },
  openAt: { id: "contact-sensor.detected-2", defaultMessage: "Opened at:" },
  active: { id: "contact-sensor.active", defaultMessage: "Open" },
  inactive: { id: "contact-sensor.inactive", defaultMessage: "Closed" },
  openedAllDay: { id: "contact-sensor.opened-all-day", defaultMessage: "Opened all day" },
});

export const lightMessages = defineMessages({
  settingsBody: {
    id: "motion-detection-light.settings-body",
    defaultMessage:
      "Your pet friendly motion sensor flashes green when motion is detected. Changing this may take up to 5 minutes.",
  },
  showMotionDetectionLight: {
    id: "motion-detection-light.show-motion-detection-light",
    defaultMessage: "Show motion detection light",
  },
});
