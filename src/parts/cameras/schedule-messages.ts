import { defineMessages } from "@/texts/messages";

/** The weeks that a camera follows. */
export const scheduleMessages = defineMessages({
  monitoringSchedule: { id: "corvel-camera.monitoring-schedule", defaultMessage: "Monitoring schedule" },
  notificationSchedule: {
    id: "corvel-camera.notification-schedule",
    defaultMessage: "Notifications schedule",
  },
  cameraScheduleTitle: {
    id: "camera.settings.notifications.schedule.cell.title",
    defaultMessage: "Schedule alerts",
  },
});
