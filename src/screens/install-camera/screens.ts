/*
 * Registers the two camera set-up screens, each with a loader that imports its component on
 * demand, or an empty table where there is no Bluetooth.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { hasBluetooth } from "@/phone/has-bluetooth";
import { withWorkflows } from "@/state/install/with-workflows";

const screens = defineScreens({
  changeCameraWifi: closedToLinks(
    withWorkflows("install-camera", async () => (await import("./install-camera")).ChangeCameraWifi),
  ),
  installCamera: closedToLinks(
    withWorkflows("install-camera", async () => (await import("./install-camera")).InstallCameraComponent),
  ),
});

/** Their doors stay shut on a phone that can't reach the camera. */
export default hasBluetooth ? screens : {};

declare module "@/navigation/screen-props" {
  // Taken from `screens`, not from the default export, so the props stay known to the compiler
  // even where the table is empty.
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
