import { defineScreens } from "@/navigation/screen-table";

/** A link names no camera. */
export default defineScreens({
  dashboardCamera: {
    isOpenToLinks: false,
    load: async () => (await import("./camera-page")).CameraPage,
  },
  cameraActivityZonePicker: {
    isOpenToLinks: false,
    load: async () => (await import("./activity-zone-picker")).ActivityZonePicker,
  },
  cameraNotificationsSchedule: {
    isOpenToLinks: false,
    load: async () => (await import("./notifications-schedule")).CorvelCameraNotificationsSchedule,
  },
});
