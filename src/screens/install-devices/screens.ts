import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/** A set-up begins in the menu: a link would leave the user on a page without a way out. */
const screens = defineScreens({
  installDevices: closedToLinks(
    withWorkflows("install-devices", async () => (await import("./install-devices")).InstallDevices),
  ),
  installDevicesTroubleshooting: closedToLinks(
    async () => (await import("./troubleshooting")).InstallDevicesTroubleshooting,
  ),
  installDevicePlacement: closedToLinks(async () => (await import("./placement")).InstallDevicePlacement),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
