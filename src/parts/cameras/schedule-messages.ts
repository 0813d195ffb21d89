import { defineMessages } from "@/texts/messages";

/** The week in which a camera raises alerts. */
export const scheduleMessages = defineMessages({
  cameraScheduleTitle: {
    id: "camera.settings.notifications.schedule.cell.title",
    defaultMessage: "Schedule alerts",
  },
});
