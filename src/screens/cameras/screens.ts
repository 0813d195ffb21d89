import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link names no camera. */
const screens = defineScreens({
  dashboardCamera: closedToLinks(async () => (await import("./camera-page")).CameraPage),
  cameraActivityZonePicker: closedToLinks(
    async () => (await import("./activity-zone-picker")).ActivityZonePicker,
  ),
  cameraNotificationsSchedule: closedToLinks(
    async () => (await import("./notifications-schedule")).CorvelCameraNotificationsSchedule,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
