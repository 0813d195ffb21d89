import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  installSecurityDevices: {
    // It takes what a list has to offer.
    isOpenToLinks: false,
    load: async () => (await import("./install-security-devices")).InstallSecurityDevices,
  },
});
