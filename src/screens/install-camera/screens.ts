import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { hasBluetooth } from "@/phone/has-bluetooth";

const screens = defineScreens({
  changeCameraWifi: closedToLinks(async () => (await import("./install-camera")).ChangeCameraWifi),
  installCamera: closedToLinks(async () => (await import("./install-camera")).InstallCameraComponent),
});

/** Their doors stay shut on a phone that can't reach the camera. */
export default hasBluetooth ? screens : {};

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
