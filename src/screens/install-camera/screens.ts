import { defineScreens } from "@/navigation/screen-table";
import { hasBluetooth } from "@/phone/has-bluetooth";

/** Their doors stay shut on a phone that can't reach the camera. */
export default defineScreens(
  hasBluetooth
    ? {
        changeCameraWifi: {
          isOpenToLinks: false,
          load: async () => (await import("./install-camera")).ChangeCameraWifi,
        },
        installCamera: {
          isOpenToLinks: false,
          load: async () => (await import("./install-camera")).InstallCameraComponent,
        },
      }
    : {},
);
