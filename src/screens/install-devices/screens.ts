import { defineScreens } from "@/navigation/screen-table";

/** A set-up begins in the menu: a link would leave the user on a page without a way out. */
export default defineScreens({
  installDevices: {
    isOpenToLinks: false,
    load: async () => (await import("./install-devices")).InstallDevices,
  },
  installDevicesTroubleshooting: {
    isOpenToLinks: false,
    load: async () => (await import("./troubleshooting")).InstallDevicesTroubleshooting,
  },
  installDevicePlacement: {
    isOpenToLinks: false,
    load: async () => (await import("./placement")).InstallDevicePlacement,
  },
});
