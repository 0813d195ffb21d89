import { defineScreens } from "@/navigation/screen-table";

/** The page of all outside services leads here, where the hub and the phone can do it. */
const page = { isOpenToLinks: false };

export default defineScreens({
  homekit: { ...page, load: async () => (await import("./homekit")).HomeKit },
  homekitHomes: { ...page, load: async () => (await import("./homes")).HomeKitHomes },
  homekitPaired: { ...page, load: async () => (await import("./paired")).HomeKitPaired },
  homekitUnlink: { ...page, load: async () => (await import("./unlink")).HomeKitUnlink },
});
